#include "game/model/explore_area_vo.h"

#include <algorithm>

#include "game/model/explore_team_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/reward_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "runtime/core/clamp.h"

const ExploreRow& ExploreAreaVo::table() const { return Table::explore_info[area]; }
std::string ExploreAreaVo::name() const { return table().name; }
std::string ExploreAreaVo::des() const { return table().des; }
Ref<RewardVo> ExploreAreaVo::reward() const { return make<RewardVo>(table().reward); }
std::string ExploreAreaVo::passStage() const { return table().passStage; }
const Value& ExploreAreaVo::enemys() const { return table().enemys; }
const Value& ExploreAreaVo::items() const { return table().items; }
const Value& ExploreAreaVo::level() const { return table().level; }
int ExploreAreaVo::costTi() const { return table().costTi; }
int ExploreAreaVo::costTime() const { return table().costTime; }
bool ExploreAreaVo::unlock() const { return Master->history->isStagePass(passStage()); }
bool ExploreAreaVo::exploreing() const {
  return std::ranges::any_of(Master->exploreTeams, [&](auto& team) { return team->status == 1 && team->area == area; });
}
std::string ExploreAreaVo::loopBg() const { return table().loopBg; }
std::string ExploreAreaVo::titleBg() const { return table().titleBg; }
std::string ExploreAreaVo::getImgA() const { return "data/img/bg/loopbg_" + loopBg() + "a.jpg"; }
std::string ExploreAreaVo::getImgB() const { return "data/img/bg/loopbg_" + loopBg() + "b.jpg"; }
std::string ExploreAreaVo::getIcon() const { return "data/img/common/explor_map" + titleBg() + ".png"; }

// The further below its leader, the more a monster learns.
int ExploreAreaVo::monExp(int levelsBelowLeader) const {
  auto& row = table();
  double least = row.monExpMin, most = std::max(row.monExpMin, row.monExpMax);
  return clampedInt(std::clamp(least + levelsBelowLeader / row.dlevel * (most - least), least, most));
}
