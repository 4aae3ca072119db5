#pragma once
// Counts down from three in the middle of the screen, one number per second.
#include "framework/display/vu_sprite.h"

class BitMovieClip;

class CountDownMov : public VuSprite {
 public:
  explicit CountDownMov(const Callback<>& complete = {}) : onComplete(complete) {}
  Callback<> onComplete;

  void start();
  void dispose() override;  // onComplete isn't called after this

 private:
  void step();
  Ref<BitMovieClip> mc_;
  int flag_ = 3;  // the next number
};
