#include "runtime/display/bitmap_view.h"

void BitmapView::drawContent(DrawList& list, const Pose& pose) {
  if (bitmap && bitmap->pixels()) list.add(*bitmap->pixels(), bitmap->density(), {}, pose, smoothing);
}

Rect BitmapView::contentBounds(bool) const {
  return bitmap ? Rect{0, 0, double(bitmap->width()), double(bitmap->height())} : Rect{};
}
