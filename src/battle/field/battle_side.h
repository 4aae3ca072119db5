#pragma once
// The units of one side while the battle runs: who waits, who fights and who has fallen.
#include "game/model/battle/battle_team_vo.h"

class BattleGround;
class BattleMon;
using Mons = std::vector<BattleMon*>;  // the field keeps every unit, fallen ones too, as long as it lives itself

struct BattleSide {
  Ref<BattleTeamVo> vo;
  Mons mons = {}, stageMons = {}, deadMons = {};  // `mons` wait
  int numOnStage = 0;                             // of those that take a place
  bool waitingWave = false;

  void buildMonster(BattleGround& ground);  // a waiting unit for each of its records
  void monJoin(BattleMon* unit);
  void monDead(BattleMon* unit);
  int getAliveNum() const;  // waiting or fighting, without objects
  bool waveIsOver() const;  // and another follows
};
