#pragma once
// Shows a vector drawing, with pieces of bitmaps above it. All shapes with the same drawing share its pixels.
#include <optional>

#include "runtime/display/node.h"
#include "runtime/pixels/rasters.h"

class Shape : public Node {
 public:
  explicit Shape(Ref<const Drawing> drawing = nullptr) : drawing_(std::move(drawing)) {}

  void clear();
  void fillRect(const Rect& area, uint32_t rgb, double alpha = 1);
  void fillPath(const Path& path, const Paint& fill, const Paint& stroke = {}, double strokeWidth = 1);
  // Fills an area with the bitmap, transformed by `matrix`.
  void fillBitmap(const Ref<Bitmap>& bitmap, const Matrix& matrix, const Rect& area, bool smooth = false);

  Ref<const Drawing> drawing() const;
  // The part of the drawing that stretches. Corners keep their size, whatever the node's scale.
  std::optional<Rect> nineSlice;

  void drawContent(DrawList& list, const Pose& pose) override;
  Rect contentBounds(bool strokes) const override;
  bool hitsContent(Point local) const override;

 private:
  struct Piece {
    Ref<Bitmap> bitmap;
    Matrix matrix;
    Rect area;
    bool smooth;
  };
  Drawing& own();  // returns the drawing for writing, copied if others may use it
  struct Grown {
    double x, y;
  };
  Grown grown(const Matrix& pose) const;  // how much the middle of a nine-slice drawing is stretched in a pose

  Ref<const Drawing> drawing_;
  // The current drawing as long as only this shape refers to it, otherwise null. own() can return it without making a
  // copy.
  mutable Ref<Drawing> fresh_;
  std::vector<Piece> pieces_;
  Ref<const Drawing> stretched_;  // the nine-slice drawing as it was last drawn
  Zoom zoom_;
};
