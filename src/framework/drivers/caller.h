#pragma once
// Delayed and repeated calls, each on a timer of its own; no pause of the game holds them. Arguments go into the
// callback:  Caller::delayCall(on<&MailPanel::show>(this, 3, name), 300);
#include "runtime/core/callback.h"

struct Caller {
  // Without a delay the call happens at once, and only once. loop 0: until stopped.
  static void delayCall(const Callback<>& callback, int delayMs, int loop = 1);
  // Ends all pending calls of this callback with that delay; with 0, whatever their delay.
  static void stopCall(const CallbackName& callback, int delayMs = 0);
};
