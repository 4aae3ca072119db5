#include "game/model/explore_team_vo.h"

#include <cmath>

#include "framework/drivers/clock_driver.h"
#include "game/tables/table.h"

int ExploreTeamVo::allTime() const { return Table::explore_info[area]["costTime"].whole(); }

double ExploreTeamVo::getSeed(int flag) const {
  size_t at = size_t(flag) % 3;
  double x = at < randoms.size() ? randoms[at] * flag : 0;
  return x - std::trunc(x);
}

bool ExploreTeamVo::finished() const { return !idle() && ClockDriver::timestamp() >= endTime; }
