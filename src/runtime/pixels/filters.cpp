#include "runtime/pixels/filters.h"

#include <cstring>
#include <numbers>

#include "runtime/pixels/workers.h"

namespace {
using Floats = float __attribute__((vector_size(16)));  // one value from each of four neighbouring rows

// One channel of a picture.
struct Plane {
  Plane(int width, int height)
      : width(width), height(height), stride((width + 3) / 4 * 4), values(size_t(stride) * size_t(height + 3)) {}
  int width, height, stride;  // `stride` is padded, so that four values can always be read or written at once
  std::vector<float> values;
  float* row(int y) { return values.data() + size_t(y) * size_t(stride); }
  const float* row(int y) const { return values.data() + size_t(y) * size_t(stride); }
};

Plane channel(const Pixels& of, int shift) {
  Plane plane(of.width, of.height);
  for (int y = 0; y < of.height; ++y)
    for (int x = 0; x < of.width; ++x) plane.row(y)[x] = float(of.row(y)[x] >> shift & 255);
  return plane;
}

// Returns the width for three successive box blurs, which together are nearly a Gaussian blur. The result is as soft as
// that of `quality` box blurs with the width `blur`.
double boxWidth(double blur, int quality) { return std::max(0.0, blur) * std::sqrt(std::clamp(quality, 1, 15) / 3.0); }
int boxReach(double blur, int quality) { return int(std::ceil(boxWidth(blur, quality) * 1.5)) + 1; }

// Replaces each value by the mean of the values around it. The outermost values count only in part, so that the width
// needn't be a whole number. Also reads values before the start and after the end of `from`.
void box(const Floats* from, Floats* to, int count, double width) {
  int whole = int((width - 1) / 2);
  auto part = float((width - 1) / 2 - whole), by = float(1 / width);
  Floats sum{};
  for (int i = -whole; i < whole; ++i) sum += from[i];
  for (int i = 0; i < count; ++i) {
    sum += from[i + whole];
    to[i] = (sum + (from[i - whole - 1] + from[i + whole + 1]) * part) * by;
    sum -= from[i - whole];
  }
}

// Blurs the rows and transposes the plane, so that a second call blurs the columns and transposes it back.
Plane blurred(const Plane& from, double boxes) {
  Plane to(from.height, from.width);
  auto fourRows = [&](int group) {
    int room = int(boxes) + 2, width = from.width;
    std::vector<Floats> first(size_t(width + 2 * room)), second(first.size());
    Floats *a = first.data() + room, *b = second.data() + room;
    const float* row = from.row(group * 4);
    for (int x = 0; x < width; ++x)
      a[x] = Floats{row[x], row[x + from.stride], row[x + 2 * from.stride], row[x + 3 * from.stride]};
    if (boxes > 1) {
      box(a, b, width, boxes);
      box(b, a, width, boxes);
      box(a, b, width, boxes);
      std::swap(a, b);
    }
    for (int x = 0; x < width; ++x) std::memcpy(to.row(x) + group * 4, &a[x], sizeof *a);
  };
  int groups = (from.height + 3) / 4;
  if (from.values.size() > 30000)
    runParallel(groups, fourRows);
  else
    for (int i = 0; i < groups; ++i) fourRows(i);
  return to;
}

Plane blurred(const Plane& from, double blurX, double blurY, int quality, Point scale) {
  return blurred(blurred(from, boxWidth(blurX * scale.x, quality)), boxWidth(blurY * scale.y, quality));
}

// A colour with parts from 0 to 1, premultiplied by alpha.
struct Colour {
  float r, g, b, a;
  static Colour of(uint32_t c) {
    auto part = [&](int shift) { return float(c >> shift & 255) / 255; };
    return {part(16), part(8), part(0), part(24)};
  }
  static Colour of(uint32_t rgb, float alpha) { return of(rgb | 0xFF000000) * alpha; }
  Colour operator*(float f) const { return {r * f, g * f, b * f, a * f}; }
  Colour operator+(Colour o) const { return {r + o.r, g + o.g, b + o.b, a + o.a}; }
  uint32_t pixel() const {
    float most = std::clamp(a, 0.0f, 1.0f);
    auto part = [&](float f, int shift) { return uint32_t(std::clamp(f, 0.0f, most) * 255 + 0.5f) << shift; };
    return part(a, 24) | part(r, 16) | part(g, 8) | part(b, 0);
  }
};

template <class F>
void eachPixel(Pixels& of, F&& change) {
  for (int y = 0; y < of.height; ++y)
    for (int x = 0; x < of.width; ++x) {
      uint32_t& c = of.row(y)[x];
      c = change(Colour::of(c), x, y).pixel();
    }
}

void run(const Glow& f, Pixels& to, Point scale) {
  Plane soft = blurred(channel(to, 24), f.blurX, f.blurY, f.quality, scale);
  eachPixel(to, [&](Colour c, int x, int y) {
    float share = std::min(1.0f, soft.row(y)[x] / 255 * float(f.strength)) * float(f.alpha);
    return c + Colour::of(f.rgb, share * (1 - c.a));
  });
}

void run(const Blur& f, Pixels& to, Point scale) {
  Plane b = blurred(channel(to, 0), f.blurX, f.blurY, f.quality, scale),
        g = blurred(channel(to, 8), f.blurX, f.blurY, f.quality, scale),
        r = blurred(channel(to, 16), f.blurX, f.blurY, f.quality, scale),
        a = blurred(channel(to, 24), f.blurX, f.blurY, f.quality, scale);
  eachPixel(to, [&](Colour, int x, int y) {
    return Colour{r.row(y)[x], g.row(y)[x], b.row(y)[x], a.row(y)[x]} * (1 / 255.0f);
  });
}

Point shift(const DropShadow& f, Point scale) {
  double angle = f.angle * std::numbers::pi / 180;
  return {std::round(f.distance * std::cos(angle) * scale.x), std::round(f.distance * std::sin(angle) * scale.y)};
}

void run(const DropShadow& f, Pixels& to, Point scale) {
  Plane soft = blurred(channel(to, 24), f.blurX, f.blurY, f.quality, scale);
  Point by = shift(f, scale);
  eachPixel(to, [&](Colour c, int x, int y) {
    int fromX = x - int(by.x), fromY = y - int(by.y);
    if (fromX < 0 || fromY < 0 || fromX >= to.width || fromY >= to.height) return c;
    float share = std::min(1.0f, soft.row(fromY)[fromX] / 255 * float(f.strength)) * float(f.alpha);
    return c + Colour::of(f.rgb, share * (1 - c.a));
  });
}

void run(const ColourMatrix& f, Pixels& to, Point) {
  eachPixel(to, [&](Colour c, int, int) {
    if (c.a == 0) return c;
    double in[4] = {double(c.r / c.a), double(c.g / c.a), double(c.b / c.a), double(c.a)}, out[4];
    for (size_t i = 0; i < 4; ++i) {
      const double* m = &f.m[i * 5];
      out[i] = std::clamp(m[0] * in[0] + m[1] * in[1] + m[2] * in[2] + m[3] * in[3] + m[4] / 255, 0.0, 1.0);
    }
    return Colour{float(out[0]), float(out[1]), float(out[2]), 1} * float(out[3]);
  });
}

int reachOf(const Glow& f, Point scale) {
  return std::max(boxReach(f.blurX * scale.x, f.quality), boxReach(f.blurY * scale.y, f.quality));
}
int reachOf(const Blur& f, Point scale) {
  return std::max(boxReach(f.blurX * scale.x, f.quality), boxReach(f.blurY * scale.y, f.quality));
}
int reachOf(const DropShadow& f, Point scale) {
  Point by = shift(f, scale);
  return reachOf(Blur{f.blurX, f.blurY, f.quality}, scale) + int(std::max(std::abs(by.x), std::abs(by.y)));
}
int reachOf(const ColourMatrix&, Point) { return 0; }
}  // namespace

int reach(const Filter& filter, Point scale) {
  return std::visit([&](auto& f) { return reachOf(f, scale); }, static_cast<const Filter::variant&>(filter));
}

void apply(const Filter& filter, Pixels& to, Point scale) {
  std::visit([&](auto& f) { run(f, to, scale); }, static_cast<const Filter::variant&>(filter));
  to.changed();
}
