#pragma once
// Numbers from outside (replies, tables, art) before they are converted, summed up, counted up to or allocated by.
#include <algorithm>

constexpr int LARGEST_NUMBER = 1'000'000'000;  // two of them can still be added or subtracted

// Cut toward zero and kept within the bounds; what is no number counts as 0.
inline int clampedInt(double value, int low = -LARGEST_NUMBER, int high = LARGEST_NUMBER) {
  return int(std::clamp(value == value ? value : 0, double(low), double(high)));
}
