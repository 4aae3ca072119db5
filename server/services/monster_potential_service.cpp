// A monster's potential: four values raised stone by stone, and the level that lifts their caps.
#include "game/rules/growth.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
Value raisePotential(Keeper& keeper, MonsterVo& mon, const Gift& gift) {
  keeper.perform(RaisePotential{mon, gift});
  double most = Table::potential_info.potential[mon.job()][mon.star()][gift.name].num();
  double step = std::ceil(most * houseRule("growth")["potentialShare"].num());
  mon.*gift.potential = std::min(mon.*gift.potential + step, potentialCap(mon, gift));
  return partOf(rowOf(mon), {"pAtk", "pDef", "pHp", "pDex"});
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
  keeper.perform(BreakThrough{mon});
  return Value::object({{"potentailLevel", mon.potentialLevel}});
}

const Service monsterPotentialService("monsterService",
                                      {{"monsterPotential", monsterPotential},
                                       {"monsterPotentialUpgrade", monsterPotentialUpgrade},
                                       {"monsterPotentialLevelUpgrade", monsterPotentialLevelUpgrade}});
}  // namespace
