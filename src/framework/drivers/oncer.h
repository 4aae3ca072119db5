#pragma once
// Work that happens at most once a frame, or once in the next one.
#include <string>

#include "runtime/core/callback.h"

struct Oncer {
  static bool runnable(const std::string& name);     // true the first time a name is asked for in a frame
  static void firstRun(const Callback<>& callback);  // at once, unless it already ran in this frame
  // In the next frame, in the order of asking. What is already queued keeps its place and its arguments.
  static void lastRun(const Callback<>& callback);
};
