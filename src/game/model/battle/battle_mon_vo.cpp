/*
 * Fills a unit's battle values from one of three sources: a monster, a battle record, or another
 * unit. The record path also creates a MonsterVo for species data and, with "autoValue", passes
 * through buildByMonster(), so both paths share its formulas. Scaling comes after the values are
 * known, and hpMax is set last. Members that are still -1 mark values that the monster has to
 * supply, so their defaults matter to these methods.
 */
#include "game/model/battle/battle_mon_vo.h"

#include "framework/data/object_util.h"
#include "game/model/battle/battle_team_vo.h"
#include "game/model/game_math.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "runtime/core/mapper.h"

namespace {
// Each point of "atkSpd" shortens the pause between attacks by this much: 5 points take off 80 ms.
constexpr int MS_PER_ATTACK_SPEED = 16;
}

FIELDS_OF(BattleMonVo, IFields, mid, type, mode, level, team, teamPos, from, equips, hp, atk, def, dex, crit,
          apCostSave, spd_mov, spd_atk, atk_dis, attackArea, ai, ai_search, autoTarget, joinPoint, joinTime, joinAction,
          wave, controller, setOScale, countUnit, isObject, summonUnit, leader, protectTarget, destroyTarget,
          buffImmune, moveImmune, controlImmune, apRecovery, bossPoint, abilityScaled, skill_1, skill_2, skill_1_lv,
          skill_2_lv, skill_1_chance, skill_2_chance, skillCooldown, atkVim, selfCure, atkStun, defStun, atkPoi,
          atkStunTime, defStunTime, atkStunType, defStunType, atkPoiType, atkPoiDmg, sunFire, moonHeal, deadBoom,
          thorns)

void scalePara(const Value& record, std::initializer_list<const char*> keys, double factor) {
  // set() changes the data behind `record` although the reference is const, so callers must pass a
  // copy of anything that comes from the tables.
  auto& para = record["para"];
  for (auto key : keys)
    if (!para[key].none()) para.set(key, para[key].num() * factor);
}

// The order matters: dex must be set before the speed bonuses, atk and hp before the knock-back
// figures, and zl comes last because it is calculated from the whole unit.
void BattleMonVo::buildByMonster(const Ref<MonsterVo>& mon) {
  monsterVo = mon;
  atk = mon->atk(), def = mon->def(), dex = mon->dex();
  hp = hpMax = mon->hp();
  // Only values that are still -1 are taken from the monster, so reach and speeds given by a
  // battle record survive.
  if (atk_dis == -1) atk_dis = mon->atk_dis();
  if (spd_mov == -1) spd_mov = mon->spd_move() + GameMath::addMovSpdByDex(dex);
  if (spd_atk == -1) spd_atk = mon->spd_atk() + GameMath::addAtkSpdByDex(dex);
  // This bonus also applies to a spd_atk that came from the record.
  spd_atk -= MS_PER_ATTACK_SPEED * mon->allAdd("atkSpd");
  // However much is saved, a unit costs at least 1 action point: a cost of 3 with a saving of 5
  // gives 1.
  apCost = std::max(mon->ap_cost() - mon->allAdd("apCostSave"), 1);
  deadBoom = mon->allAdd("deadBoom");
  level = mon->level, mode = mon->mode, type = mon->type, mid = mon->id;
  name = mon->name();
  pow = mon->pow() + GameMath::addPowByAtk(atk);
  powdef = mon->powdef() + GameMath::addPowDefByHp(hp);
  zl = GameMath::zl_battleMonVo(*this);
}

void BattleMonVo::buildSpecialByMonster(const Ref<MonsterVo>& mon) {
  crit = mon->allAdd("crit");
  selfCure = mon->allAdd("selfCure");
  atkVim = mon->allAdd("atkVim");
  atkStun = mon->allAdd("atkStun");
  defStun = mon->allAdd("defStun");
  atkPoi = mon->allAdd("atkPoi");
  atkPoiDmg = mon->allAdd("atkPoiDmg");
  skillCooldown = mon->allAdd("skillCooldown");
  sunFire = mon->allAdd("sunFire");
  moonHeal = mon->allAdd("moonHeal");
  thorns = mon->allAdd("thorns");
  atkStunTime = defStunTime = EQUIP_STUN_SECONDS;
  atkStunType = mon->equipType("atkStun", "atkStunType");
  defStunType = mon->equipType("defStun", "defStunType");
  atkPoiType = mon->equipType("atkPoi", "atkPoiType");
}

