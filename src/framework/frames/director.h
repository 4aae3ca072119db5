#pragma once
// Watches clips until they have played to the end, and then ends them.
#include "runtime/core/callback.h"
#include "runtime/display/node.h"

class BitMovieClip;
class BitMovieClipOncer;
class Clip;

class Director {
 public:
  // Waits until the clip has returned to frame 1 `loop` times. Then calls `onComplete`, or disposes of the clip if
  // there is none.
  static void playOnce(const Ref<BitMovieClip>& clip, const Callback<>& onComplete = {}, int loop = 1);
  // Restarts the clip. At its end, calls `onComplete`, or removes and stops the clip if there is none.
  static void playOnceMC(const Ref<Clip>& clip, const Callback<>& onComplete = {});
  // Restarts the clip, which returns to its pool at its end.
  static void playOnceBMCO(const Ref<BitMovieClipOncer>& clip);
  static void removeOnce(const Ref<Node>& display);  // stops watching: the clip plays on, and `onComplete` isn't called

  // Removes the display object from its parent, and stops it if it is a clip.
  static void removeMovie(const Ref<Node>& display);
  static void removeMoviesChild(const Ref<Container>& container);
};
