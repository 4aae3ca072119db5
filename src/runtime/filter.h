#pragma once
// Filters of a node: an ordered list, replaced by assignment, with readable values.
#include <array>
#include <cstdint>
#include <variant>
#include <vector>

struct Glow {
  uint32_t rgb = 0xFF0000;
  double alpha = 1, blurX = 6, blurY = 6, strength = 2;
  int quality = 1;
  bool inner = false, knockout = false;
  bool operator==(const Glow&) const = default;
};
struct Blur {
  double blurX = 4, blurY = 4;
  int quality = 1;
  bool operator==(const Blur&) const = default;
};
struct DropShadow {
  double distance = 4, angle = 45;
  uint32_t rgb = 0;
  double alpha = 1, blurX = 4, blurY = 4, strength = 1;
  int quality = 1;
  bool operator==(const DropShadow&) const = default;
};
struct ColourMatrix {  // four rows of five: R, G, B, A and an offset
  std::array<double, 20> m{1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0};
  bool operator==(const ColourMatrix&) const = default;
};
using Filter = std::variant<Glow, Blur, DropShadow, ColourMatrix>;
