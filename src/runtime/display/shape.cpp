/*
 * Collects outlines and bitmap areas, and draws, measures and hit-tests them. Outlines go into a
 * Drawing that other shapes may share, so own() copies it before the first write, and drawing()
 * ends that private use whenever it hands the pointer out. Nine-slice drawings are stretched by
 * the factors from grown(), and drawing and hit testing must use the same ones for taps to match
 * the picture.
 */
#include "runtime/display/shape.h"

void Shape::clear() {
  drawing_ = stretched_ = fresh_ = nullptr;
  pieces_.clear();
}

// Several fills in a row write to one copy. After drawing() was called, also by drawContent() or a
// bounds query, the next fill makes a new copy, so a drawing already handed out doesn't change.
Drawing& Shape::own() {
  if (!fresh_) fresh_ = drawing_ ? std::make_shared<Drawing>(*drawing_) : std::make_shared<Drawing>();
  drawing_ = fresh_;
  return *fresh_;
}

Ref<const Drawing> Shape::drawing() const {
  fresh_ = nullptr;
  return drawing_;
}

void Shape::fillPath(const Path& path, const Paint& fill, const Paint& stroke, double strokeWidth) {
  Outline o;
  o.path = path;
  o.fill = fill;
  o.stroke = stroke;
  o.strokeWidth = strokeWidth;
  own().outlines.push_back(std::move(o));
}

void Shape::fillRect(const Rect& area, uint32_t rgb, double opacity) {
  fillPath(Path().rect(area), Paint::solid(rgb, opacity));
}

// Pieces are drawn in the order they were added, and after the drawing, even if a path is filled
// later.
void Shape::fillBitmap(const Ref<Bitmap>& bitmap, const Matrix& matrix, const Rect& area, bool smooth) {
  pieces_.push_back({bitmap, matrix, area, smooth});
}

Shape::Grown Shape::grown(const Matrix& pose) const {
  // The corners are scaled only by the node's ancestors, and by the same factor on both axes, so that they keep their
  // proportions. The node's own scale stretches only the middle.
  double acrossX = std::hypot(pose.a, pose.b), acrossY = std::hypot(pose.c, pose.d);
  // With scaleX 4, scaleY 1 and ancestors that double the size, the axes are 8 and 2 long. The
  // corner factor is 2, and the result is 4 and 1.
  double corner = std::min(acrossX / std::abs(scaleX), acrossY / std::abs(scaleY));
  Rect box = Rasters::bounds(drawing_, true);
  auto whole = [&](double grow, double size) {  // rounds to 1/16 pixel, so that rounding errors don't matter
    // The lower limit of 1/16 pixel keeps the factor above 0, as drawContent() divides by it.
    // `size` must not be 0.
    return std::max(1.0, std::round(grow * size * 16)) / (16 * size);
  };
  return {whole(acrossX / corner, box.width), whole(acrossY / corner, box.height)};
}

void Shape::drawContent(DrawList& list, const Pose& pose) {
  if (auto shown = drawing()) {
    if (pose.mask) shown = Rasters::solid(shown);
    Matrix m = pose.matrix;
    if (nineSlice && !Rasters::bounds(shown, true).empty() && m.determinant() != 0) {
      auto [x, y] = grown(m);
      shown = stretched_ = Rasters::stretched(shown, *nineSlice, x, y);
      // The stretched drawing already contains the growth, so the matrix gives it back: at scale 4
      // and factor 4, a corner 10 wide stays 10 wide.
      m = m * Matrix{1 / x, 0, 0, 1 / y, 0, 0};
    }
    Point scale{std::hypot(m.a, m.b), std::hypot(m.c, m.d)};
    Rect box = m * Rasters::bounds(shown, true);
    // Rounds outwards, so that partly covered pixels at the edges count: 10.2 to 20.1 becomes 10
    // to 21.
    ClipRect seen = pose.clip.cut(
        {int(std::floor(box.x)), int(std::floor(box.y)), int(std::ceil(box.right())), int(std::ceil(box.bottom()))});
    if (m.determinant() != 0 && !seen.empty()) {  // a drawing outside the visible area is skipped
      if (!pose.still) scale = zoom_.at(scale.x, scale.y);
      Pose stretchedPose = pose;
      stretchedPose.matrix = m;
      auto picture = Rasters::picture(shown, scale.x, scale.y, m.upright());
      if (picture.pixels) list.add(*picture.pixels, picture.place, stretchedPose);
    }
  }
  for (auto& piece : pieces_) {
    if (!piece.bitmap || !piece.bitmap->shown()) continue;
    // At density 2, a bitmap 200 pixels wide covers 100 units. The inverse below turns the area
    // from units back into bitmap pixels.
    double size = 1 / piece.bitmap->density();
    Matrix place = piece.matrix * Matrix{size, 0, 0, size, 0, 0};
    list.addPart(*piece.bitmap->shown(), place.inverse() * piece.area, place, pose, piece.smooth);
  }
}

Rect Shape::contentBounds(bool strokes) const {
  Rect all = drawing_ ? Rasters::bounds(drawing(), strokes) : Rect{};
  for (auto& piece : pieces_) all = all.with(piece.area);
  return all;
}

bool Shape::hitsContent(Point at) const {
  // Pieces are hit anywhere in their area, even where the bitmap is transparent.
  if (std::any_of(pieces_.begin(), pieces_.end(), [&](auto& piece) { return piece.area.contains(at); })) return true;
  if (!drawing_) return false;
  Rect box = Rasters::bounds(drawing(), true);
  if (!box.contains(at)) return false;
  if (nineSlice) {
    auto [x, y] = grown(stageMatrix());
    // Finds the point in the drawing before it was stretched: at factor 4, x = 5 lies at 20 in the
    // stretched drawing, and back() undoes the stretch from there.
    at = {Stretch(box.x, box.right(), nineSlice->x, nineSlice->right(), x).back(at.x * x),
          Stretch(box.y, box.bottom(), nineSlice->y, nineSlice->bottom(), y).back(at.y * y)};
  }
  return drawing_->contains(at);
}
