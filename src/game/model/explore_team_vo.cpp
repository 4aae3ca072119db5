/*
 * Reads the team's record, derives its times and seeds, and releases its monsters on return.
 */
#include "game/model/explore_team_vo.h"

#include <cmath>

#include "framework/drivers/clock_driver.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"

FIELDS_OF(ExploreTeamVo, ServerRecord, id, area, status, millis(endTime), commas(monsters),
          as("random", commas(randoms)), as("rewardResult", json(reward)))

int ExploreTeamVo::allTime() const { return Table::explore_info[area].costTime; }

// Stretches three stored numbers into a seed for each flag. With randoms[1] = 0.37, flag 4 gives
// 1.48 and so 0.48; a missing number gives 0.
double ExploreTeamVo::getSeed(int flag) const {
  size_t at = size_t(flag) % 3;
  double x = at < randoms.size() ? randoms[at] * flag : 0;
  return x - std::trunc(x);
}

void ExploreTeamVo::comeHome() {
  status = IDLE;
  for (auto monster : monsters)
    if (auto mon = Master->monster(monster)) mon->inExploreTeam = false;
}

bool ExploreTeamVo::finished() const { return !idle() && ClockDriver::timestamp() >= endTime; }
