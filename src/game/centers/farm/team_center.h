#pragma once
// The keeper's teams, for stages, bosses and the arena. Positions count from 0; an empty name means the current battle
// team.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class BattleTeamVo;
class MonsterVo;
class TeamPositionVo;
class TeamVo;

class TeamCenter : public KeeperCenter {
 public:
  static Ref<TeamCenter> getIns();
  static Ref<TeamVo> getTeamVoByData(const Value& row);
  Ref<TeamVo> getTeamByTeamName(const std::string& name) const;  // one that isn't there is made, as an arena team
  Ref<TeamVo> getTeamByTeamType(const std::string& teamType = "battleTeam") const;  // the first; null: none
  std::vector<Ref<TeamPositionVo>> getTeamPositionArr(const std::string& name) const;
  std::vector<Ref<MonsterVo>> getFightStackMonsters(const std::string& teamName = "") const;  // by position
  std::vector<int64_t> getAllTeamMonsterId() const;                                           // 0 for empty positions
  bool checkMonsterInTeam(int64_t monId) const;
  int getTeamAllStar(const std::string& teamName) const;
  int getTeamZdl(const std::string& teamName) const;                          // its power
  int fightMonsterNum() const;                                                // how many stand on the field at once
  Ref<BattleTeamVo> getBattleTeamVo(const std::string& teamName = "") const;  // as the keeper's side of a battle

  struct Breach {                                // of a team's rules; false when there is none
    std::vector<Ref<MonsterVo>> wrongType = {};  // members that it may not hold
    int starsOver = 0;
    explicit operator bool() const { return !wrongType.empty() || starsOver > 0; }
  };
  bool checkTeamHasEmpty(const std::string& teamName = "") const;
  Breach checkTeamLegal(const std::string& teamName, bool show = false) const;
  bool checkTeamVail(const std::string& teamName = "", bool show = false);  // it can fight
  int checkTeamVailType = 0;  // why the last one couldn't: 1 a member is on an expedition, 0 it has none

  void monOn(const std::string& teamName, int position, int64_t mid, const Callback<>& done = {},
             const Refused& refused = {});
  void monOff(const std::string& teamName = "", int position = 1, const Callback<>& done = {},
              const Refused& refused = {});

  static int teamPos2battleTeamPos(int teamPos);  // TeamVo::fieldPosition

 private:
  void placed(const Ref<TeamVo>& team, int position, int64_t mid, const Callback<>& done);
};
