/*
 * Builds vector paths, measures and tests them, and paints drawings into pixels with Cairo. A path
 * is a list of steps and a separate list of points; trace() replays both into a Cairo context, and
 * the measuring, testing and painting code all goes through it. Outlines between a BEGIN_LAYER and
 * an END_LAYER are cut to the path of the layer, a rule that unite(), Drawing::contains() and
 * paintRows() each apply. rasterise() takes the size from bounds() and then either returns pixels
 * that are painted when they are first read, or has them painted at once in horizontal bands.
 */
#include "runtime/pixels/drawing.h"

#include <cairo.h>

#include <numbers>

#include "runtime/core/clamp.h"
#include "runtime/pixels/spares.h"
#include "runtime/pixels/workers.h"

namespace {
// A move or line takes one point, a curve three and a close none. The points must match the steps,
// because their number isn't checked here.
void trace(cairo_t* to, const Path& path) {
  auto point = path.points.begin();
  for (auto step : path.steps) switch (step) {
      case Path::MOVE:
        cairo_move_to(to, point->x, point->y), ++point;
        break;
      case Path::LINE:
        cairo_line_to(to, point->x, point->y), ++point;
        break;
      case Path::CURVE:
        cairo_curve_to(to, point[0].x, point[0].y, point[1].x, point[1].y, point[2].x, point[2].y);
        point += 3;
        break;
      case Path::CLOSE:
        cairo_close_path(to);
        break;
    }
}

cairo_matrix_t cairoMatrix(const Matrix& m) { return {m.a, m.b, m.c, m.d, m.tx, m.ty}; }

void setSource(cairo_t* to, const Paint& paint, double opacity) {
  auto part = [](uint32_t rgb, int shift) { return double(rgb >> shift & 255) / 255; };
  opacity *= paint.opacity;
  if (paint.kind == Paint::SOLID) {
    cairo_set_source_rgba(to, part(paint.rgb, 16), part(paint.rgb, 8), part(paint.rgb, 0), opacity);
    return;
  }
  auto pattern = paint.kind == Paint::LINEAR
                     ? cairo_pattern_create_linear(paint.from.x, paint.from.y, paint.to.x, paint.to.y)
                     : cairo_pattern_create_radial(paint.from.x, paint.from.y, 0, paint.to.x, paint.to.y, paint.radius);
  // The opacity is multiplied into each stop, since a gradient in Cairo has no opacity of its own.
  for (auto& stop : paint.stops)
    cairo_pattern_add_color_stop_rgba(pattern, stop.offset, part(stop.rgb, 16), part(stop.rgb, 8), part(stop.rgb, 0),
                                      stop.opacity * opacity);
  // Cairo wants the matrix from the drawing's space to the gradient's, which is the opposite
  // direction.
  auto matrix = cairoMatrix(paint.matrix.inverse());
  cairo_pattern_set_matrix(pattern, &matrix);
  cairo_set_source(to, pattern);
  // The context holds its own reference to the pattern, so this only gives up ours.
  cairo_pattern_destroy(pattern);
}

void setStroke(cairo_t* to, const Outline& o) {
  cairo_set_line_width(to, o.strokeWidth);
  cairo_set_line_cap(to, o.cap == Outline::BUTT        ? CAIRO_LINE_CAP_BUTT
                         : o.cap == Outline::ROUND_CAP ? CAIRO_LINE_CAP_ROUND
                                                       : CAIRO_LINE_CAP_SQUARE);
  // With this limit, a pointed corner reaches at most two stroke widths from its point of the
  // path; sharper ones are cut off. mayReach() relies on such a limit, so its margin must grow if
  // this does.
  cairo_set_miter_limit(to, 4);
  cairo_set_line_join(to, o.join == Outline::MITER        ? CAIRO_LINE_JOIN_MITER
                          : o.join == Outline::ROUND_JOIN ? CAIRO_LINE_JOIN_ROUND
                                                          : CAIRO_LINE_JOIN_BEVEL);
  // Also needed without dashes: an empty list turns off those that an earlier outline has left in
  // a shared context.
  cairo_set_dash(to, o.dashes.data(), int(o.dashes.size()), o.dashOffset);
}

void paint(cairo_t* to, const Outline& o) {
  cairo_save(to);
  auto matrix = cairoMatrix(o.matrix);
  cairo_transform(to, &matrix);
  cairo_set_fill_rule(to, o.evenOdd ? CAIRO_FILL_RULE_EVEN_ODD : CAIRO_FILL_RULE_WINDING);
  // Two passes, one for the stroke and one for the fill, in the order that the outline asks for.
  for (bool stroke : {o.strokeFirst, !o.strokeFirst}) {
    auto& with = stroke ? o.stroke : o.fill;
    if (with.kind == Paint::NONE) continue;
    cairo_new_path(to);
    // Filling or stroking uses up the path, so each pass traces it again.
    trace(to, o.path);
    // Must come after the transformation above, because Cairo ties a gradient to the space that is
    // current when it is set.
    setSource(to, with, o.opacity);
    if (!stroke) {
      cairo_fill(to);
      continue;
    }
    setStroke(to, o);
    cairo_stroke(to);
  }
  cairo_restore(to);
}
}  // namespace

