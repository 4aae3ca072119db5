#pragma once
// How monsters grow and are helped along.
#include "game/rules/rule.h"

class ItemVo;
class MonsterVo;
class StackVo;
struct Gift;

double potentialCap(const MonsterVo& mon, const Gift& gift);  // at its potential level

int breakthroughExp(const MonsterVo& food, int ofType);  // that feeding it gives a monster of that type

struct SwapGrowth {  // two of one species change their talents
  MonsterVo &first, &second;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};

struct FineBreeding {  // one more step of one talent, while the monster of the slot grows up
  static constexpr int MOST_STEPS = 2;
  StackVo& slot;
  const Gift& gift;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};

struct TalentPotion {  // raises one talent, which is drawn by lot
  static constexpr int BEST_QUALITY = 4;
  const MonsterVo& mon;
  const char* refusal() const;
  Cost price() const;
};

struct RaisePotential {  // by how much, the server draws
  const MonsterVo& mon;
  const Gift& gift;
  const char* refusal() const;
  Cost price() const;
};

struct BreakThrough {  // lifts the caps of all four, once they are reached
  MonsterVo& mon;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};

struct SendGift {  // how the monster takes it follows from the thing
  const MonsterVo& mon;
  const ItemVo& gift;
  const char* refusal() const;
  Cost price() const;
};
