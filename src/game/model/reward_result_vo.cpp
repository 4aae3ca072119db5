#include "game/model/reward_result_vo.h"

#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"

std::vector<Ref<MonsterVo>> RewardResultVo::getMonsters() const {
  std::vector<Ref<MonsterVo>> all;
  for (auto& row : monsters) all.push_back(ofRow<MonsterVo>(row));
  return all;
}

std::vector<Ref<ItemVo>> RewardResultVo::getItems() const {
  std::vector<Ref<ItemVo>> all;
  for (auto& row : items) all.push_back(ItemVo::ofRow(row));
  return all;
}

RewardList RewardResultVo::getRewardShowArray() const {
  auto all = currencyLines(ke, ti, money, exp);
  for (auto& mon : getMonsters()) all.push_back(mon);
  for (auto& item : getItems()) all.push_back(item);
  return mergeItems(all, false);
}
