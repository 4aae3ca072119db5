#include "runtime/pixels/stretch.h"

#include <utility>

#include "runtime/pixels/draw_job.h"
#include "runtime/pixels/workers.h"

namespace {
// The two source pixels around the middle of a scaled pixel, and its position between them: 0 is the first, 256 the
// second.
struct Between {
  int first, second;
  uint32_t way;
};

std::vector<Between> positions(int from, int to) {
  std::vector<Between> all;
  for (int i = 0; i < to; ++i) {
    double at = std::max((i + 0.5) * from / to - 0.5, 0.0);
    all.push_back({int(at), std::min(int(at) + 1, from - 1), uint32_t((at - int(at)) * 256)});
  }
  return all;
}

uint32_t mix(uint32_t a, uint32_t b, uint32_t way) {
  constexpr uint32_t TWO = 0x00FF00FF;  // selects two of the four channels, which are calculated together
  return (((a & TWO) * (256 - way) + (b & TWO) * way) >> 8 & TWO) |
         (((a >> 8 & TWO) * (256 - way) + (b >> 8 & TWO) * way) & ~TWO);
}
}  // namespace

void stretch(const Pixels& from, const std::vector<ClipRect>& changed, Pixels& to) {
  int width = to.width, height = to.height;
  auto across = positions(from.width, to.width), down = positions(from.height, to.height);
  runParallel((height + BAND_HEIGHT - 1) / BAND_HEIGHT, [&](int band) {
    int top = band * BAND_HEIGHT, bottom = std::min(top + BAND_HEIGHT, height), left = width, right = 0;
    for (auto& area : changed) {
      if (area.bottom <= down[size_t(top)].first || area.top > down[size_t(bottom) - 1].second) continue;
      left = std::min(left, std::max((area.left - 1) * width / from.width, 0));
      right = std::max(right, std::min((area.right + 1) * width / from.width + 1, width));
    }
    if (left >= right) return;
    // Scales each source row horizontally, once, then mixes two of them for each row of `to`.
    std::vector<uint32_t> rows[2];
    int held[2] = {-1, -1};
    auto row = [&](int y) {
      auto& wide = rows[y & 1];
      if (std::exchange(held[y & 1], y) == y) return wide.data();
      wide.resize(size_t(width));
      auto source = from.row(y);
      for (int x = left; x < right; ++x) {
        auto& at = across[size_t(x)];
        wide[size_t(x)] = mix(source[at.first], source[at.second], at.way);
      }
      return wide.data();
    };
    for (int y = top; y < bottom; ++y) {
      auto at = down[size_t(y)];
      const uint32_t *above = row(at.first), *below = row(at.second);
      uint32_t* out = to.row(y);
      for (int x = left; x < right; ++x) out[x] = mix(above[x], below[x], at.way);
    }
  });
  to.changed();
}
