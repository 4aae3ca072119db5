#pragma once
// Who lives with the keeper: hatching, moving, leaving, and who stands where in a team.
#include "game/rules/rule.h"

class ItemVo;
class MonsterVo;
class RoomVo;
class StackVo;
class TeamVo;

struct Hatch {  // an egg in an empty slot
  const StackVo& slot;
  const ItemVo& egg;
  const char* refusal() const;
  Cost price() const;
};

void vacate(const MonsterVo& mon);  // its slot: the next one begins there without fine breeding
struct MoveIn {                     // into another room, or out of the hatchery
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
  const char* misfit() const;   // why it can't be chosen for that place
  const char* refusal() const;  // that, or what the whole team and the keeper lack
  void apply() const;
};
