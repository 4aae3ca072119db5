/*
 * Computes damage, level limits and combat power from attributes and the table settings. Most
 * formulas work in double and convert to int at the end, which keeps large products and sums from
 * overflowing on the way. Only damage draws random numbers.
 */
#include "game/model/game_math.h"

#include <algorithm>

#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "runtime/core/clamp.h"
#include "runtime/core/random_source.h"

int GameMath::equipNum() { return clampedInt(Table::game_setting.equipNum, 0, MonsterVo::EQUIP_SLOTS); }

// Draws two random numbers per call, so an added or omitted call shifts the sequence for whatever
// follows. A hit costs at least 1.
int GameMath::damage(int atk, int dex, int targetDex, int targetDef, double reduction) {
  // A lead in dex raises the lower bound, a deficit reduces the upper one. A lead of 40 gives
  // factors from 0.95 to 1.2, and -40 gives 0.8 to 1.05.
  double lead = clampedInt(double(dex) - targetDex, -80, 80), low = 0.8, high = 1.2;
  if (lead > 0)
    low += 0.3 * lead / 80;
  else
    high += 0.3 * lead / 80;
  double factor = low + (high - low) * uniform();
  double guard = countGuardPerDef() * (0.75 + 0.25 * uniform());
  double raw = roundHalfUp(atk * countDamagePerAtk() * factor - targetDef * guard);
  return std::max(1, toInt(raw * (1 - reduction)));
}

double GameMath::critByDex(double crit, int dex, int targetDex) {
  // With crit 5 and a lead of 160, this is 40, and the chance is 0.02 + 0.05 + 40 / 160 = 0.32.
  // The share from dex never reaches 1, and a deficit costs nothing.
  int lead = clampedInt(double(dex) - targetDex) / 4;
  return 0.02 + crit / 100 + (lead < 0 ? 0 : double(lead) / (lead + 120));
}

int GameMath::pveThornDmg(int damage, int thorn) {
  int a = Table::game_setting.pveThornDmg_a, b = Table::game_setting.pveThornDmg_b;
  return std::max(1, toInt(double(damage) * thorn / (double(a) * thorn + b)));
}

// The division drops the fraction: dex 10 gives -30 / 4 = -7.
int GameMath::addAtkSpdByDex(int dex) { return -clampedInt(dex * 3.0) / 4; }
double GameMath::addMovSpdByDex(int dex) { return roundHalfUp(dex / 2.0) / 100; }
int GameMath::apByLevel(int level) {
  return toInt(Table::game_setting.startAp + (level - 1.0) * Table::game_setting.addApByLevel);
}

int GameMath::tiMaxByLevel(int level) {
  return toInt(std::min(Table::game_setting.tiFirst + (level - 1.0) * Table::game_setting.tiLevelAdd,
                        Table::game_setting.tiTotalMax));
}

// Feel 100 adds 0.05, and from 200 on the bonus stays at 0.1.
double GameMath::feelAdd(int feel) { return std::clamp(0.1 * feel / 200, 0.0, 0.1); }

int GameMath::getFeedExpByMonsterVo(const MonsterVo& mon) {
  return clampedInt(mon.sell_exp() + std::trunc(mon.exp * feedExpScale()));
}

int GameMath::getMonMaxLevel(int potentialLevel) {
  return clampedInt(double(potentialLevel) * Table::potential_info.potentialLevelMaxAdd);
}

int GameMath::getStageNumByLevel(int level) {
  auto& positions = Table::team_info.battleTeam;
  auto open = [&](int at) { return !positions[at].none() && level >= positions[at]["level"].whole(); };
  // Two positions are always open; each of the next two counts if the table has it and the level
  // suffices.
  return 2 + open(2) + open(3);
}

int GameMath::zl_atk(int atk, int interval) {
  // An interval of 1600 is neutral. 800 gives speed 2 and the factor 1.7, while 3200 gives speed
  // 0.5 and the factor 0.6.
  double speed = 1600.0 / std::max(1, interval);
  return toInt(atk * 10.0 * (speed > 1 ? 1 + (speed - 1) * 0.7 : 1 - (1 - speed) * 0.8));
}

int GameMath::zl_monVo(const MonsterVo& mon) {
  auto add = [&](std::string_view name) { return mon.allAdd(name); };
  // zl_atk gets its neutral interval here, as attack speed is counted through atkSpd. The first
  // term is a double so that the whole sum is.
  return clampedInt(double(zl_hp(mon.hp())) + zl_def(mon.def()) + zl_dex(mon.dex()) + zl_atk(mon.atk()) +
                    zl_atkSpd(add("atkSpd")) + zl_crit(add("crit")) + zl_selfCure(add("selfCure")) +
                    zl_atkVim(add("atkVim")) + zl_atkStun(add("atkStun")) + zl_defStun(add("defStun")) +
                    zl_atkPoi(add("atkPoi"), add("atkPoiDmg")) + zl_skillCooldown(add("skillCooldown")) +
                    zl_sunFire(add("sunFire")) + zl_moonHeal(add("moonHeal")) + zl_deadBoom(add("deadBoom")) +
                    zl_thorns(add("thorns")));
}
