#pragma once
// One side of a battle: its action points, its waves and its units. Side 1 is the keeper's, all others are enemies. The
// field tracks in BattleSide which units are waiting, fighting or dead.
#include <map>

#include "game/model/battle/battle_mon_vo.h"

class BattleTeamVo : public Object, public IFields {
 public:
  static constexpr int PLAYER = 1, ENEMY = 2;

  void buildByObject(const Value& record, double scaleAbility = 1, double scaleHp = 1);
  Ref<BattleTeamVo> cloneEmptyTeam() const;
  // Name of the point where a unit in one of the first six positions enters; empty for other positions.
  static std::string enemyNormalPointByTeamPos(int teamPos, int team);

  int team = ENEMY;
  std::string name;
  int ap = 0, apMax = 0;
  int numMax = 0;  // maximum number of units on the field
  int ai = 0, ai_search = 2;
  std::vector<Ref<BattleMonVo>> mons;
  int wave = 1;
  std::map<int, bool> waveUnlock{{0, true}, {1, true}};

  FIELDS(IFields, team, name, ap, numMax, ai, ai_search, wave)
};
