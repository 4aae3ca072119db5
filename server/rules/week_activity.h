#pragma once
#include "server/service.h"

// The key of this week's goals. They take turns only where the game asks the server for its configuration.
inline std::string currentWeekActivity() {
  if (!Table::setting["isOpenQueryConfig"].flag()) return Table::game_config["weekActivityTask"].text();
  return "week" + std::to_string(size_t(ServerClock::week()) % Table::activity_info["weekActivity"].map()->size() + 1);
}
