/*
 * Holds frames by index; an index out of range reads as null and is ignored on writing.
 */
#include "framework/frames/bit_frame.h"

BitFrame::BitFrame(Ref<Bitmap> bitmap, double x, double y) : bitmapData(std::move(bitmap)) {
  floatX(x);
  floatY(y);
}

// The cast cuts toward zero: −3.7 becomes −3. It also overwrites `place`, so set an exact position
// afterwards.
void BitFrame::floatX(double x) { place.x = floatX_ = int(x); }
void BitFrame::floatY(double y) { place.y = floatY_ = int(y); }

void BitFrame::dispose() {
  if (bitmapData) bitmapData->free();
}

Ref<BitFrame> FrameCollector::get(int i) const { return i < 0 || i >= length() ? nullptr : frames_[size_t(i)]; }

void FrameCollector::set(int i, Ref<BitFrame> frame) {
  if (i >= 0 && i < length()) frames_[size_t(i)] = std::move(frame);
}

void FrameCollector::dispose() {
  for (auto& frame : frames_)
    if (frame) frame->dispose();
}
