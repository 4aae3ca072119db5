#pragma once
// Formats numbers for labels.
#include <cmath>
#include <cstdint>
#include <string>

// A part of a whole: "3/10".
inline std::string fraction(int64_t part, int64_t whole) { return std::to_string(part) + "/" + std::to_string(whole); }

// Rounded to one decimal: "1.3". Only for values that are never negative.
inline std::string tenths(double value) {
  auto count = std::lround(value * 10);
  return std::to_string(count / 10) + "." + std::to_string(count % 10);
}
