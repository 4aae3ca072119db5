#pragma once
// One layer of the story's stage. What scripts set (place, scale, opacity, brightness) belongs to the content, which
// holds the picture or other layers. Effects act on the layer around it, so neither takes back what the other did.
#include "framework/display/vu_sprite.h"

class BitmapView;

class FenImgLayer : public VuSprite {
 public:
  const Ref<VuSprite> content = make<VuSprite>();

  // Both take "x", "y", "scaleX", "scaleY", "alpha" and "bright".
  // At once, with "img" and "mirrow". With a "box" ({"width", "height"}) a picture of any size stands in the middle of
  // its floor, made smaller where it must be.
  void setImg(const Value& para);
  void moveImg(const Value& para);  // within "transTime"; the brightness within "timeBak", unless "nonStandBright"
  void stop();                      // where it is
  void reset();                     // as built, without a picture

  const Ref<BitmapView>& img() const { return img_; }
  double reach = 1;  // how much larger than drawn its pictures are, about their middle

 protected:
  void created() override;

 private:
  void place(const Value& para);
  void moved() { content->visible = content->alpha > 0; }
  Ref<BitmapView> img_;
};