Path& Path::moveTo(double x, double y) {
  steps.push_back(MOVE);
  points.push_back({x, y});
  return *this;
}

Path& Path::lineTo(double x, double y) {
  steps.push_back(LINE);
  points.push_back({x, y});
  return *this;
}

Path& Path::curveTo(double x1, double y1, double x2, double y2, double x, double y) {
  steps.push_back(CURVE);
  points.insert(points.end(), {{x1, y1}, {x2, y2}, {x, y}});
  return *this;
}

Path& Path::close() {
  steps.push_back(CLOSE);
  return *this;
}

namespace {
constexpr double QUARTER = 0.5522847498;  // distance of a curve's control points for a quarter circle of radius 1
}

Path& Path::rect(const Rect& r, double rx, double ry) {
  // Larger radii would make opposite corners overlap.
  rx = std::min(rx, r.width / 2);
  ry = std::min(ry, r.height / 2);
  // hx and hy are the distances from a corner of the rectangle to the control points: about 4.5
  // for a radius of 10.
  double l = r.x, t = r.y, right = r.right(), b = r.bottom(), hx = rx * (1 - QUARTER), hy = ry * (1 - QUARTER);
  // isRect() recognises exactly this sequence of steps, but not the one with rounded corners.
  if (rx <= 0 || ry <= 0) return moveTo(l, t).lineTo(right, t).lineTo(right, b).lineTo(l, b).close();
  moveTo(l + rx, t).lineTo(right - rx, t).curveTo(right - hx, t, right, t + hy, right, t + ry);
  lineTo(right, b - ry).curveTo(right, b - hy, right - hx, b, right - rx, b);
  lineTo(l + rx, b).curveTo(l + hx, b, l, b - hy, l, b - ry);
  return lineTo(l, t + ry).curveTo(l, t + hy, l + hx, t, l + rx, t).close();
}

Path& Path::ellipse(double cx, double cy, double rx, double ry) {
  // Runs from the right by way of the bottom, the same direction as rect(). With the winding rule,
  // overlapping shapes in one path therefore add up instead of leaving a hole.
  double hx = rx * QUARTER, hy = ry * QUARTER;
  moveTo(cx + rx, cy).curveTo(cx + rx, cy + hy, cx + hx, cy + ry, cx, cy + ry);
  curveTo(cx - hx, cy + ry, cx - rx, cy + hy, cx - rx, cy).curveTo(cx - rx, cy - hy, cx - hx, cy - ry, cx, cy - ry);
  return curveTo(cx + hx, cy - ry, cx + rx, cy - hy, cx + rx, cy).close();
}

Path& Path::add(const Path& other, const Matrix& by) {
  steps.insert(steps.end(), other.steps.begin(), other.steps.end());
  // Transforming the control points is enough to transform a curve, as the matrix is affine.
  for (auto& p : other.points) points.push_back(by * p);
  return *this;
}

