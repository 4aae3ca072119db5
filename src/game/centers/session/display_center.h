#pragma once
// Two things above every screen: the spark where a finger comes down, and the mask that holds taps while a request is
// out, with its animation for replies that take long.
#include "runtime/core/object.h"

class BitMovieClip;
class Container;
class GameClickMovie;

class DisplayCenter : public Singleton {
 public:
  static Ref<DisplayCenter> getIns();
  void startUp();  // once its art is loaded; until then nothing shows

  void showConnecting(int delay = 1000);  // the mask at once, the animation after that many ms; the first delay stands
  void connectingComplete();

  Ref<GameClickMovie> clickMovie;
  Ref<BitMovieClip> connectingMovie;
  Ref<Container> shadowMask;
  bool connectingMovieShow = false;

 private:
  void showMovie();
};
