#pragma once
// Three, two, one in the middle of the screen, a second each.
#include "framework/display/vu_sprite.h"

class BitMovieClip;

class CountDownMov : public VuSprite {
 public:
  explicit CountDownMov(const Callback<>& complete = {}) : onComplete(complete) {}
  Callback<> onComplete;

  void start();
  void dispose() override;  // it never completes then

 private:
  void step();
  Ref<BitMovieClip> mc_;
  int flag_ = 3;  // the number that shows next
};
