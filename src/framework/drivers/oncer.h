#pragma once
// Runs work at most once per frame, or once in the next frame.
#include <string>

#include "runtime/core/callback.h"

struct Oncer {
  static bool runnable(const std::string& name);     // true for the first call with that name in a frame
  static void firstRun(const Callback<>& callback);  // runs immediately, unless it has already run in this frame
  // Runs in the next frame, in the order of the calls. A callback that is already queued keeps its place and arguments.
  static void lastRun(const Callback<>& callback);
};
