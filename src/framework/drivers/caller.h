#pragma once
// Delayed and repeated calls that belong to no panel (framework/drivers/scope.h); no pause of the game holds them.
// Arguments go into the callback:  Caller::delayCall(on<&SetUpMode::ask>(this, question), 100);
#include "runtime/core/callback.h"

struct Caller {
  // Without a delay the call happens at once, and only once. loop 0: until stopped.
  static void delayCall(const Callback<>& callback, int delayMs, int loop = 1);
  // Ends all pending calls of this callback with that delay; with 0, whatever their delay.
  static void stopCall(const CallbackName& callback, int delayMs = 0);
};
