#include "runtime/draw_list.h"

void DrawList::add(const Pixels& pixels, double density, Point origin, const Pose& pose, bool smooth) {
  Matrix m = pose.matrix * Matrix{1 / density, 0, 0, 1 / density, origin.x, origin.y};
  Rect box = m * Rect{0, 0, double(pixels.width), double(pixels.height)};
  if (box.right() <= pose.clip.left || box.bottom() <= pose.clip.top || box.x >= pose.clip.right ||
      box.y >= pose.clip.bottom)
    return;
  items.push_back({&pixels, pixels.stamp, float(m.a), float(m.b), float(m.c), float(m.d), float(m.tx), float(m.ty),
                   pose.colour, pose.clip, pose.blend, smooth});
}

static uint32_t transformed(uint32_t c, const ColourTransform& t) {
  uint32_t a = c >> 24;
  if (!a) return 0;
  float alpha = std::clamp(float(a) * t.a + t.aOff, 0.0f, 255.0f);
  auto part = [&](int shift, float multiplier, float offset) {
    float straight = float(c >> shift & 255) * 255.0f / float(a);
    return uint32_t(std::clamp(straight * multiplier + offset, 0.0f, 255.0f) * alpha / 255.0f + 0.5f) << shift;
  };
  return uint32_t(alpha + 0.5f) << 24 | part(16, t.r, t.rOff) | part(8, t.g, t.gOff) | part(0, t.b, t.bOff);
}

static uint32_t over(uint32_t above, uint32_t below, Blend blend) {
  uint32_t rest = 255 - (above >> 24), out = 0;
  for (int shift : {24, 16, 8, 0}) {
    uint32_t s = above >> shift & 255, d = below >> shift & 255;
    uint32_t normal = s + (d * rest + 127) / 255;
    out |= std::min(255u, blend == Blend::LIGHTEN && shift != 24 ? std::max(normal, d) : normal) << shift;
  }
  return out;
}

void render(const DrawList& list, Pixels& target) {
  for (auto& item : list.items) {
    const Pixels& from = *item.pixels;
    Matrix m{item.a, item.b, item.c, item.d, item.tx, item.ty}, back = m.inverse();
    Rect box = m * Rect{0, 0, double(from.width), double(from.height)};
    ClipRect area = item.clip.cut(
        {int(std::floor(box.x)), int(std::floor(box.y)), int(std::ceil(box.right())), int(std::ceil(box.bottom()))});
    area = area.cut({0, 0, target.width, target.height});
    for (int y = area.top; y < area.bottom; ++y)
      for (int x = area.left; x < area.right; ++x) {
        Point at = back * Point{x + 0.5, y + 0.5};
        int px = int(std::floor(at.x)), py = int(std::floor(at.y));
        if (px < 0 || py < 0 || px >= from.width || py >= from.height) continue;
        auto& pixel = target.row(y)[x];
        pixel = over(transformed(from.row(py)[px], item.colour), pixel, item.blend);
      }
  }
}
