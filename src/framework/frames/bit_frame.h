#pragma once
// Art as pixels. A FrameCollector holds the frames of one clip, from 0; equal neighbours share one bitmap. Sequences
// lie in BitFactory's cache, and displays only refer to their bitmaps.
#include <string>
#include <vector>

#include "runtime/core/callback.h"
#include "runtime/pixels/bitmap.h"

class BitFrame : public Object, public IDispose {
 public:
  explicit BitFrame(Ref<Bitmap> bitmap = nullptr, double floatX = 0, double floatY = 0);

  // Where the bitmap's corner lies from the art's registration point; whole numbers, cut toward zero.
  double floatX() const { return floatX_; }
  void floatX(double x);
  double floatY() const { return floatY_; }
  void floatY(double y);
  // The same exactly. Displays stand here, so that the frames of a clip don't tremble on fine screens.
  Point place;

  std::string label;  // the clip's label on this frame, or empty
  Callback<> action;  // for whoever plays the frames; nobody calls it here
  Ref<Bitmap> bitmapData;

  void dispose() override;  // frees the bitmap

 private:
  int floatX_ = 0, floatY_ = 0;
};

class FrameCollector : public Object, public IDispose {
 public:
  explicit FrameCollector(int len = 1) : frames_(size_t(std::max(len, 0))) {}
  int length() const { return int(frames_.size()); }
  Ref<BitFrame> get(int i) const;  // none when never set or outside
  void set(int i, Ref<BitFrame> frame);
  void dispose() override;  // frees every bitmap, for all who show them

 private:
  std::vector<Ref<BitFrame>> frames_;
};
