#include "game/model/reward_result_vo.h"

#include "game/model/item_vo.h"
#include "game/model/monster_vo.h"

Ref<RewardResultVo> RewardResultVo::ofRow(const Value& row) {
  auto result = make<RewardResultVo>();
  result->exp = row["exp"].whole();
  result->ke = row["ke"].whole();
  result->money = row["money"].whole();
  result->ti = row["ti"].whole();
  result->items = row["items"].list();
  result->monsters = row["monsters"].list();
  return result;
}

Value RewardResultVo::row() const {
  return Value::object(
      {{"money", money}, {"ke", ke}, {"ti", ti}, {"exp", exp}, {"items", items}, {"monsters", monsters}});
}

std::vector<Ref<MonsterVo>> RewardResultVo::getMonsters() const {
  std::vector<Ref<MonsterVo>> all;
  for (auto& row : monsters) all.push_back(MonsterVo::ofRow(row));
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