namespace {
// A surface of one pixel, used to measure and test paths.
struct Scratch {
  // Measuring and testing don't depend on the size of the surface, so one pixel will do. It must
  // be declared before the context, which is created on it.
  cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_A8, 1, 1);
  cairo_t* cairo = cairo_create(surface);
  ~Scratch() {
    cairo_destroy(cairo);
    cairo_surface_destroy(surface);
  }
};
// All callers share one context, so two threads must not use it at the same time; paintRows(),
// which may run in the background, does without it. Only the matrix and the path are reset. The
// fill rule and the stroke settings remain from the last use, so callers set those that they need.
cairo_t* scratch() {
  static Scratch one;
  cairo_identity_matrix(one.cairo);
  cairo_new_path(one.cairo);
  return one.cairo;
}
}  // namespace

Rect Path::bounds() const {
  auto cairo = scratch();
  trace(cairo, *this);
  double l, t, r, b;
  // For an empty path, Cairo returns zeros.
  cairo_path_extents(cairo, &l, &t, &r, &b);
  return {l, t, r - l, b - t};
}

bool Path::isRect() const {
  auto& p = points;
  // The steps are compared first, which makes sure that the four points exist. The first edge must
  // be horizontal and the coordinates exactly equal.
  return steps == std::vector{MOVE, LINE, LINE, LINE, CLOSE} && p[0].y == p[1].y && p[1].x == p[2].x &&
         p[2].y == p[3].y && p[3].x == p[0].x;
}

bool Path::contains(Point p) const {
  auto cairo = scratch();
  // The same rule by which paintRows() cuts a layer, so a point counts as inside where the layer
  // shows.
  cairo_set_fill_rule(cairo, CAIRO_FILL_RULE_WINDING);
  trace(cairo, *this);
  return cairo_in_fill(cairo, p.x, p.y);
}

namespace {
// Returns the bounds of all outlines. Those in a layer are cut to the layer's bounds.
template <class BoxOf>
Rect unite(const std::vector<Outline>& outlines, BoxOf&& boxOf) {
  struct Layer {
    // `before` holds the bounds of what came ahead of the layer, `box` the area that the layer is
    // cut to.
    Rect before, box;
  };
  std::vector<Layer> open;
  Rect all;
  auto close = [&] {
    // If the content reaches from x = 0 to 100 and the layer only to 50, then 50 is what joins the
    // earlier bounds.
    all = open.back().before.with(all.cut(open.back().box));
    open.pop_back();
  };
  // `all` starts empty in each layer, so that the cut applies only to the layer's own content. An
  // end without a beginning is ignored, and layers that are still open after the last outline are
  // closed there.
  for (auto& o : outlines)
    if (o.layer == Outline::BEGIN_LAYER)
      open.push_back({std::exchange(all, {}), o.matrix * o.path.bounds()});
    else if (o.layer == Outline::NO_LAYER)
      all = all.with(o.matrix * boxOf(o));
    else if (!open.empty())
      close();
  while (!open.empty()) close();
  return all;
}
}  // namespace

Rect Drawing::outline() const {
  return unite(outlines, [](auto& o) { return o.path.bounds(); });
}

Rect Drawing::bounds() const {
  return unite(outlines, [](auto& o) {
    Rect box = o.path.bounds().grown(o.stroke.kind == Paint::NONE ? 0 : o.strokeWidth / 2);
    // Pointed corners extend further than the width of the stroke.
    if (o.stroke.kind != Paint::NONE && o.join == Outline::MITER) {
      // Measured without the outline's matrix, since unite() applies it to the returned box.
      auto cairo = scratch();
      trace(cairo, o.path);
      setStroke(cairo, o);
      double l, t, r, b;
      cairo_stroke_extents(cairo, &l, &t, &r, &b);
      box = box.with({l, t, r - l, b - t});
    }
    return box;
  });
}

