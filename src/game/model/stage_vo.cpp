#include "game/model/stage_vo.h"

#include "game/model/condition_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/reward_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"

const StageRow& StageVo::table() const { return Table::stage_info[id]; }
std::string StageVo::name() const { return table().name; }
std::string StageVo::des() const { return table().des; }
std::string StageVo::tagname() const { return table().tagname; }
std::string StageVo::cgimg() const { return "data/img/bg/" + table().cgimg; }
int StageVo::city() const { return table().city; }
bool StageVo::special() const { return table().special; }
bool StageVo::posmode() const { return table().posmode; }
bool StageVo::closed() const { return table().closed; }
Ref<StageVo> StageVo::linkNext() const {
  auto& next = table().linkNext;
  return Table::stage_info.has(next) ? make<StageVo>(next) : nullptr;
}
const Value& StageVo::nextStage() const { return table().nextStage; }
std::string StageVo::spIconImg() const { return table().spIconImg; }
int StageVo::spIconFloatX() const { return table().spIconFloatX; }
int StageVo::spIconFloatY() const { return table().spIconFloatY; }
double StageVo::spIconScale() const { return table().spIconScale; }
const Value& StageVo::getBattle(const std::string& level) const { return table().level.get(level).battle; }
const Value& StageVo::getReward(const std::string& level) const { return table().level.get(level).reward; }
int StageVo::getCost(const std::string& level) const { return table().level.get(level).cost; }

Ref<RewardVo> StageVo::getRewardVo(int level) const { return make<RewardVo>(getReward(std::to_string(level))); }

Ref<CostVo> StageVo::costVo() const {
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

bool StageVo::nextStageIsAllUnlock() const {
  for (auto& next : nextStage().list())
    if (!Master->history->isStageUnlock(next.text())) return false;
  return true;
}

std::string StageVo::place(int level) const {
  return "city" + std::to_string(city()) + "_wild_stage" + id + (level ? "_level" + std::to_string(level) : "");
}
