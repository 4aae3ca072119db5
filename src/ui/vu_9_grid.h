#pragma once
// An art shape with a nine-slice rectangle, rasterised once and drawn at any size: the background of tips. Its width
// and height are those of its centre part.
#include "framework/scale9_grid.h"
#include "ui/ui_component.h"

class Vu9Grid : public UIComponent {
 public:
  using UIComponent::skin;
  using UIComponent::UIComponent;
  void skin(const Ref<Node>& shape) override;

  double width() const override;
  void width(double w) override;
  double height() const override;
  void height(double h) override;
  const Rect& rect() const { return rect_; }
  const Ref<Scale9Grid>& grid() const { return grid_; }

 private:
  Rect rect_;
  Ref<Scale9Grid> grid_;
  double borderX_ = 0, borderY_ = 0;
};
