#pragma once
#include "server/service.h"

// The key of this week's goals, which take turns.
inline std::string currentWeekActivity() {
  constexpr int SHIFT = 3;  // the stepped clock of tours and tests begins in a first week
  return "week" +
         std::to_string(size_t(ServerClock::week() + SHIFT) % Table::activity_info.weekActivity.map()->size() + 1);
}
