#pragma once
// One frame as a flat list of pictures to blend. It doesn't refer to tree nodes, so it can be drawn by the CPU
// (render.h, canvas.h) or by a GPU (display/gpu_renderer.h). Nodes add the items. Equal lists give equal frames, so an
// unchanged frame isn't drawn again.
#include <vector>

#include "runtime/pixels/bitmap.h"

enum class Blend : uint8_t { NORMAL, LIGHTEN };

// In device pixels. `right` and `bottom` are excluded.
struct ClipRect {
  int left = 0, top = 0, right = 0, bottom = 0;
  bool operator==(const ClipRect&) const = default;
  bool empty() const { return left >= right || top >= bottom; }
  ClipRect cut(const ClipRect& o) const {
    return {std::max(left, o.left), std::max(top, o.top), std::min(right, o.right), std::min(bottom, o.bottom)};
  }
};

struct DrawItem {
  const Pixels* pixels;            // must stay alive until the next frame is built
  uint64_t stamp;                  // stamp of the pixels; if it has changed, the pixels must be drawn again
  float a, b, c, d, tx, ty;        // matrix from the picture's pixels to device pixels
  float left, top, right, bottom;  // the part of the picture to draw, in its pixels
  ColourTransform colour;
  ClipRect clip;
  Blend blend;
  bool smooth;  // interpolates where the picture's pixels don't coincide with device pixels
  bool operator==(const DrawItem&) const = default;
};

// Position and appearance that a node passes on to its children.
struct Pose {
  Matrix matrix;  // from the node's space to device pixels
  ColourTransform colour;
  ClipRect clip;
  Blend blend = Blend::NORMAL;
  bool mask = false;   // only the shape matters: everything painted is opaque, even if it is nearly transparent
  bool still = false;  // a single picture, not a frame of an animation: everything is drawn as sharply as possible
  double scale() const { return std::sqrt(std::abs(matrix.determinant())); }  // device pixels per design pixel
};

class DrawList {
 public:
  void clear() { items.clear(); }
  // `place` is the matrix from the picture's pixels to the pose's space.
  void add(const Pixels& pixels, const Matrix& place, const Pose& pose, bool smooth = true);
  void addPart(const Pixels& pixels, const Rect& part, const Matrix& place, const Pose& pose, bool smooth);
  ClipRect extent() const;  // the device pixels that any item touches
  void shift(int x, int y);
  std::vector<DrawItem> items;
  bool operator==(const DrawList&) const = default;
};
