/*
 * Collects outlines in a drawing that may be shared with other holders, and turns it into pixels
 * when the node is drawn. Each change puts a new drawing in place of the old one, and
 * drawContent() recognises by the changed pointer that its pixels are out of date.
 */
#include "runtime/shape.h"

void Shape::clear() {
  drawing_ = nullptr;
  pieces_.clear();
}

// Copies even if nobody else holds the drawing, so each added outline copies all earlier ones.
// Changing it in place would keep the pointer, and drawContent() would go on showing the old
// pixels.
Drawing& Shape::own() {
  auto copy = drawing_ ? std::make_shared<Drawing>(*drawing_) : std::make_shared<Drawing>();
  drawing_ = copy;
  return *copy;
}

void Shape::drawing(Ref<const Drawing> d) { drawing_ = std::move(d); }

void Shape::fillPath(const Path& path, const Paint& fill, const Paint& stroke, double strokeWidth) {
  Outline o;
  o.path = path;
  o.fill = fill;
  o.stroke = stroke;
  o.strokeWidth = strokeWidth;
  own().outlines.push_back(std::move(o));
}

void Shape::fillRect(const Rect& area, uint32_t rgb, double opacity, double roundness) {
  fillPath(Path().rect(area, roundness, roundness), Paint::solid(rgb, opacity));
}

void Shape::fillCircle(Point centre, double radius, uint32_t rgb, double opacity) {
  fillPath(Path().ellipse(centre.x, centre.y, radius, radius), Paint::solid(rgb, opacity));
}

void Shape::fillBitmap(const Ref<Bitmap>& bitmap, const Matrix& matrix, const Rect& area, bool repeat, bool smooth) {
  pieces_.push_back({bitmap, matrix, area, repeat, smooth});
}

namespace {
struct ShapeRaster : Object {
  Raster raster;
  Ref<const Drawing> of;
};
}  // namespace

void Shape::drawContent(DrawList& list, const Pose& pose) {
  if (!drawing_) return;
  auto cached = std::dynamic_pointer_cast<ShapeRaster>(rasters_);
  // Only the last raster is kept: a node shown alternately at two scales is rasterised each time.
  // `of` keeps its drawing alive, so a new drawing can't have the same address and be mistaken for
  // it.
  if (!cached || cached->of != drawing_ || cached->raster.density != pose.scale()) {
    cached = make<ShapeRaster>();
    cached->raster = rasterise(*drawing_, pose.scale());
    cached->of = drawing_;
    rasters_ = cached;
  }
  list.add(*cached->raster.pixels, cached->raster.density, cached->raster.origin, pose);
}

Rect Shape::contentBounds(bool strokes) const {
  Rect all = drawing_ ? strokes ? drawing_->bounds() : drawing_->outline() : Rect{};
  for (auto& piece : pieces_) all = all.with(piece.area);
  return all;
}

// A piece is hit anywhere in its area, even where its bitmap is transparent.
bool Shape::hitsContent(Point local) const {
  return (drawing_ && drawing_->contains(local)) ||
         std::any_of(pieces_.begin(), pieces_.end(), [&](auto& piece) { return piece.area.contains(local); });
}
