#pragma once
// How the game's rules round and store numbers.
#include <cmath>

#include "runtime/core/value.h"

// Cuts off the decimals. Values beyond the range of int become the nearest limit.
inline int toInt(double value) { return Value(value).whole(); }
// Rounds to the nearest whole number, halves upward.
inline double roundHalfUp(double value) { return std::floor(value + 0.5); }

// A real number rounded to three decimal places: used for growth, potential and bonuses of the keeper.
class Thousandths {
 public:
  Thousandths(double value = 0) : value_(roundHalfUp(value * 1000) / 1000) {}
  operator double() const { return value_; }

 private:
  double value_;
};
