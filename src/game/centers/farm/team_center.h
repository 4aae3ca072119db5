#pragma once
// The keeper's teams, for stages, bosses and the arena.
#include "runtime/value.h"

class TeamVo;

class TeamCenter : public Singleton {
 public:
  static Ref<TeamCenter> getIns();
  static Ref<TeamVo> getTeamVoByData(const Value& row);
  bool checkMonsterInTeam(int64_t monId) const;

  // Where a team's position, from 0, joins the battle field; 0 past the eighth.
  static int teamPos2battleTeamPos(int teamPos);
};
