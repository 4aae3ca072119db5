// A monster's potential: four values that are raised with stones, and the potential level, which raises their limits.
#include "game/rules/growth.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
Value raisePotential(Keeper& keeper, MonsterVo& mon, const GrowthAttribute& attribute) {
  keeper.perform(RaisePotential{mon, attribute});
  double most = Table::potential_info.potential[mon.job()][mon.star()][attribute.name].num();
  double step = std::ceil(most * houseRule("growth")["potentialShare"].num());
  mon.*attribute.potential = std::min(mon.*attribute.potential + step, potentialCap(mon, attribute));
  return partOf(rowOf(mon), {"pAtk", "pDef", "pHp", "pDex"});
}

Value monsterPotentialUpgrade(Keeper& keeper, const Request& request) {
  return raisePotential(keeper, adultOf(keeper, request.id("monId")), attributeNamed(request.text("monsterAttr")));
}

// Does the same as monsterPotentialUpgrade(), for requests in an older form: their members have other names.
Value monsterPotential(Keeper& keeper, const Request& request) {
  return raisePotential(keeper, adultOf(keeper, request.id("monsterId")), attributeNamed(request.text("addType")));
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
