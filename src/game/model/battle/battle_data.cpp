/*
 * Turns the counts from the battle field into the request for the server. takeRecords() copies and
 * limits them, then getObj() writes them out with the members that the caller has set.
 */
#include "game/model/battle/battle_data.h"

#include "game/model/boss_vo.h"

void BattleData::takeRecords(const BattleRecords& records, const BossVo* boss) {
  killMonster = records.killMons;
  // A boss that has no hit points left gives no damage points. INT32_MAX keeps the conversion to
  // int in range. With 5000 points and a maxDamage of 3000, 3000 are reported.
  double most = !boss ? INT32_MAX : boss->currentHp > 0 ? std::min<double>(boss->maxDamage(), INT32_MAX) : 0;
  bossDamage = int(std::min(records.bossPoint, most));
  // Without a boss, `win` keeps the value that the caller gave it.
  if (boss) win = true;
}

Value BattleData::getObj() const {
  auto kills = Value::object({});
  for (auto [type, count] : killMonster) kills.set(std::to_string(type), count);
  return Value::object({{"battlePosition", battlePosition ? Value::parse(Value(battlePosition).json()) : Value()},
                        {"win", win},
                        {"killMonster", kills},
                        {"leftTime", leftTime},
                        {"killNum", 0},
                        {"totalDamage", 0},
                        {"bossDamage", bossDamage},
                        {"deadNum", 0},
                        {"aliveNum", aliveNum},
                        {"apLeft", apLeft},
                        {"battleMonIds", listOf(battleMonIds)}});
}
