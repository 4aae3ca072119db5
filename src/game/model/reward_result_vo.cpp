/*
 * Turns the raw rows of a granted reward into records and lists them for display: currencies
 * first, then monsters, then items, with eggs kept as separate entries.
 */
#include "game/model/reward_result_vo.h"

#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"
#include "runtime/core/lists.h"

std::vector<Ref<MonsterVo>> RewardResultVo::getMonsters() const { return each(monsters, ofRow<MonsterVo>); }

std::vector<Ref<ItemVo>> RewardResultVo::getItems() const { return each(items, ItemVo::ofRow); }

RewardList RewardResultVo::getRewardShowArray() const {
  auto all = currencyLines(ke, ti, money, exp);
  for (auto& mon : getMonsters()) all.push_back(mon);
  for (auto& item : getItems()) all.push_back(item);
  return mergeItems(all, false);
}
