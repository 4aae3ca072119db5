// Bonds with monsters, their quests and their skills.
#include "game/tables/home_rows.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
MonsterVo& bonded(Keeper& keeper, const Request& request) {
  auto& mon = keeper.monster(request.id("monsterId"));
  require(mon.entangle, "还没有和它建立羁绊。");
  return mon;
}

std::string offerBondQuest(const MonsterVo& mon) {  // empty after the last one
  auto type = mon.entangleTask()[mon.entangleLevel].text();
  return offerQuest(type) ? type : "";
}

Value bondBonuses(Keeper& keeper, MonsterVo& changed) {
  sumBonuses(changed);
  auto& all = keeper->globalAdd = {};
  for (auto& mon : keeper->monsters)
    for (auto& [level, id] : mon->entangleSkill) {
      auto& skill = Table::entangle_skill[id];
      if (skill.addType != "global") continue;
      auto& more = skill.ability;
      all = {all.atk + more["atk"].num(), all.def + more["def"].num(), all.hp + more["hp"].num(),
             all.dex + more["dex"].num()};
    }
  auto own = rowOf(*keeper);
  auto bonuses = Value::object({});
  for (auto& [name, value] : own.map()->rows())
    if (name.starts_with("global")) (*bonuses.map())[name] = value;
  return Value::object({{"globalAdd", bonuses}, {"monAdd", changed.abilityAdd.row()}});
}

Value monsterMakeEntangle(Keeper& keeper, const Request& request) {
  auto& mon = adultOf(keeper, request.id("monsterId"));
  require(!mon.entangle && mon.canEntangle() && !mon.entangleTask().list().empty(), "不能和它建立羁绊。");
  require(mon.feel >= mon.maxFeel(), "好感不足");
  takeItems(keeper, Table::entangle_info["entangleItem"].whole(), 1);
  mon.entangle = true;
  countForWeek(keeper, "entangleMon");
  return Value::object({{"unlockTask", offerBondQuest(mon)}});
}

Value monsterEntangleLevelUp(Keeper& keeper, const Request& request) {
  auto& mon = bonded(keeper, request);
  require(keeper->history->passTask.contains(mon.entangleTask()[mon.entangleLevel].text()), "羁绊任务还没有完成。");
  require(mon.feel >= mon.maxFeel(), "好感不足");
  ++mon.entangleLevel;
  return Value::object({{"unlockTask", offerBondQuest(mon)}, {"entangleLevel", mon.entangleLevel}});
}

Value monsterSetEntangleSkill(Keeper& keeper, const Request& request) {
  auto& mon = bonded(keeper, request);
  int level = request.number("entangleSkillLevel", 1, mon.entangleLevel);
  auto skill = request.text("entangleSkillType");
  require(!mon.entangleSkill.contains(level) && holds(mon.hasEntangleSkill()[level], skill), "不能选择这个羁绊效果。");
  mon.entangleSkill[level] = skill;
  return bondBonuses(keeper, mon);
}

Value monsterResetEntangleSkill(Keeper& keeper, const Request& request) {
  auto& mon = bonded(keeper, request);
  require(!mon.entangleSkill.empty(), "还没有选择羁绊效果。");
  takeItems(keeper, Table::entangle_info["resetEntangleSkillItem"].whole(), 1);
  mon.entangleSkill.clear();
  return bondBonuses(keeper, mon);
}

const Service monsterBondService("monsterService", {{"monsterMakeEntangle", monsterMakeEntangle},
                                                    {"monsterEntangleLevelUp", monsterEntangleLevelUp},
                                                    {"monsterSetEntangleSkill", monsterSetEntangleSkill},
                                                    {"monsterResetEntangleSkill", monsterResetEntangleSkill}});
}  // namespace
