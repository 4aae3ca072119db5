// Bonds with monsters, their quests and their skills.
#include "game/rules/bonds.h"
#include "game/tables/home_rows.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
std::string offerBondQuest(const MonsterVo& mon) {  // returns the quest's type, or "" if there is none left
  auto type = nextBondQuest(mon);
  return offerQuest(type) ? type : "";
}

Value monsterMakeEntangle(Keeper& keeper, const Request& request) {
  auto& mon = adultOf(keeper, request.id("monsterId"));
  keeper.perform(MakeBond{mon});
  countForWeek(keeper, "entangleMon");
  return Value::object({{"unlockTask", offerBondQuest(mon)}});
}

Value monsterEntangleLevelUp(Keeper& keeper, const Request& request) {
  auto& mon = keeper.monster(request.id("monsterId"));
  keeper.perform(DeepenBond{mon});
  return Value::object({{"unlockTask", offerBondQuest(mon)}, {"entangleLevel", mon.entangleLevel}});
}

Value bondBonuses(Keeper& keeper, MonsterVo& changed) {
  auto& all = keeper->globalAdd = {};
  for (auto& mon : keeper->monsters)
    for (auto& [level, id] : mon->entangleSkill) {
      auto& skill = Table::entangle_skill[id];
      if (skill.addType != "global") continue;
      auto& more = skill.ability;
      all = {all.atk + more["atk"].num(), all.def + more["def"].num(), all.hp + more["hp"].num(),
             all.dex + more["dex"].num()};
    }
  return Value::object({{"globalAdd", partOf(rowOf(*keeper), {"globalAtk", "globalDef", "globalHp", "globalDex"})},
                        {"monAdd", newBonuses(changed)}});
}

Value monsterSetEntangleSkill(Keeper& keeper, const Request& request) {
  auto& mon = keeper.monster(request.id("monsterId"));
  int level = request.number("entangleSkillLevel", 1, INT32_MAX);
  keeper.perform(ChooseBondSkill{mon, level, request.text("entangleSkillType")});
  return bondBonuses(keeper, mon);
}

Value monsterResetEntangleSkill(Keeper& keeper, const Request& request) {
  auto& mon = keeper.monster(request.id("monsterId"));
  keeper.perform(ResetBondSkills{mon});
  return bondBonuses(keeper, mon);
}

const Service monsterBondService("monsterService", {{"monsterMakeEntangle", monsterMakeEntangle},
                                                    {"monsterEntangleLevelUp", monsterEntangleLevelUp},
                                                    {"monsterSetEntangleSkill", monsterSetEntangleSkill},
                                                    {"monsterResetEntangleSkill", monsterResetEntangleSkill}});
}  // namespace
