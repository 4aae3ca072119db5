#pragma once
// Rules for the growth of monsters.
#include "game/model/game_math.h"
#include "game/model/growth_attributes.h"
#include "game/rules/rule.h"

// Adds experience, but at most as much as the monster's potential level allows. Returns the added amount.
int gainExp(MonsterVo& mon, int64_t exp);

double potentialCap(const MonsterVo& mon, const GrowthAttribute& attribute);  // limit at the monster's potential level

// Returns 1 if `food` counts as breakthrough experience for a monster of type `ofType`, otherwise 0.
int breakthroughExp(const MonsterVo& food, int ofType);

struct SwapGrowth {  // exchanges the growth values of two monsters of one species
  MonsterVo &first, &second;
  const char* refusal() const {
    return first.id != second.id && first.type == second.type ? nullptr : "只有两只同种魔物才能交换成长。";
  }
  Cost price() const { return {.money = GameMath::getSwitchMoney(first.star())}; }
  void apply() const;
};

struct SpeedUpGrowth {  // uses `num` potions to reach the next stage sooner
  MonsterVo& mon;
  int num;
  const char* refusal() const { return mon.mode < MonsterVo::GROWN ? nullptr : "这只魔物已经长大了。"; }
  Cost price() const { return {.items = {{GameMath::speedItemId(), num}}}; }
  void apply() const { mon.timeStart -= int64_t(num) * GameMath::monSpeedItemTime(); }
};

struct FineBreeding {  // raises one attribute by a step while the monster in the slot is growing
  static constexpr int MOST_STEPS = 2;
  StackVo& slot;
  const GrowthAttribute& attribute;
  const char* refusal() const;
  Cost price() const { return {.items = {{slot.getMon()->getJxhItemType(), 1}}}; }
  void apply() const { ++(slot.*attribute.bred); }
};

struct TalentPotion {  // raises one attribute, which the server chooses at random
  static constexpr int BEST_QUALITY = 4;
  static int item();
  const MonsterVo& mon;
  const char* refusal() const { return mon.quality < BEST_QUALITY ? nullptr : "只可对【S】品质以下的魔物使用。"; }
  Cost price() const { return {.items = {{item(), 1}}}; }
};

// Raises the potential of one attribute. The server decides at random by how much.
struct RaisePotential {
  static int stone(int element);  // type of the item that is used up for monsters of this element
  const MonsterVo& mon;
  const GrowthAttribute& attribute;
  const char* refusal() const {
    return mon.*attribute.potential < potentialCap(mon, attribute) ? nullptr : "已经达到上限了。";
  }
  Cost price() const { return {.items = {{stone(mon.element()), 1}}}; }
};

struct BreakThrough {  // raises the potential level, once all four attributes have reached their limits
  MonsterVo& mon;
  const char* refusal() const;
  Cost price() const;  // empty at the last level
  void apply() const { ++mon.potentialLevel; }
};
