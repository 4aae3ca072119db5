#pragma once
// What a keeper pays and gets, step for step as the game applies it. Who can't pay is refused.
#include "game/tables/rows.h"
#include "server/keeper.h"

void takeItems(Keeper& keeper, int type, int num);  // never what is worn

void gainMoney(Keeper& keeper, int64_t money);
// The row for a reply: the id of the entry that holds them now, and the number gained. Equipment comes piece by piece.
Value giveItem(Keeper& keeper, const Ref<ItemVo>& item);
Value giveItem(Keeper& keeper, int type, int num);

// A table's reward, or the short form of letters, drawn so many times: the reward of a reply, but without ids.
Value roll(const Value& definition, int times = 1);
Value give(Keeper& keeper, const Value& rolled);  // the reward of the reply
inline Value grant(Keeper& keeper, const Value& definition, int times = 1) {
  return give(keeper, roll(definition, times));
}

void forgetOldEggSets(Keeper& keeper);  // the timed eggs of an earlier event

void countForWeek(Keeper& keeper, const std::string& goal, int more = 1);  // toward the weekly activity
