#pragma once
// Numbers as labels tell them.
#include <cmath>
#include <cstdint>
#include <string>

// How much there is of all: "3/10".
inline std::string fraction(int64_t part, int64_t whole) { return std::to_string(part) + "/" + std::to_string(whole); }

// With one decimal, rounded: "1.3". For what is never negative.
inline std::string tenths(double value) {
  auto count = std::lround(value * 10);
  return std::to_string(count / 10) + "." + std::to_string(count % 10);
}
