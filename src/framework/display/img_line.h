#pragma once
// A picture stretched from its origin to a point, for lines between two places on the screen.
#include "framework/display/vu_sprite.h"

class ImgLine : public VuSprite {
 public:
  explicit ImgLine(Ref<Node> img) : img(std::move(img)) {}
  Ref<Node> img;
  void setByPoint(double x2, double y2);
  void toPoint(double x2, double y2);  // stretches the picture to this point of the parent's space
  void setByDis(const Node& dis1, const Node& dis2);

 protected:
  void created() override;
};
