#pragma once
// Delayed and repeated calls that don't belong to a panel (see framework/drivers/scope.h). They aren't paused with the
// game. Arguments are part of the callback:
//   Caller::delayCall(on<&SetUpMode::ask>(this, question), 100);
#include "runtime/core/callback.h"

struct Caller {
  // Without a delay, the callback is called immediately, and only once. loop 0: repeated until stopped.
  static void delayCall(const Callback<>& callback, int delayMs, int loop = 1);
  // Cancels all pending calls of this callback with that delay, or with any delay if it is 0.
  static void stopCall(const CallbackName& callback, int delayMs = 0);
};
