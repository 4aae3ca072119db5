#include "game/model/explore_team_vo.h"

#include <cmath>

#include "game/tables/table.h"

int ExploreTeamVo::allTime() const { return Table::explore_info[area]["costTime"].whole(); }

double ExploreTeamVo::getSeed(int flag) const {
  if (randoms.empty()) return 0;
  double x = randoms[size_t(flag) % randoms.size()] * flag;
  return x - std::trunc(x);
}
