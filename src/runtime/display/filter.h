#pragma once
// Filters of a node. They are plain values in an ordered list; assign a new list to change them.
#include <array>
#include <cstdint>
#include <memory>
#include <variant>
#include <vector>

class Node;

struct Glow {
  uint32_t rgb = 0xFF0000;
  double alpha = 1, blurX = 6, blurY = 6, strength = 2;
  int quality = 1;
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

struct Filter : std::variant<Glow, Blur, DropShadow, ColourMatrix> {
  using variant::variant;

  // These change the filters of a node. All except blur() and clean() keep the existing ones.
  static void bitBorder(const std::shared_ptr<Node>& obj, uint32_t color);  // a hard edge of 2 px
  static void lightBorder(const std::shared_ptr<Node>& obj, uint32_t color, double length = 4);
  static void discoloration(const std::shared_ptr<Node>& obj);  // makes the node grey, for locked things
  static void colorration(const std::shared_ptr<Node>& obj);    // removes all grey filters
  // Replaces all filters; 0, 0 removes them.
  static void blur(const std::shared_ptr<Node>& obj, double x = 5, double y = 5, int quality = 1);
  static void clean(const std::shared_ptr<Node>& obj);
};
