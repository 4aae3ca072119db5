#pragma once
// Two things above all screens: the spark at a touch, and a mask that blocks touches while a request is in transit. If
// the reply takes long, the mask shows an animation.
#include "runtime/core/object.h"

class BitMovieClip;
class Container;
class GameClickMovie;

class DisplayCenter : public Singleton {
 public:
  static Ref<DisplayCenter> getIns();
  void startUp();  // call after the art is loaded; until then nothing is shown

  // Shows the mask at once and the animation after `delay` ms. Further calls don't change the delay.
  void showConnecting(int delay = 1000);
  void connectingComplete();

  Ref<GameClickMovie> clickMovie;
  Ref<BitMovieClip> connectingMovie;
  Ref<Container> shadowMask;
  bool connectingMovieShow = false;

 private:
  void showMovie();
};
