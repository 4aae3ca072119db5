/*
 * Combines a stage's table row with the keeper's history and means. Next stage, price and
 * condition are looked up at each call and are null if the tables have none. Here, a missing price
 * counts as payable and a missing condition as fulfilled.
 */
#include "game/model/stage_vo.h"

#include "game/model/condition_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"

const StageRow& StageVo::table() const { return Table::stage_info[id]; }
Ref<StageVo> StageVo::linkNext() const {
  auto& next = table().linkNext;
  return Table::stage_info.has(next) ? make<StageVo>(next) : nullptr;
}

Ref<RewardVo> StageVo::getRewardVo(int level) const { return make<RewardVo>(getReward(level)); }

Ref<CostVo> StageVo::costVo() const {
  // The `money` member decides whether there is a price, even if the price also names items.
  auto& price = table().cost;
  return price["money"].none() ? nullptr : make<CostVo>(price);
}

Ref<CostShowVo> StageVo::costItem() const {
  auto cost = costVo();
  return cost && !cost->items.empty() ? cost->getShowArray().front() : nullptr;
}

bool StageVo::canPay() const {
  auto cost = costVo();
  return !cost || Master->canPay(*cost);
}

const StageSpRow& StageVo::spData() const { return Table::stage_sp.get(id); }

Ref<ConditionVo> StageVo::getCondition() const {
  auto& rule = spData().condition;
  return rule.none() ? nullptr : make<ConditionVo>(rule);
}

int StageVo::getStar() const {
  // Searches from the top, so the highest passed level counts: with 1 and 2 passed, the result is
  // 2.
  for (int level = 3; level > 0; --level)
    if (Master->history->isStagePass(id, level)) return level;
  return 0;
}

bool StageVo::getUnlock(int level) const { return Master->history->isStageUnlock(id, level); }

bool StageVo::getShow() const {
  if (closed()) return false;
  auto condition = getCondition();
  return (!condition || condition->check()) && getUnlock();
}

// Also true if no stage follows.
bool StageVo::nextStageIsAllUnlock() const {
  for (auto& next : nextStage().list())
    if (!Master->history->isStageUnlock(next.text())) return false;
  return true;
}

std::string StageVo::place(int level) const {
  // City 2, id "5" and level 3 give "city2_wild_stage5_level3"; level 0 leaves out the last part.
  return "city" + std::to_string(city()) + "_wild_stage" + id + (level ? "_level" + std::to_string(level) : "");
}
