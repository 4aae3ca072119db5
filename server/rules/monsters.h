#pragma once
// How monsters come, grow and go.
#include <array>

#include "game/tables/monster_row.h"
#include "server/keeper.h"

// One of the four values that grow, and where each record keeps it.
struct Trait {
  const char* name;
  Thousandths MonsterState::*growth, MonsterState::*potential;
  double MonsterRow::*least, MonsterRow::*most;
  int StackVo::*fineBreeding;

  static const std::array<Trait, 4> ALL;
  static const Trait& named(const std::string& name);  // "atk"; refuses another
  bool canGrow(const MonsterVo& mon) const { return mon.*growth < Thousandths(mon.table().*most); }
  void grow(MonsterVo& mon, double shareOfRange) const;
};

MonsterVo& hatchIn(Keeper& keeper, StackVo& stack, int type);
MonsterVo& giveAdult(Keeper& keeper, int type);  // into the first room with space, or the first of all
void enterInLibrary(const MonsterVo& adult);
int speciesKnown();

int gainExp(MonsterVo& mon, int64_t exp);  // as much as its potential allows, which is returned
void sumBonuses(MonsterVo& mon);           // of equipment, costume and bond
int64_t& wornAt(MonsterVo& mon, int part);

MonsterVo& adultOf(Keeper& keeper, int64_t id);
void leaveStack(Keeper& keeper, const MonsterVo& mon);
void moveInto(RoomVo& room, MonsterVo& mon);      // refuses a full room
void sendAway(Keeper& keeper, MonsterVo& adult);  // refuses one that is locked, bonded, in a team or away
