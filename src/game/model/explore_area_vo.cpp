/*
 * Answers questions about an expedition area from its table row and, for unlocking and occupancy,
 * from the keeper's current state.
 */
#include "game/model/explore_area_vo.h"

#include <algorithm>

#include "game/model/explore_team_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"
#include "runtime/core/clamp.h"

const ExploreRow& ExploreAreaVo::table() const { return Table::explore_info[area]; }
Ref<RewardVo> ExploreAreaVo::reward() const { return make<RewardVo>(table().reward); }
bool ExploreAreaVo::unlock() const { return Master->history->isStagePass(passStage()); }
bool ExploreAreaVo::exploreing() const {
  return std::ranges::any_of(Master->exploreTeams, [&](auto& team) { return !team->idle() && team->area == area; });
}

// The further a monster is below the leader's level, the more experience it gains.
int ExploreAreaVo::monExp(int levelsBelowLeader) const {
  // With monExpMin 100, monExpMax 200 and dlevel 10, ten levels below the leader give 200, twenty
  // still 200, and ten above 100.
  auto& row = table();
  // std::clamp requires least <= most, even if the row has them reversed.
  double least = row.monExpMin, most = std::max(row.monExpMin, row.monExpMax);
  return clampedInt(std::clamp(least + levelsBelowLeader / row.dlevel * (most - least), least, most));
}
