#pragma once
// The report of a finished battle for the server, and the counts that the battle field collects for the report.
#include <map>

#include "game/model/battle/battle_position.h"

class BossVo;

struct BattleRecords {
  std::map<int, int> killMons;  // number of dead grown enemies by species
  double bossPoint = 0;
};

class BattleData : public Object {
 public:
  Ref<BattlePosition> battlePosition;  // null for boss and arena battles
  bool win = false;
  std::map<int, int> killMonster;
  int leftTime = 0;  // ms
  int bossDamage = 0, aliveNum = 0, apLeft = 0;
  std::vector<int64_t> battleMonIds;  // the keeper's monsters that took part

  // Copies the kills and the boss damage from `records`. If `boss` is set, the battle counts as won, and the damage is
  // capped at the boss's maxDamage.
  void takeRecords(const BattleRecords& records, const BossVo* boss = nullptr);
  Value getObj() const;  // the body of the request
};
