#pragma once
// The keeper's teams for stages, bosses and the arena. Positions count from 0. An empty name means the current battle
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
  Ref<TeamVo> getTeamByTeamName(const std::string& name) const;  // creates an arena team if there is no such team
  Ref<TeamVo> getTeamByTeamType(const std::string& teamType = "battleTeam") const;  // the first match, or null
  std::vector<Ref<TeamPositionVo>> getTeamPositionArr(const std::string& name) const;
  // Returns the monsters in the order of their positions.
  std::vector<Ref<MonsterVo>> getFightStackMonsters(const std::string& teamName = "") const;
  std::vector<int64_t> getAllTeamMonsterId() const;  // 0 for empty positions
  bool checkMonsterInTeam(int64_t monId) const;
  int getTeamAllStar(const std::string& teamName) const;
  int getTeamZdl(const std::string& teamName) const;                          // combat power of the team
  int fightMonsterNum() const;                                                // maximum number of monsters on the field
  Ref<BattleTeamVo> getBattleTeamVo(const std::string& teamName = "") const;  // the keeper's side of a battle

  struct Breach {  // how a team violates its rules; converts to false if the team is valid
    std::vector<Ref<MonsterVo>> wrongType = {};  // members whose species the team doesn't allow
    int starsOver = 0;
    explicit operator bool() const { return !wrongType.empty() || starsOver > 0; }
  };
  bool checkTeamHasEmpty(const std::string& teamName = "") const;
  Breach checkTeamLegal(const std::string& teamName, bool show = false) const;
  bool checkTeamVail(const std::string& teamName = "", bool show = false);  // returns true if the team can fight
  int checkTeamVailType = 0;  // reason of the last failure: 1: a member is on an expedition, 0: the team is empty

  void monOn(const std::string& teamName, int position, int64_t mid, const Callback<>& done = {},
             const Refused& refused = {});
  void monOff(const std::string& teamName = "", int position = 1, const Callback<>& done = {},
              const Refused& refused = {});

  static int teamPos2battleTeamPos(int teamPos);  // converts a team position into a position on the battle field

 private:
  void placed(const Ref<TeamVo>& team, int position, int64_t mid, const Callback<>& done);
};
