#pragma once
// Shows one bitmap at its origin. Any number of views share its pixels.
#include "runtime/display/node.h"

class BitmapView : public Node {
 public:
  explicit BitmapView(Ref<Bitmap> bitmap = nullptr, std::string pixelSnapping = "auto", bool smoothing = false)
      : bitmap(std::move(bitmap)), pixelSnapping(std::move(pixelSnapping)), smoothing(smoothing) {}
  Ref<Bitmap> bitmap;  // may change every frame; none or freed: nothing shows, width 0
  std::string pixelSnapping;
  bool smoothing;

  void drawContent(DrawList& list, const Pose& pose) override;
  Rect contentBounds(bool strokes) const override;
};
