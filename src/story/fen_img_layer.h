#pragma once
// One layer of the story's stage. Scripts set the position, scale, opacity and brightness of `content`, which holds the
// picture or other layers. Effects change the layer itself, so that scripts and effects don't overwrite each other's
// values.
#include "framework/display/vu_sprite.h"

class BitmapView;

class FenImgLayer : public VuSprite {
 public:
  const Ref<VuSprite> content = make<VuSprite>();

  // `para` can have "x", "y", "scaleX", "scaleY", "alpha" and "bright". setImg changes the layer at once, and also
  // reads "img" and "mirrow". With a "box" ({"width", "height"}), the picture is reduced if it is larger than the box,
  // and placed in the middle of its lower edge.
  void setImg(const Value& para);
  // Animates the change for "transTime" ms. The brightness changes within "timeBak" ms, if that is given and
  // "nonStandBright" isn't set.
  void moveImg(const Value& para);
  void stop();   // ends animations and leaves the values as they are
  void reset();  // removes the picture and restores the initial values

  const Ref<BitmapView>& img() const { return img_; }
  double reach = 1;  // pictures are enlarged by this factor, around their centre

 protected:
  void created() override;

 private:
  void place(const Value& para);
  void moved() { content->visible = content->alpha > 0; }
  Ref<BitmapView> img_;
};
