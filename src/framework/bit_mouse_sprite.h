#pragma once
// Bitmaps that are hit by their pixels: taps pass through what is transparent. Every few pointer moves over the stage
// they look whether the pointer is on a solid pixel, and take input only then.
#include "framework/bit_movie_clip.h"

// What both kinds share: the sampling of pointer moves.
class PixelTest {
 public:
  uint32_t minAlphaValue = 0;  // a pixel is solid when its alpha is greater
  int moveBuff = 0;            // counts pointer moves between two tests

 protected:
  bool sample();  // whether this move is to be tested
  bool solid(const BitmapView* bitmap, double stageX, double stageY) const;
};

class BitMouseSprite : public BitSprite, public PixelTest {
 public:
  using BitSprite::BitSprite;
  bool hitTestPoint(double stageX, double stageY, bool shape = false) const override;

 protected:
  void created() override;

 private:
  void entered();
  void left();
  void moved();
};

class BitMouseMovieClip : public BitMovieClip, public PixelTest {
 public:
  using BitMovieClip::BitMovieClip;
  bool hitTestPoint(double stageX, double stageY, bool shape = false) const override;

 protected:
  void created() override;

 private:
  void entered();
  void left();
  void moved();
};
