/*
 * Adds the bitmap to the draw list scaled by 1 / density, so at density 2 a pixel covers half a
 * unit.
 */
#include "runtime/display/bitmap_view.h"

void BitmapView::drawContent(DrawList& list, const Pose& pose) {
  if (!bitmap || !bitmap->shown()) return;
  double size = 1 / bitmap->density();
  list.add(*bitmap->shown(), {size, 0, 0, size, 0, 0}, pose, smoothing);
}

Rect BitmapView::contentBounds(bool) const {
  return bitmap ? Rect{0, 0, double(bitmap->width()), double(bitmap->height())} : Rect{};
}
