#pragma once
// Draws a bitmap at any size, without scaling its corners.
#include "runtime/display/shape.h"

class Scale9Grid : public Shape, public IDispose {
 public:
  // `grid` is the part that stretches, in pixels of the bitmap.
  Scale9Grid(Ref<Bitmap> srcBmd, const Rect& grid, bool smooth = false);
  void setSize(double w, double h);
  double width() const override { return width_; }
  void width(double w) override;
  double height() const override { return height_; }
  void height(double h) override;
  void dispose() override;

 private:
  Ref<Bitmap> srcBmd_;
  Rect grid_;
  bool smooth_;
  double width_ = 0, height_ = 0;
};
