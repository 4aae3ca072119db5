#pragma once
// TeamVo: a team, as monster ids by position; 0 marks an empty position. TeamPositionVo: one of its positions, for the
// team editor.
#include "game/model/server_record.h"

class MonsterVo;

struct TeamType {
  static constexpr const char *BATTLE_TEAM = "battleTeam", *PVE_TEAM = "pveBattleTeam";
};

class TeamVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, teamType, teamName, monsters)

  std::string teamName = "teamA";
  std::string teamType = TeamType::BATTLE_TEAM;
  std::vector<int64_t> monsters;

  // Converts a position in the team into a position on the battle field. Returns 0 for positions from 8 on.
  static int fieldPosition(int position);
  int positionUnlockLevel(int position) const;  // positions count from 0, except in setMon() and setEmpty()
  bool takes(int monType) const;                // true if the team's rule allows this species
  int hasEmpty() const;                         // number of unlocked positions without a monster
  void setMon(int64_t monId, int position);     // positions count from 1
  void setEmpty(int position) { setMon(0, position); }

 protected:
  void wasRead() override;  // removes positions that this type of team doesn't have
};

class TeamPositionVo : public Object {
 public:
  int position = 0;
  Ref<TeamVo> team;

  int unlockLevel() const { return team->positionUnlockLevel(position); }
  int64_t monsterId() const;
  bool hasMonster() const { return monsterId() > 0; }
  Ref<MonsterVo> monster() const;
};
