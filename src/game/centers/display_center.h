#pragma once
// What lies above every screen: the effect where a finger comes down, and the sign that the server takes its time.
#include "runtime/object.h"

class BitMovieClip;
class Container;
class GameClickMovie;

class DisplayCenter : public Singleton {
 public:
  static Ref<DisplayCenter> getIns() { return getInstanceOrCreate<DisplayCenter>(); }
  void startUp();  // once, when the art has been loaded

  // Takes all taps from now on, and shows the animation after `delay` milliseconds. Once it is up, further calls change
  // nothing.
  void showConnecting(int delay = 1000);
  void connectingComplete();

  Ref<GameClickMovie> clickMovie;

 private:
  void showMovie();
  Ref<BitMovieClip> connectingMovie_;
  Ref<Container> shadowMask_;
  bool connectingMovieShow_ = false;
};
