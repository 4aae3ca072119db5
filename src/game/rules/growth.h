#pragma once
// How monsters grow and are helped along.
#include "game/model/game_math.h"
#include "game/model/gifts.h"
#include "game/rules/rule.h"

int gainExp(MonsterVo& mon, int64_t exp);  // as much as its potential allows, which is returned

double potentialCap(const MonsterVo& mon, const Gift& gift);  // at its potential level

int breakthroughExp(const MonsterVo& food, int ofType);  // that feeding it gives a monster of that type

struct SwapGrowth {  // two of one species change their talents
  MonsterVo &first, &second;
  const char* refusal() const {
    return first.id != second.id && first.type == second.type ? nullptr : "只有两只同种魔物才能交换成长。";
  }
  Cost price() const { return {.money = GameMath::getSwitchMoney(first.star())}; }
  void apply() const;
};

struct Hasten {  // the next stage, with so many potions
  MonsterVo& mon;
  int num;
  const char* refusal() const { return mon.mode < MonsterVo::GROWN ? nullptr : "这只魔物已经长大了。"; }
  Cost price() const { return {.items = {{GameMath::speedItemId(), num}}}; }
  void apply() const { mon.timeStart -= int64_t(num) * GameMath::monSpeedItemTime(); }
};

struct FineBreeding {  // one more step of one talent, while the monster of the slot grows up
  static constexpr int MOST_STEPS = 2;
  StackVo& slot;
  const Gift& gift;
  const char* refusal() const;
  Cost price() const { return {.items = {{slot.getMon()->getJxhItemType(), 1}}}; }
  void apply() const { ++(slot.*gift.bred); }
};

struct TalentPotion {  // raises one talent, which is drawn by lot
  static constexpr int BEST_QUALITY = 4;
  static int item();
  const MonsterVo& mon;
  const char* refusal() const { return mon.quality < BEST_QUALITY ? nullptr : "只可对【S】品质以下的魔物使用。"; }
  Cost price() const { return {.items = {{item(), 1}}}; }
};

struct RaisePotential {           // by how much, the server draws
  static int stone(int element);  // that it takes
  const MonsterVo& mon;
  const Gift& gift;
  const char* refusal() const { return mon.*gift.potential < potentialCap(mon, gift) ? nullptr : "已经达到上限了。"; }
  Cost price() const { return {.items = {{stone(mon.element()), 1}}}; }
};

struct BreakThrough {  // lifts the caps of all four, once they are reached
  MonsterVo& mon;
  const char* refusal() const;
  Cost price() const;  // none at the last level
  void apply() const { ++mon.potentialLevel; }
};