void BattleMonVo::buildByObject(const Value& record, double scaleAbility, double scaleHp) {
  // This must come first: team, type, mode, level and the rest are used below to set up the
  // monster.
  Mapper::fillVariables(*this, record);
  controller = ObjectUtil::deepClone(controller);  // a copy, because scaling and some controllers change the data
  auto mon = make<MonsterVo>(type);
  mon->mode = mode;
  mon->id = mid;
  mon->foreign = team != BattleTeamVo::PLAYER;
  // Here the hp, atk, def and dex of the record are replaced by the monster's. buildByMonster()
  // also copies level, mode, type and id back from `mon`, so they have to be set on it before the
  // call.
  if (record["autoValue"].flag()) {
    mon->buildByArea();
    mon->level = level;
    buildByMonster(mon);
    // Doubles the record's value, which fillVariables() has already set: the tables are balanced for that.
    crit += record["crit"].num(NAN);
  } else {
    monsterVo = mon;
    pow = mon->pow(), powdef = mon->powdef();
    // A missing "crit" becomes NAN instead of 0. The same happens in the branch above, since
    // adding NAN gives NAN.
    crit = record["crit"].num(NAN);
    zl = GameMath::zl_battleMonVo(*this);
  }
  name = record["nicname"].text();
  if (name.empty()) name = mon->name();
  // Replaces the cost from buildByMonster() with one that subtracts the saving given in the
  // record.
  apCost = mon->ap_cost() - apCostSave;
  if (auto& ornaments = record["ornaments"]; !ornaments.none()) {
    equips.clear();
    for (auto& equip : ornaments.list()) equips.push_back(equip.whole());
  }
  // zl was calculated above, so it shows the strength before scaling.
  if (!abilityScaled && (scaleAbility != 1 || scaleHp != 1)) scale(scaleAbility, scaleHp);
  element = mon->element();
  // Must follow the scaling, so that the unit starts with full hit points.
  hpMax = hp;
}

void BattleMonVo::scale(double ability, double life) {
  // Level is scaled along with the fighting values, while speeds, reach and chances stay as they
  // are. With an ability factor of 1.5, an atk of 20 becomes 30.
  for (int* figure : {&atk, &def, &dex, &deadBoom, &sunFire, &moonHeal, &thorns, &level})
    *figure = toInt(*figure * ability);
  selfCure *= ability;
  hp = toInt(hp * life);
  for (auto& one : controller.list()) {
    auto kind = one["type"].text();
    if (kind == "hp") scalePara(one, {"hp"}, ability);
    if (kind == "deadBoom") scalePara(one, {"atk"}, ability);
    // The rest only concerns controllers that make new units: their hit points follow `life`, as
    // this unit's own do, and their level is kept whole.
    if (kind != "monMaker") continue;
    scalePara(one, {"hp", "hpMax"}, life);
    scalePara(one, {"atk", "def"}, ability);
    if (auto& spawned = one["para"]["level"]; !spawned.none()) one["para"].set("level", toInt(spawned.num() * ability));
  }
}

Ref<BattleMonVo> BattleMonVo::clone(int changeMode, int changeType) const {
  // Mode and type are changed on a copy, so the original unit's monster stays as it is.
  auto mon = monsterVo->clone();
  if (changeMode != -1) mon->mode = changeMode;
  if (changeType != -1) {
    mon->skin = 0;
    mon->type = changeType;
  }
  auto copy = make<BattleMonVo>();
  // Supplies what depends on the species, such as name, speeds and knock-back. The lines below
  // then overwrite the fighting values with this unit's current ones, so a wounded unit yields a
  // wounded copy. They must stay after this call.
  copy->buildByMonster(mon);
  copy->hp = hp, copy->hpMax = hpMax, copy->atk = atk, copy->def = def, copy->dex = dex, copy->crit = crit;
  copy->ai = ai, copy->ai_search = ai_search, copy->atk_dis = atk_dis;
  copy->level = level, copy->setOScale = setOScale;
  // Takes the cheaper of the two costs: 6 for the new species and 4 for this unit gives 4.
  copy->apCost = std::min(copy->apCost, apCost);
  copy->summonUnit = true;
  return copy;
}

bool BattleMonVo::counter(const BattleMonVo& target) const {
  // An element without a "counter" entry beats nothing. Both units need their monsterVo.
  auto& beats = Table::monster_setting.element[monsterVo->element()]["counter"];
  return !beats.none() && beats.whole() == target.monsterVo->element();
}
