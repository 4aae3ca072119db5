#pragma once
// Bitmaps whose pixels are tested for hits: taps pass through transparent parts.
#include "framework/frames/bit_movie_clip.h"

template <class Base>
class HitByPixels : public Base {
 public:
  using Base::Base;
  uint32_t minAlphaValue = 0;  // a pixel can be hit if its alpha is greater

  bool hitTestPoint(double stageX, double stageY, bool shape = false) const override {
    return Base::hitTestPoint(stageX, stageY, shape) && (!shape || hitsContent(this->toLocal({stageX, stageY})));
  }
  bool hitsContent(Point local) const override {
    auto& view = this->bitmap;
    if (!view || !view->bitmap) return false;
    Point at = view->matrix().inverse() * local;
    if (at.x < 0 || at.y < 0) return false;  // int() would round −0.5 to 0, which is inside the picture
    return view->bitmap->pixel(int(at.x), int(at.y)) >> 24 > minAlphaValue;
  }
  Node* targetAt(Point local) override { return hitsContent(local) ? Base::targetAt(local) : nullptr; }
};

class BitMouseSprite : public HitByPixels<BitSprite> {
 public:
  using HitByPixels::HitByPixels;
};

class BitMouseMovieClip : public HitByPixels<BitMovieClip> {
 public:
  using HitByPixels::HitByPixels;
};
