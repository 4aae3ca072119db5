#pragma once
// What is worked out once for a vector drawing and shared by all nodes that show it: its bounds, and its pixels at the
// scales at which it is seen, which go when there is no room for them (spares.h).
#include <array>
#include <optional>

#include "runtime/pixels/drawing.h"

namespace Rasters {
size_t bytes();  // of all the pixels kept
// This frame has made so many pixels that whatever can wait should.
bool busy();

Rect bounds(const Ref<const Drawing>& drawing, bool strokes);
// Its pixels stay until the clock moves on. Drawings seen at very many scales at once share some of them. Without
// pixels when there is nothing to see.
Picture picture(const Ref<const Drawing>& drawing, double scaleX, double scaleY, bool upright);
// The same with all its paints solid: what it covers as a mask.
Ref<const Drawing> solid(const Ref<const Drawing>& drawing);
// The drawing `growX` times as wide and `growY` times as high, all of it from its middle part: lines and corners keep
// their size.
Ref<const Drawing> stretched(const Ref<const Drawing>& drawing, const Rect& middle, double growX, double growY);
}  // namespace Rasters

// Where a place along one side of a drawing goes when only its middle part stretches.
class Stretch {
 public:
  Stretch(double low, double high, double middleLow, double middleHigh, double grow);
  double operator()(double at) const { return map(at, before_, after_); }
  double back(double at) const { return map(at, after_, before_); }

 private:
  using Edges = std::array<double, 4>;
  static double map(double at, const Edges& from, const Edges& to);
  Edges before_, after_;
};

// How one node has shown its drawing so far. While its scale moves, the pixels that are there do; they are made anew
// when it rests, or when it has grown too large for them. A panel that opens spreads that over some frames.
class Zoom {
 public:
  Point at(double scaleX, double scaleY);  // the scale for its pixels

 private:
  Point shown_, last_;
  int still_ = 0;
};
