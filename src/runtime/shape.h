#pragma once
// A node that shows a vector drawing or pieces of bitmaps. Rasterised once for each scale at which it is seen.
#include <optional>

#include "runtime/drawing.h"
#include "runtime/node.h"

class Shape : public Node {
 public:
  explicit Shape(Ref<const Drawing> drawing = nullptr) : drawing_(std::move(drawing)) {}

  void clear();
  void fillRect(const Rect& area, uint32_t rgb, double alpha = 1, double roundness = 0);
  void fillCircle(Point centre, double radius, uint32_t rgb, double alpha = 1);
  void fillPath(const Path& path, const Paint& fill, const Paint& stroke = {}, double strokeWidth = 1);
  // A rectangle of pixels of the bitmap: `matrix` places the bitmap, `area` cuts from it.
  void fillBitmap(const Ref<Bitmap>& bitmap, const Matrix& matrix, const Rect& area, bool repeat = false,
                  bool smooth = false);

  Ref<const Drawing> drawing() const { return drawing_; }
  void drawing(Ref<const Drawing> d);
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
    bool repeat, smooth;
  };
  Drawing& own();  // the drawing, made writable
  Ref<const Drawing> drawing_;
  std::vector<Piece> pieces_;
  Ref<Object> rasters_;  // what was last drawn, by scale
};
