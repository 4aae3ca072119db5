#pragma once
// One side of a battle: its action points, its waves and the records of its units. Side 1 is the keeper's; every other
// number is an enemy. Who waits, fights and has fallen is kept by the field (BattleSide).
#include <map>

#include "game/model/battle/battle_mon_vo.h"

class BattleTeamVo : public Object, public IFields {
 public:
  static constexpr int PLAYER = 1, ENEMY = 2;

  void buildByObject(const Value& record, double scaleAbility = 1, double scaleHp = 1);
  Ref<BattleTeamVo> cloneEmptyTeam() const;
  // Where the first six positions of a side enter; empty for the others.
  static std::string enemyNormalPointByTeamPos(int teamPos, int team);

  int team = ENEMY;
  std::string name;
  int ap = 0, apMax = 0;
  int numMax = 0;  // places on the field
  int ai = 0, ai_search = 2;
  std::vector<Ref<BattleMonVo>> mons;
  int wave = 1;
  std::map<int, bool> waveUnlock{{0, true}, {1, true}};

  FIELDS(IFields, team, name, ap, numMax, ai, ai_search, wave)
};
