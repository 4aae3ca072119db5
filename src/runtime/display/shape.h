#pragma once
// A node that shows a vector drawing, and pieces of bitmaps above it. All shapes with the same drawing share its
// pixels.
#include <optional>

#include "runtime/display/node.h"
#include "runtime/pixels/rasters.h"

class Shape : public Node {
 public:
  explicit Shape(Ref<const Drawing> drawing = nullptr) : drawing_(std::move(drawing)) {}

  void clear();
  void fillRect(const Rect& area, uint32_t rgb, double alpha = 1);
  void fillPath(const Path& path, const Paint& fill, const Paint& stroke = {}, double strokeWidth = 1);
  // Fills an area with the bitmap, which `matrix` moves and scales.
  void fillBitmap(const Ref<Bitmap>& bitmap, const Matrix& matrix, const Rect& area, bool smooth = false);

  Ref<const Drawing> drawing() const;
  // The part that stretches; corners keep their size whatever the node's scale.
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
  Drawing& own();  // the drawing, made writable
  struct Grown {
    double x, y;
  };
  Grown grown(const Matrix& pose) const;  // how much a nine-slice grid stretches its middle in a pose

  Ref<const Drawing> drawing_;
  mutable Ref<Drawing> fresh_;  // the same, as long as nobody has seen it
  std::vector<Piece> pieces_;
  Ref<const Drawing> stretched_;  // as last drawn
  Zoom zoom_;
};