bool Drawing::contains(Point p) const {
  int outside = 0;  // number of open layers that don't contain the point
  for (auto& o : outlines) {
    // Once the point is outside, nested layers are counted without a test, so that each end finds
    // its beginning. With two nested layers the count goes 1, 2, 1, 0, and testing resumes after
    // the outer one.
    if (o.layer == Outline::BEGIN_LAYER && (outside || !o.path.contains(o.matrix.inverse() * p))) ++outside;
    if (o.layer == Outline::END_LAYER && outside) --outside;
    if (outside || o.layer != Outline::NO_LAYER) continue;
    auto cairo = scratch();
    Point local = o.matrix.inverse() * p;
    trace(cairo, o.path);
    cairo_set_fill_rule(cairo, o.evenOdd ? CAIRO_FILL_RULE_EVEN_ODD : CAIRO_FILL_RULE_WINDING);
    if (o.fill.kind != Paint::NONE && cairo_in_fill(cairo, local.x, local.y)) return true;
    // The test of the fill leaves the path in place, so the stroke can be tested without tracing
    // again.
    setStroke(cairo, o);
    if (o.stroke.kind != Paint::NONE && cairo_in_stroke(cairo, local.x, local.y)) return true;
  }
  return false;
}

namespace {
// True if an outline may touch these rows. Checks only the points of its path, because they enclose its curves.
bool mayReach(const Outline& o, const Matrix& view, int rows) {
  constexpr double POINTED = 5;  // stroke widths; no pointed corner extends further beyond its path
  Matrix m = view * o.matrix;
  double stroke = o.stroke.kind == Paint::NONE ? 0 : o.strokeWidth * (o.join == Outline::MITER ? POINTED : 1);
  // hypot(b, d) is the furthest that a length of 1 can reach vertically after the transformation.
  // The extra pixel leaves room for antialiasing.
  double margin = 1 + stroke * std::hypot(m.b, m.d);
  bool notBelow = false, notAbove = false;
  // The two conditions may be met by different points: a line from y = -100 to 100 crosses the
  // rows without having a point in them.
  for (auto& point : o.path.points) {
    double y = (m * point).y;
    notBelow = notBelow || y - margin < rows;
    notAbove = notAbove || y + margin > 0;
  }
  return notBelow && notAbove;
}

// Draws some rows of a picture. `view` transforms from the drawing to these rows, of which the first is at y = 0.
void paintRows(const Drawing& drawing, const Matrix& view, Pixels& pixels, int from, int rows) {
  // Cairo paints straight into the rows: its ARGB32 format is premultiplied 0xAARRGGBB too, and
  // rows without gaps make the stride four bytes per pixel. What is already there isn't cleared.
  auto surface = cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(pixels.row(from)),
                                                     CAIRO_FORMAT_ARGB32, pixels.width, rows, pixels.width * 4);
  auto cairo = cairo_create(surface);
  auto toRows = cairoMatrix(view);
  cairo_set_matrix(cairo, &toRows);
  std::vector<double> layers;  // opacities of the open layers
  for (auto& o : drawing.outlines)
    if (o.layer == Outline::BEGIN_LAYER) {
      cairo_save(cairo);
      auto matrix = cairoMatrix(o.matrix);
      cairo_transform(cairo, &matrix);
      cairo_new_path(cairo);
      trace(cairo, o.path);
      // Turns off antialiasing for straight cuts. Otherwise two pieces that meet at a cut would both draw the pixels
      // along it, and a line would be visible there while the pieces fade.
      if (o.path.isRect() && o.matrix.upright()) cairo_set_antialias(cairo, CAIRO_ANTIALIAS_NONE);
      // The clip stays in force until cairo_restore() at the end of the layer.
      cairo_clip(cairo);
      cairo_set_antialias(cairo, CAIRO_ANTIALIAS_DEFAULT);
      // Takes back the layer's matrix, because the matrices of the outlines inside refer to the
      // drawing and not to the layer.
      matrix = cairoMatrix(o.matrix.inverse());
      cairo_transform(cairo, &matrix);
      // A group is faded as a whole, so outlines that overlap within it don't shine through each
      // other. The end of the layer must check the same condition, or it would pop a group that
      // was never pushed.
      if (o.opacity < 1) cairo_push_group(cairo);
      layers.push_back(o.opacity);
    } else if (o.layer == Outline::END_LAYER && !layers.empty()) {
      if (layers.back() < 1) {
        cairo_pop_group_to_source(cairo);
        cairo_paint_with_alpha(cairo, layers.back());
      }
      cairo_restore(cairo);
      layers.pop_back();
    } else if (mayReach(o, view, rows)) {
      paint(cairo, o);
    }
  cairo_destroy(cairo);
  cairo_surface_finish(surface);
  cairo_surface_destroy(surface);
}
}  // namespace

