#pragma once
// Who lives with the keeper: moving, leaving, and who stands where in a team.
#include "game/rules/rule.h"

class MonsterVo;
class RoomVo;
class StackVo;
class TeamVo;

void vacate(StackVo& slot);  // the next monster begins without fine breeding
struct MoveIn {              // into another room, or out of the hatchery
  MonsterVo& mon;
  const RoomVo& room;
  const char* refusal() const;
  void apply() const;
};
struct Leave {  // sold, eaten or handed in; what it wears stays in the bag
  const Ref<MonsterVo>& mon;
  const char* refusal() const;
  void apply() const;
};

struct JoinTeam {  // in place of whoever stands at that position, from 0
  TeamVo& team;
  int position;
  const MonsterVo& mon;
  const char* refusal() const;
  void apply() const;
};
