// A monster's potential: four values raised stone by stone, and the level that lifts their caps.
#include "game/centers/farm/potential_center.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
const Value& potentialRow(const MonsterVo& mon) { return Table::potential_info["potential"][mon.job()][mon.star()]; }

Value raisePotential(Keeper& keeper, MonsterVo& mon, const Gift& gift) {
  double cap = PotentialCenter::cap(mon, gift.name);
  require(mon.*gift.potential < cap, "已经达到上限了。");
  takeItems(keeper, Table::potential_info["potentialElementItem"][mon.element()].whole(),
            PotentialCenter::getAddPotentialCostNum());
  double step = std::ceil(potentialRow(mon)[gift.name].num() * houseRule("growth")["potentialShare"].num());
  mon.*gift.potential = std::min(mon.*gift.potential + step, cap);
  return Value::object({{"pAtk", double(mon.potential_atk)},
                        {"pDef", double(mon.potential_def)},
                        {"pHp", double(mon.potential_hp)},
                        {"pDex", double(mon.potential_dex)}});
}

Value monsterPotentialUpgrade(Keeper& keeper, const Request& request) {
  return raisePotential(keeper, adultOf(keeper, request.id("monId")), giftNamed(request.text("monsterAttr")));
}

// The same under its older names.
Value monsterPotential(Keeper& keeper, const Request& request) {
  return raisePotential(keeper, adultOf(keeper, request.id("monsterId")), giftNamed(request.text("addType")));
}

Value monsterPotentialLevelUpgrade(Keeper& keeper, const Request& request) {
  auto& mon = adultOf(keeper, request.id("monId"));
  auto needs = PotentialCenter::levelUpNeeds(mon);
  require(!needs.empty(), "已经达到上限了。");
  for (auto& gift : GIFTS) require(mon.*gift.potential >= PotentialCenter::cap(mon, gift.name), "潜能还没有全部激发。");
  for (auto& need : needs) takeItems(keeper, need["type"].whole(), need["num"].whole());
  return Value::object({{"potentailLevel", ++mon.potentialLevel}});
}

const Service monsterPotentialService("monsterService",
                                      {{"monsterPotential", monsterPotential},
                                       {"monsterPotentialUpgrade", monsterPotentialUpgrade},
                                       {"monsterPotentialLevelUpgrade", monsterPotentialLevelUpgrade}});
}  // namespace
