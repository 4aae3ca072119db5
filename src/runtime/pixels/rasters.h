#pragma once
// Caches what is calculated from a vector drawing, for all nodes that show it: its bounds, and its pixels at each scale
// at which it is shown. The pixels are freed when there is no room for them (spares.h).
#include <array>
#include <optional>

#include "runtime/pixels/drawing.h"

namespace Rasters {
size_t bytes();  // total size of the cached pixels
// True if so many pixels were made in this frame that all further drawing that isn't urgent should be postponed.
bool busy();

Rect bounds(const Ref<const Drawing>& drawing, bool strokes);
// Returns the pixels of a drawing. They are kept at least until the clock advances. If a drawing is shown at very many
// scales at once, similar scales share their pixels. If nothing of it is visible, the result has no pixels.
Picture picture(const Ref<const Drawing>& drawing, double scaleX, double scaleY, bool upright);
// Returns a copy of the drawing with solid paints. It is used for masks, where only the covered area matters.
Ref<const Drawing> solid(const Ref<const Drawing>& drawing);
// Returns the drawing `growX` times as wide and `growY` times as high. Only its middle part stretches; lines and
// corners keep their size.
Ref<const Drawing> stretched(const Ref<const Drawing>& drawing, const Rect& middle, double growX, double growY);
}  // namespace Rasters

// Converts positions along one side of a drawing of which only the middle part stretches.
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

// Chooses the scale at which a node's drawing is rasterised. While the node's scale changes, the existing pixels are
// stretched. New ones are made when the scale no longer changes, or when the scale has become too large for the
// existing pixels. When a panel opens, this is spread over several frames.
class Zoom {
 public:
  Point at(double scaleX, double scaleY);  // returns the scale for the pixels

 private:
  Point shown_, last_;
  int still_ = 0;
};
