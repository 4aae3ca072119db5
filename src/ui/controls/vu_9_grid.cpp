#include "ui/controls/vu_9_grid.h"

void Vu9Grid::skin(const Ref<Node>& shape) {
  if (shape) {
    Rect whole = shape->bounds(shape.get());
    auto drawn = std::dynamic_pointer_cast<Shape>(shape);
    rect_ = drawn && drawn->nineSlice ? *drawn->nineSlice : whole;  // art without a grid is stretched as a whole
    borderX_ = whole.width - rect_.width;
    borderY_ = whole.height - rect_.height;
  }
  UIComponent::skin(shape);
  if (!shape) return;
  x += std::exchange(shape->x, 0);
  y += std::exchange(shape->y, 0);
}

double Vu9Grid::width() const { return skin_ ? skin_->width() - borderX_ : 0; }
double Vu9Grid::height() const { return skin_ ? skin_->height() - borderY_ : 0; }

void Vu9Grid::width(double w) {
  if (skin_) skin_->width(w + borderX_);
}
void Vu9Grid::height(double h) {
  if (skin_) skin_->height(h + borderY_);
}
