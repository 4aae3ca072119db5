#pragma once
// The main loop and its clock. Frames, timers, tweens, sound ends and loads all use this time, and tests advance it by
// hand. The order inside a frame is fixed, see Phase.
#include <cstdint>

#include "runtime/core/callback.h"

class Dispatcher;

// Milliseconds since the start of the app, at least 1. This clock is never paused.
uint32_t clockMs();

class Loop {
 public:
  static constexpr int FRAME_RATE = 60;

  // The steps of a frame, in this order. Each part of the runtime adds its callbacks to its phase.
  enum Phase { INPUT, TIMERS, LOADS, REPLIES, CLIPS, FRAME, TWEENS, RENDER, DRAW, PHASES };
  static Callbacks<>& at(Phase phase);

  static void step(double ms = 1000.0 / FRAME_RATE);  // runs one frame by hand, `ms` after the last
  static void stepFor(double ms);                     // runs frames for this time; the last may be shorter
  static void run();                                  // runs frames in real time until quit()
  static void quit();
  static bool quitting();  // true after quit()

  // Keeps an object alive until the end of the current phase, so that running event handlers can still use it.
  static void release(Ref<Object> object);
  // Called by Dispatcher. Sends ENTER_FRAME to the dispatcher every frame as long as it has listeners for this event,
  // on the stage or off it.
  static void listenToFrames(const Ref<Dispatcher>& dispatcher);
  static double exactMs();  // like clockMs(), but not rounded
  static double frameMs();  // time between the last frame and this one

 private:
  friend class InnerLoop;
  static void sendFrame(std::vector<Weak<Dispatcher>>& listeners);
};
