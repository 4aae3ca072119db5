#pragma once
// Safe conversion of numbers from outside (replies, tables, art). Use it before such a number is converted, summed up,
// or used as a loop limit or an allocation size.
#include <algorithm>
#include <cmath>
#include <cstdint>

constexpr int LARGEST_NUMBER = 1'000'000'000;  // the sum or difference of two such numbers still fits an int

// Truncates toward zero and clamps to the bounds. NaN becomes 0.
inline int clampedInt(double value, int low = -LARGEST_NUMBER, int high = LARGEST_NUMBER) {
  return int(std::clamp(value == value ? value : 0, double(low), double(high)));
}

// Truncates toward zero and wraps at 32 bits, for calculations that must give the same result on every device.
inline int wrappedInt(double value) {
  return std::isfinite(value) ? int(uint32_t(int64_t(std::fmod(value, 0x1p32)))) : 0;
}
