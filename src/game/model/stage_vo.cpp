#include "game/model/stage_vo.h"

#include "game/model/condition_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/reward_vo.h"
#include "game/tables/table.h"

const Value& StageVo::table() const { return Table::stage_info[id]; }
std::string StageVo::name() const { return table()["name"].text(); }
std::string StageVo::des() const { return table()["des"].text(); }
std::string StageVo::tagname() const { return table()["tagname"].text(); }
std::string StageVo::cgimg() const { return "data/img/bg/" + table()["cgimg"].text(); }
int StageVo::city() const { return table()["city"].whole(); }
bool StageVo::special() const { return table()["special"].flag(); }
bool StageVo::posmode() const { return table()["posmode"].flag(); }
bool StageVo::closed() const { return table()["closed"].flag(); }
Ref<StageVo> StageVo::linkNext() const {
  auto next = table()["linkNext"].text();
  return Table::stage_info.has(next) ? make<StageVo>(next) : nullptr;
}
const Value& StageVo::nextStage() const { return table()["nextStage"]; }
std::string StageVo::spIconImg() const { return table()["spIconImg"].text(); }
int StageVo::spIconFloatX() const { return table()["spIconFloatX"].whole(); }
int StageVo::spIconFloatY() const { return table()["spIconFloatY"].whole(); }
double StageVo::spIconScale() const { return table()["spIconScale"].num(1); }
const Value& StageVo::getBattle(const std::string& level) const { return table()["level"][level]["battle"]; }
const Value& StageVo::getReward(const std::string& level) const { return table()["level"][level]["reward"]; }
int StageVo::getCost(const std::string& level) const { return table()["level"][level]["cost"].whole(); }

Ref<RewardVo> StageVo::getRewardVo(int level) const {
  auto reward = make<RewardVo>();
  reward->setByObject(getReward(std::to_string(level)));
  return reward;
}

Ref<CostVo> StageVo::costVo() const {
  auto& price = table()["cost"];
  if (price["money"].none()) return nullptr;
  auto cost = make<CostVo>();
  cost->setByVo(price);
  return cost;
}

Ref<CostShowVo> StageVo::costItem() const {
  auto cost = costVo();
  return cost && !cost->items.empty() ? cost->getShowArray().front() : nullptr;
}

bool StageVo::canPay() const {
  auto cost = costVo();
  return !cost || Master->canPay(*cost);
}

const Value& StageVo::spData() const { return Table::stage_sp.get(id); }

Ref<ConditionVo> StageVo::getCondition() const {
  auto& rule = spData()["condition"];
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
