#pragma once
// How the game's rules keep numbers.
#include <cmath>

#include "runtime/core/value.h"

// A real stored as a whole number: cut toward zero; what is too large stays at the largest.
inline int toInt(double value) { return Value(value).whole(); }
// To the nearest whole number, halves upward.
inline double roundHalfUp(double value) { return std::floor(value + 0.5); }

// A real held to three decimal places: growth values, potential and player-wide bonuses.
class Thousandths {
 public:
  Thousandths(double value = 0) : value_(roundHalfUp(value * 1000) / 1000) {}
  operator double() const { return value_; }

 private:
  double value_;
};
