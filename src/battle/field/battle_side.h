#pragma once
// The units of one side during the battle: waiting, on the field, or dead.
#include "game/model/battle/battle_team_vo.h"

class BattleGround;
class BattleMon;
using Mons = std::vector<BattleMon*>;  // the field owns all units, also dead ones, until it is destroyed

struct BattleSide {
  Ref<BattleTeamVo> vo;
  // `mons` contains the waiting units, `stageMons` the units on the field, `deadMons` the dead units.
  Mons mons = {}, stageMons = {}, deadMons = {};
  int numOnStage = 0;  // units on the field that count towards the side's limit
  bool waitingWave = false;

  void buildMonster(BattleGround& ground);  // creates a waiting unit for each record
  void monJoin(BattleMon* unit);
  void monDead(BattleMon* unit);
  int getAliveNum() const;  // living units, waiting or on the field; objects don't count
  bool waveIsOver() const;  // true if all units of the wave are dead and another wave follows
};