Picture rasterise(const Ref<const Drawing>& drawing, double scaleX, double scaleY) {
  Rect box = drawing->bounds();
  // Limits the memory for a large drawing that is shown enlarged, such as a map.
  constexpr double MOST = 8e6;
  // Both scales shrink by the same factor: 4000 x 4000 pixels are twice the limit, so each side is
  // multiplied by about 0.71. `place` uses the reduced scales and so keeps the size at which the
  // picture is shown.
  if (double area = box.width * scaleX * box.height * scaleY; area > MOST) {
    scaleX *= std::sqrt(MOST / area);
    scaleY *= std::sqrt(MOST / area);
  }
  constexpr int BORDER = 1;
  // Leaves a transparent pixel on each side. At scale 1, a box from x = 2.3 to 7.6 gives left = 1
  // and a width of 8.
  int left = clampedInt(std::floor(box.x * scaleX)) - BORDER, top = clampedInt(std::floor(box.y * scaleY)) - BORDER;
  constexpr int LONGEST = 32000;  // the largest width and height that Cairo supports
  int width = box.empty() ? 1 : clampedInt(std::ceil(box.right() * scaleX) + BORDER - left, 1, LONGEST);
  int height = box.empty() ? 1 : clampedInt(std::ceil(box.bottom() * scaleY) + BORDER - top, 1, LONGEST);
  // Leads from the picture's pixels back to the drawing's space, as the reverse of the views
  // below.
  Matrix place{1 / scaleX, 0, 0, 1 / scaleY, left / scaleX, top / scaleY};
  if (Spares::gpuHasCopies) {
    Matrix view{scaleX, 0, 0, scaleY, double(-left), double(-top)};
    // Holds the drawing only weakly, so a picture doesn't keep it alive. If the drawing is gone
    // when the pixels are read, they stay transparent.
    auto paint = [source = Weak<const Drawing>(drawing), view](Pixels& pixels) {
      pixels.clear();
      if (auto drawing = source.lock()) paintRows(*drawing, view, pixels, 0, pixels.height);
    };
    return {std::make_shared<Pixels>(width, height, paint), place};
  }
  auto pixels = std::make_shared<Pixels>(width, height);
  // The work for which a band of its own is worthwhile, in pixels or in outlines. For less work, waking a thread takes
  // longer than it saves.
  constexpr int BAND_PIXELS = 20'000, BAND_OUTLINES = 6;
  constexpr int MOST_BANDS = 8, FEWEST_ROWS = 16;
  // For example, 400 x 300 pixels and 13 outlines give 6 + 2 = 8 bands.
  int worth = pixels->width * pixels->height / BAND_PIXELS + int(drawing->outlines.size()) / BAND_OUTLINES;
  int bands = std::max(1, std::min({worth, MOST_BANDS, pixels->height / FEWEST_ROWS}));
  for (int band = 0; band < bands; ++band) {
    // Each band ends where the next one begins, even if the height can't be divided evenly: 100
    // rows in 3 bands are split at 33 and 66.
    int from = pixels->height * band / bands, to = pixels->height * (band + 1) / bands;
    Matrix view{scaleX, 0, 0, scaleY, double(-left), double(-top - from)};
    // Copies both references, so the drawing and the pixels live until the band is painted. The
    // picture may be returned before that, so finishBackgroundJobs() has to come before its pixels
    // are read.
    auto paintBand = [=] { paintRows(*drawing, view, *pixels, from, to - from); };
    worth > 0 ? runInBackground(paintBand) : paintBand();
  }
  return {pixels, place};
}
