/*
 * Sends requests to raise a monster's potential and applies the result locally once the reply
 * arrives. Each request looks up the monster and the bag items first and binds the monster to its
 * callback, which then takes the items from the bag, updates the monster and calls `done`. Until
 * then, neither the bag nor the monster is changed here.
 */
#include "game/centers/farm/potential_center.h"

#include "game/centers/farm/monster_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/guide_ids.h"
#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "game/net/net_potential.h"
#include "game/rules/growth.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

Ref<PotentialCenter> PotentialCenter::getIns() { return getInstanceOrCreate<PotentialCenter>(); }

Ref<ItemVo> PotentialCenter::getAddPotentialItem(int element) const {
  return BagCenter::getIns()->getByType(RaisePotential::stone(element));
}

void PotentialCenter::addPotential(int64_t mid, const std::string& ability, const Callback<>& done,
                                   const Refused& refused) {
  auto mon = MonsterCenter::getIns()->getMonById(mid);
  auto item = getAddPotentialItem(mon->element());
  // Without a matching stone nothing is sent, and the caller gets `refused` straight away.
  if (!item) return refused();
  NetPotential::getIns()->addPotential(mid, item->id, ability, on<&PotentialCenter::added>(this, mon, ability, done),
                                       Value::object({{"itemTypeId", item->id}, {"itemNum", item->num}}), refused);
}

void PotentialCenter::added(const Ref<MonsterVo>& mon, const std::string& ability, const Callback<>& done,
                            const Value& potential) {
  // Builds the name of the value in the reply: "atk" becomes "patk" and then "pAtk".
  auto field = "p" + ability;
  field[1] = char(std::toupper(field[1]));
  mon->take(potential, {field});  // applies only the raised value, although the reply contains all four
  BagCenter::getIns()->subNumByType(RaisePotential::stone(mon->element()), getAddPotentialCostNum());
  TaskCenter::getIns()->activityLockStatus(GSub::POTENTIAL_OVER);
  done();
}

void PotentialCenter::potentialLevelUp(int64_t mid, const Callback<int>& done, const Refused& refused) {
  auto mon = MonsterCenter::getIns()->getMonById(mid);
  std::vector<int64_t> itemIds;
  // Collects the ids of the bag's entries for the items in the price. An item type the bag doesn't
  // have is left out, so the list can be shorter than the price.
  for (auto& need : BreakThrough{*mon}.price().items)
    if (auto item = BagCenter::getIns()->getByType(need.typeId)) itemIds.push_back(item->id);
  NetPotential::getIns()->potentialLevelUp(mid, itemIds, on<&PotentialCenter::raised>(this, mon, done), refused);
}

void PotentialCenter::raised(const Ref<MonsterVo>& mon, const Callback<int>& done, int level) {
  // Booked before the level changes, because BreakThrough is built from the monster as it is now
  // and should see the level it had when the request was sent.
  BagCenter::getIns()->book(BreakThrough{*mon}, false);
  mon->potentialLevel = level;
  Alert::showMsg(lang("潜能成功突破至 阶段") + std::to_string(level));
  done(level);
}
