#pragma once
// Durations in seconds, and the device's date and time.
#include <cstdint>

struct Seconder {
  static constexpr int MIN = 60, QUART = 900, HALF = 1800, HOUR = 3600, HOUR_12 = 43200, DAY = 86400;
  static int64_t getSysTimeStampMS();  // ms since 1970
  static int64_t getSysTimestamp();    // seconds since 1970
};
