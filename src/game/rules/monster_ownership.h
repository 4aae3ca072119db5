#pragma once
// Rules for the keeper's monsters: hatching, moving, leaving, and positions in teams.
#include "game/rules/rule.h"

class ItemVo;
class MonsterVo;
class RoomVo;
class StackVo;
class TeamVo;

struct Hatch {  // puts an egg into an empty slot
  const StackVo& slot;
  const ItemVo& egg;
  const char* refusal() const;
  Cost price() const;
};

// Empties the monster's slot. The next monster in the slot starts without fine breeding.
void vacate(const MonsterVo& mon);
// Moves the monster into another room, or from its slot into a room.
struct MoveIn {
  MonsterVo& mon;
  const RoomVo& room;
  const char* refusal() const;
  void apply() const;
};
struct RemoveMonster {  // removes a monster that is sold, fed or handed in; its equipment stays in the bag
  const Ref<MonsterVo>& mon;
  const char* refusal() const;
  void apply() const;
};

struct JoinTeam {  // replaces the monster at `position`, which counts from 0
  TeamVo& team;
  int position;
  const MonsterVo& mon;
  const char* positionRefusal() const;  // reason why the monster can't be chosen for this position, or null
  const char* refusal() const;          // also checks the stars of the whole team and the keeper's level
  void apply() const;
};
