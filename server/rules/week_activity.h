#pragma once
#include "server/service.h"

// Returns the key of this week's goals. The sets of goals rotate.
inline std::string currentWeekActivity() {
  constexpr int SHIFT = 3;  // lets the simulated time of tours and tests begin in "week1"
  return "week" +
         std::to_string(size_t(ServerClock::week() + SHIFT) % Table::activity_info.weekActivity.map()->size() + 1);
}
