#pragma once
// One layer of the story's stage. It carries place, scale, opacity and brightness; its picture lies at its origin.
#include "framework/display/vu_sprite.h"

class BitmapView;

class FenImgLayer : public VuSprite {
 public:
  // Both take "x", "y", "scaleX", "scaleY", "alpha" and "bright".
  // At once, with "img" and "mirrow". With a "box" ({"width", "height"}) a picture of any size stands in the middle of
  // its floor, made smaller where it must be.
  void setImg(const Value& para);
  void moveImg(const Value& para);  // within "transTime"; the brightness within "timeBak", unless "nonStandBright"
  void stop();                      // where it is
  void reset();                     // and without its picture

  const Ref<BitmapView>& img() const { return img_; }
  bool shows() const { return img_ && stays_; }  // also while it fades in, not while it leaves
  double reach = 1;                              // how much larger than drawn its pictures are, about their middle

 private:
  void moved() { visible = alpha > 0; }
  Ref<BitmapView> img_;
  bool stays_ = false;
};
