#pragma once
// Takes payments and gives rewards in the same steps as the game. If the keeper can't pay, the request is refused.
#include "game/tables/rows.h"
#include "server/keeper.h"

void takeItems(Keeper& keeper, int type, int num);  // never takes worn equipment

void gainMoney(Keeper& keeper, int64_t money);
// Return the row for the reply: the id of the bag entry that now contains the items, and the number gained. Each piece
// of equipment has its own entry.
Value giveItem(Keeper& keeper, const Ref<ItemVo>& item);
Value giveItem(Keeper& keeper, int type, int num);

// Decides at random what a reward contains if it is given `times` times. `definition` comes from a table, or has the
// short form used in letters. The result has the form of a reply's reward, but without ids.
Value roll(const Value& definition, int times = 1);
Value give(Keeper& keeper, const Value& rolled);  // returns the reward for the reply, with ids
inline Value grant(Keeper& keeper, const Value& definition, int times = 1) {
  return give(keeper, roll(definition, times));
}

void forgetOldEggSets(Keeper& keeper);  // removes the timed eggs of earlier events

// Adds `more` to a goal of the weekly activity.
void countForWeek(Keeper& keeper, const std::string& goal, int more = 1);
