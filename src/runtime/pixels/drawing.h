#pragma once
// Vector pictures as data: outlines with paints. Both art classes and shapes made by code consist of them, and
// rasterise() is the only function that turns them into pixels.
#include <string>
#include <vector>

#include "runtime/pixels/bitmap.h"

class Path {
 public:
  Path& moveTo(double x, double y);
  Path& lineTo(double x, double y);
  Path& curveTo(double x1, double y1, double x2, double y2, double x, double y);  // adds a cubic curve
  Path& close();
  Path& rect(const Rect& r, double rx = 0, double ry = 0);
  Path& ellipse(double cx, double cy, double rx, double ry);
  Path& add(const Path& other, const Matrix& by);
  bool empty() const { return steps.empty(); }
  Rect bounds() const;  // bounds of the curves themselves, without their control points and without strokes
  bool contains(Point p) const;
  bool isRect() const;  // true for an upright rectangle with sharp corners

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
  double radius = 0;  // radius of a radial gradient
  Matrix matrix;      // from the gradient's space to the path's
  static Paint solid(uint32_t rgb, double opacity = 1) {
    Paint p;
    p.kind = SOLID;
    p.rgb = rgb;
    p.opacity = opacity;
    return p;
  }
};

struct Outline {  // a path with its fill and its stroke
  Path path;
  Paint fill, stroke;
  double strokeWidth = 1;
  enum Cap : uint8_t { BUTT, ROUND_CAP, SQUARE } cap = ROUND_CAP;
  enum Join : uint8_t { MITER, ROUND_JOIN, BEVEL } join = ROUND_JOIN;
  std::vector<double> dashes;
  double dashOffset = 0;
  bool evenOdd = false, strokeFirst = false;
  Matrix matrix;  // transforms both the path and its stroke
  double opacity = 1;
  // Outlines between BEGIN and END form a layer. It is drawn as one picture, with the opacity of BEGIN, and cut to the
  // path of BEGIN.
  enum Layer : uint8_t { NO_LAYER, BEGIN_LAYER, END_LAYER } layer = NO_LAYER;
};

struct Drawing {
  std::vector<Outline> outlines;  // back to front
  Rect bounds() const;            // everything visible, including strokes
  Rect outline() const;           // bounds of all paths, without their strokes
  bool contains(Point p) const;   // true for points on a fill or a stroke
};

struct Picture {  // a rasterised drawing, with a transparent border for smooth edges
  Ref<const Pixels> pixels;
  Matrix place;  // from the pixels to the drawing's space
};
// Returns immediately. The pixels are painted in the background (pixels/workers.h), and code that renders a DrawList
// first waits for them.
Picture rasterise(const Ref<const Drawing>& drawing, double scaleX, double scaleY);
