#pragma once
// The one loop and the one clock: frames, timers, tweens, sound ends and loads all take their time from here, and
// a test steps it by hand. The order inside a frame is fixed, see Phase.
#include <cstdint>

#include "runtime/core/callback.h"

class Dispatcher;

// Milliseconds since the start of the app, 1 or more; runs on while anything else is paused.
uint32_t clockMs();

class Loop {
 public:
  static constexpr int FRAME_RATE = 60;

  // What happens in a frame, in this order. Each part of the runtime adds its own step to its phase.
  enum Phase { INPUT, TIMERS, LOADS, REPLIES, CLIPS, FRAME, TWEENS, RENDER, DRAW, PHASES };
  static Callbacks<>& at(Phase phase);

  static void step(double ms = 1000.0 / FRAME_RATE);  // one frame by hand, that much later than the last
  static void stepFor(double ms);                     // as many frames as fit
  static void run();                                  // frames in real time until quit()
  static void quit();

  // Lets go of an object after the running event.
  static void release(Ref<Object> object);
  // Used by Dispatcher: sends it the frame event for as long as somebody listens, on the stage or off it.
  static void listenToFrames(const Ref<Dispatcher>& dispatcher);
  static double exactMs();  // clockMs() with its fraction
  static double frameMs();  // by how much this frame is later than the last

 private:
  friend class InnerLoop;
  static void sendFrame(std::vector<Weak<Dispatcher>>& listeners);
};
