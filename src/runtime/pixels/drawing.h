#pragma once
// Vector pictures: outlines with paints, as data. Art classes and shapes made by code both end here, and
// rasterise() is the only place that turns outlines into pixels.
#include <string>
#include <vector>

#include "runtime/pixels/bitmap.h"

class Path {
 public:
  Path& moveTo(double x, double y);
  Path& lineTo(double x, double y);
  Path& curveTo(double x1, double y1, double x2, double y2, double x, double y);  // cubic
  Path& close();
  Path& rect(const Rect& r, double rx = 0, double ry = 0);
  Path& ellipse(double cx, double cy, double rx, double ry);
  Path& add(const Path& other, const Matrix& by);
  bool empty() const { return steps.empty(); }
  Rect bounds() const;  // of the curves themselves, without strokes
  bool contains(Point p) const;
  bool isRect() const;  // an upright one with sharp corners

  enum Step : uint8_t { MOVE, LINE, CURVE, CLOSE };
  std::vector<Step> steps;
  std::vector<Point> points;
};

struct Paint {
  enum Kind : uint8_t { NONE, SOLID, LINEAR, RADIAL } kind = NONE;
  uint32_t rgb = 0;
  double opacity = 1;
  struct Stop {
    double offset;
    uint32_t rgb;
    double opacity;
  };
  std::vector<Stop> stops;
  Point from, to;     // linear: the axis; radial: focus and centre
  double radius = 0;  // radial
  Matrix matrix;      // from the gradient's space to the path's
  static Paint solid(uint32_t rgb, double opacity = 1) {
    Paint p;
    p.kind = SOLID;
    p.rgb = rgb;
    p.opacity = opacity;
    return p;
  }
};

struct Outline {  // one path with its fill and its stroke
  Path path;
  Paint fill, stroke;
  double strokeWidth = 1;
  enum Cap : uint8_t { BUTT, ROUND_CAP, SQUARE } cap = ROUND_CAP;
  enum Join : uint8_t { MITER, ROUND_JOIN, BEVEL } join = ROUND_JOIN;
  std::vector<double> dashes;
  double dashOffset = 0;
  bool evenOdd = false, strokeFirst = false;
  Matrix matrix;  // strokes are transformed too
  double opacity = 1;
  // Outlines between BEGIN and END are drawn as one picture, which gets the opacity of BEGIN and is cut to its path.
  enum Layer : uint8_t { NO_LAYER, BEGIN_LAYER, END_LAYER } layer = NO_LAYER;
};

struct Drawing {
  std::vector<Outline> outlines;  // back to front
  Rect bounds() const;            // all that shows, strokes included
  Rect outline() const;           // without strokes
  bool contains(Point p) const;   // on a fill or a stroke
};

struct Picture {  // a drawing in pixels, with a clear border for smooth edges
  Ref<const Pixels> pixels;
  Matrix place;  // from the pixels into the drawing's space
};
// Returns at once: the pixels are painted meanwhile (pixels/workers.h), and whoever renders a DrawList waits for them.
Picture rasterise(const Ref<const Drawing>& drawing, double scaleX, double scaleY);
