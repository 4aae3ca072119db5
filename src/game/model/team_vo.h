#pragma once
// A team: monster ids by position, 0 where nobody stands. TeamPositionVo is one position of it, for the editor.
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

  static int fieldPosition(int position);       // where it joins the battle field; 0 past the ninth
  int positionUnlockLevel(int position) const;  // from 0, like everything but the next two
  bool takes(int monType) const;                // by the team's rule
  int hasEmpty() const;                         // open positions without a monster
  void setMon(int64_t monId, int position);     // from 1
  void setEmpty(int position) { setMon(0, position); }

 protected:
  void wasRead() override;  // leaves out the positions that its kind of team doesn't have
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
