#pragma once
// Watches clips until they have played through, and then ends them.
#include "runtime/core/callback.h"
#include "runtime/display/node.h"

class BitMovieClip;
class BitMovieClipOncer;
class Clip;

class Director {
 public:
  // Until the clip has come back to frame 1 that many times; without a callback it is disposed then.
  static void playOnce(const Ref<BitMovieClip>& clip, const Callback<>& onComplete = {}, int loop = 1);
  // Restarts the clip; without a callback it is detached and stopped at its end.
  static void playOnceMC(const Ref<Clip>& clip, const Callback<>& onComplete = {});
  static void playOnceBMCO(const Ref<BitMovieClipOncer>& clip);  // restarts it; then it goes back to its pool
  static void removeOnce(const Ref<Node>& display);              // it plays on, and nothing completes

  static void removeMovie(const Ref<Node>& display);  // detaches it, and stops a clip
  static void removeMoviesChild(const Ref<Container>& container);
};
