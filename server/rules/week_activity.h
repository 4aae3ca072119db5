#pragma once
#include "server/service.h"

// The key of this week's goals, which take turns.
inline std::string currentWeekActivity() {
  return "week" + std::to_string(size_t(ServerClock::week()) % Table::activity_info["weekActivity"].map()->size() + 1);
}
