#pragma once
// Art as pixels. A FrameCollector contains the frames of one clip, counted from 0. Successive frames that look the same
// share one bitmap. BitFactory caches the sequences, and display objects only refer to their bitmaps.
#include <string>
#include <vector>

#include "runtime/core/callback.h"
#include "runtime/pixels/bitmap.h"

class BitFrame : public Object, public IDispose {
 public:
  explicit BitFrame(Ref<Bitmap> bitmap = nullptr, double floatX = 0, double floatY = 0);

  // Position of the bitmap's corner relative to the art's registration point, truncated to whole numbers.
  double floatX() const { return floatX_; }
  void floatX(double x);
  double floatY() const { return floatY_; }
  void floatY(double y);
  // The exact position. Display objects use it, so that the frames of a clip don't jitter on high-resolution screens.
  Point place;

  std::string label;  // the clip's label on this frame, or empty
  Callback<> action;  // for code that plays the frames; BitFrame doesn't call it
  Ref<Bitmap> bitmapData;

  void dispose() override;  // frees the bitmap

 private:
  int floatX_ = 0, floatY_ = 0;
};

class FrameCollector : public Object, public IDispose {
 public:
  explicit FrameCollector(int len = 1) : frames_(size_t(std::max(len, 0))) {}
  int length() const { return int(frames_.size()); }
  Ref<BitFrame> get(int i) const;  // null if it was never set or is out of range
  void set(int i, Ref<BitFrame> frame);
  void dispose() override;  // frees every bitmap, also for display objects that still show it

 private:
  std::vector<Ref<BitFrame>> frames_;
};
