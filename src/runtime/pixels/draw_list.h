#pragma once
// One frame as a flat list of pictures to blend, free of tree nodes: the seam where another presenter can come in.
// Nodes add items; the renderer draws them, several bands side by side. Two equal lists give equal frames, so an
// unchanged frame isn't drawn again.
#include <vector>

#include "runtime/pixels/bitmap.h"

enum class Blend : uint8_t { NORMAL, LIGHTEN };

// Device pixels, right and bottom excluded.
struct ClipRect {
  int left = 0, top = 0, right = 0, bottom = 0;
  bool operator==(const ClipRect&) const = default;
  bool empty() const { return left >= right || top >= bottom; }
  ClipRect cut(const ClipRect& o) const {
    return {std::max(left, o.left), std::max(top, o.top), std::min(right, o.right), std::min(bottom, o.bottom)};
  }
};

struct DrawItem {
  const Pixels* pixels;            // lives until the next frame is built: whoever adds the item keeps it
  uint64_t stamp;                  // of the pixels, so that a change shows
  float a, b, c, d, tx, ty;        // from pixels to device pixels
  float left, top, right, bottom;  // the part of the pixels that shows
  ColourTransform colour;
  ClipRect clip;
  Blend blend;
  bool smooth;  // mixes neighbours where pixels don't fall on pixels
  bool operator==(const DrawItem&) const = default;
};

// What a node hands down to its children: where they stand and how they look.
struct Pose {
  Matrix matrix;  // from the node's space to device pixels
  ColourTransform colour;
  ClipRect clip;
  Blend blend = Blend::NORMAL;
  bool mask = false;   // only the shape counts: whatever is painted, however faintly, is solid
  bool still = false;  // one picture and not a frame of many: everything as sharp as it can be
  double scale() const { return std::sqrt(std::abs(matrix.determinant())); }  // device pixels a design pixel
};

class DrawList {
 public:
  void clear() { items.clear(); }
  // `place` leads from the picture's pixels into the pose's space.
  void add(const Pixels& pixels, const Matrix& place, const Pose& pose, bool smooth = true);
  void addPart(const Pixels& pixels, const Rect& part, const Matrix& place, const Pose& pose, bool smooth);
  ClipRect extent() const;  // the device pixels that any item touches
  void shift(int x, int y);
  std::vector<DrawItem> items;
  bool operator==(const DrawList&) const = default;
};

// Blends the items onto the target, which must be cleared by the caller where that matters. Pictures that are neither
// turned nor scaled are copied pixel by pixel, at the nearest whole place. No pixel depends on the clip, on the
// target's size or on the number of threads.
void render(const DrawList& list, Pixels& target);

// A picture on black that is drawn frame after frame, as the one on the screen. Only those parts are drawn where
// something has changed since the last time; when nothing has, the same pixels come back with the same stamp.
class Canvas {
 public:
  const Ref<Pixels>& draw(const DrawList& list, int width, int height);
  const Ref<Pixels>& stretched(int width, int height);  // what was just drawn, in another size

 private:
  Ref<Pixels> pixels_, stretched_;
  std::vector<uint64_t> tiles_;    // what each part shows, as a number
  std::vector<ClipRect> changed_;  // by the last drawing
};
