#pragma once
// Numbers from outside (replies, tables, art) before they are converted, summed up, counted up to or allocated by.
#include <algorithm>
#include <cmath>
#include <cstdint>

constexpr int LARGEST_NUMBER = 1'000'000'000;  // two of them can still be added or subtracted

// Cut toward zero and kept within the bounds; what is no number counts as 0.
inline int clampedInt(double value, int low = -LARGEST_NUMBER, int high = LARGEST_NUMBER) {
  return int(std::clamp(value == value ? value : 0, double(low), double(high)));
}

// Cut toward zero and wrapped at 32 bits, where the same numbers have to give the same result on every device.
inline int wrappedInt(double value) {
  return std::isfinite(value) ? int(uint32_t(int64_t(std::fmod(value, 0x1p32)))) : 0;
}
