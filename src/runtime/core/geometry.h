#pragma once
// Points, rectangles, matrices and colour transforms.
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>

constexpr double DEGREE = std::numbers::pi / 180;

struct Point {
  double x = 0, y = 0;
  bool operator==(const Point&) const = default;
};

struct Rect {
  double x = 0, y = 0, width = 0, height = 0;
  bool operator==(const Rect&) const = default;
  bool empty() const { return width <= 0 || height <= 0; }
  double right() const { return x + width; }
  double bottom() const { return y + height; }
  bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
  Rect with(const Rect& o) const {  // the smallest rectangle that contains both
    if (empty()) return o;
    if (o.empty()) return *this;
    double l = std::min(x, o.x), t = std::min(y, o.y);
    return {l, t, std::max(right(), o.right()) - l, std::max(bottom(), o.bottom()) - t};
  }
  Rect cut(const Rect& o) const {  // the intersection, which may be empty
    double l = std::max(x, o.x), t = std::max(y, o.y);
    return {l, t, std::max(0.0, std::min(right(), o.right()) - l), std::max(0.0, std::min(bottom(), o.bottom()) - t)};
  }
  Rect grown(double by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }
};

// x' = a·x + c·y + tx, y' = b·x + d·y + ty
struct Matrix {
  double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;
  bool operator==(const Matrix&) const = default;
  Point operator*(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
  Matrix operator*(const Matrix& m) const {  // the result applies `m` first, then this matrix
    return {a * m.a + c * m.b, b * m.a + d * m.b,        a * m.c + c * m.d,
            b * m.c + d * m.d, a * m.tx + c * m.ty + tx, b * m.tx + d * m.ty + ty};
  }
  double determinant() const { return a * d - b * c; }
  // True if the x axis stays horizontal and the y axis vertical. Tolerates the rounding errors of full turns.
  bool upright() const { return std::abs(b) < 1e-6 && std::abs(c) < 1e-6; }
  Matrix inverse() const {  // all zero if there is no inverse
    double det = determinant();
    if (det == 0) return {0, 0, 0, 0, 0, 0};
    Matrix m{d / det, -b / det, -c / det, a / det, 0, 0};
    m.tx = -(m.a * tx + m.c * ty);
    m.ty = -(m.b * tx + m.d * ty);
    return m;
  }
  Rect operator*(const Rect& r) const {  // the bounding box of the transformed rectangle
    double w1 = a * r.width, w2 = c * r.height, h1 = b * r.width, h2 = d * r.height;
    Point p = *this * Point{r.x, r.y};
    return {p.x + std::min(w1, 0.0) + std::min(w2, 0.0), p.y + std::min(h1, 0.0) + std::min(h2, 0.0),
            std::abs(w1) + std::abs(w2), std::abs(h1) + std::abs(h2)};
  }
};

// Changes each channel: out = clamp(in × multiplier + offset). Colours aren't premultiplied, and offsets are in the
// range of 0…255. Fully transparent pixels stay transparent. The alpha multiplier of a node's transform is Node::alpha.
struct ColourTransform {
  float r = 1, g = 1, b = 1, a = 1;
  float rOff = 0, gOff = 0, bOff = 0, aOff = 0;
  bool operator==(const ColourTransform&) const = default;
  // The result applies `child` first, then this transform.
  ColourTransform operator*(const ColourTransform& child) const {
    return {r * child.r,           g * child.g,           b * child.b,           a * child.a,
            r * child.rOff + rOff, g * child.gOff + gOff, b * child.bOff + bOff, a * child.aOff + aOff};
  }
  // Mixes in a colour. Flashes use amounts above 1.
  static ColourTransform tint(uint32_t rgb, double amount) {
    float keep = float(1 - amount), put = float(amount);
    return {keep, keep, keep, 1, put * float(rgb >> 16 & 255), put * float(rgb >> 8 & 255), put * float(rgb & 255), 0};
  }
  static ColourTransform exposure(double e) {  // 1 changes nothing, 2 is white
    float add = float(255 * (e - 1));
    return {1, 1, 1, 1, add, add, add, 0};
  }
  static ColourTransform brightness(double by) {
    float m = float(by);
    return {m, m, m, 1, 0, 0, 0, 0};
  }
};
