#pragma once
// The report of a finished battle, as the server gets it, and the tally that the field keeps for it.
#include <map>

#include "game/model/battle/battle_position.h"

class BossVo;

struct BattleRecords {
  std::map<int, int> killMons;  // grown enemies that fell, by species
  double bossPoint = 0;
};

class BattleData : public Object {
 public:
  Ref<BattlePosition> battlePosition;  // none for bosses and the arena
  bool win = false;
  std::map<int, int> killMonster;
  int leftTime = 0;  // ms
  int bossDamage = 0, aliveNum = 0, apLeft = 0;
  std::vector<int64_t> battleMonIds;  // the keeper's own monsters

  // Kills and boss points. With the boss of a hunt the battle counts as won, and its limit holds.
  void takeRecords(const BattleRecords& records, const BossVo* boss = nullptr);
  Value getObj() const;  // for a request
};
