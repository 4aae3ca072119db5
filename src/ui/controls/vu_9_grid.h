#pragma once
// An art shape with a nine-slice rectangle, which can have any size, such as the background of tips. Its width and
// height are those of the centre part, without the border.
#include "runtime/display/shape.h"
#include "ui/controls/ui_component.h"

class Vu9Grid : public UIComponent {
 public:
  using UIComponent::skin;
  using UIComponent::UIComponent;
  void skin(const Ref<Node>& shape) override;
  bool placesItself() const override { return true; }  // a scale copied from the art would also stretch the border

  double width() const override;
  void width(double w) override;
  double height() const override;
  void height(double h) override;
  const Rect& rect() const { return rect_; }       // the part that stretches, in the art's own pixels
  const Ref<Node>& grid() const { return skin_; }  // the shape, border included

 private:
  Rect rect_;
  double borderX_ = 0, borderY_ = 0;
};
