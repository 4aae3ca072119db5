#pragma once
// Shows a bitmap at its origin. Any number of views can share a bitmap.
#include "runtime/display/node.h"

class BitmapView : public Node {
 public:
  explicit BitmapView(Ref<Bitmap> bitmap = nullptr, std::string pixelSnapping = "auto", bool smoothing = false)
      : bitmap(std::move(bitmap)), pixelSnapping(std::move(pixelSnapping)), smoothing(smoothing) {}
  Ref<Bitmap> bitmap;  // may change every frame; if it is null or freed, nothing is shown and the width is 0
  std::string pixelSnapping;
  bool smoothing;

  void drawContent(DrawList& list, const Pose& pose) override;
  Rect contentBounds(bool strokes) const override;
};
