#pragma once
// Converts between colours as the game uses them (0xAARRGGBB) and as pixels store them (premultiplied by alpha).
#include <algorithm>
#include <cstdint>

inline uint32_t premultiplied(uint32_t c) {
  uint32_t a = c >> 24;
  auto part = [&](int shift) { return ((c >> shift & 255) * a + 127) / 255 << shift; };
  return a == 255 ? c : a << 24 | part(16) | part(8) | part(0);
}
inline uint32_t unpremultiplied(uint32_t c) {
  uint32_t a = c >> 24;
  if (a == 0 || a == 255) return a ? c : 0;
  auto part = [&](int shift) { return std::min(255u, ((c >> shift & 255) * 255 + a / 2) / a) << shift; };
  return a << 24 | part(16) | part(8) | part(0);
}
