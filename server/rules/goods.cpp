#include "server/rules/goods.h"

#include <algorithm>

#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/bag_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/equip_vo.h"
#include "game/model/reward_result_vo.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
constexpr auto ITEMS_LACK = "必要道具不足！";

void raiseBy(int& amount, int64_t more) {
  require(amount + more <= INT32_MAX, "已经多得装不下了。");
  amount += int(more);
}

}  // namespace

void takeItem(Keeper& keeper, ItemVo& entry, int num) {
  require(entry.num >= num, ITEMS_LACK);
  require(!entry.worn(), "装备正在使用中。");
  entry.num -= num;
  if (entry.num == 0) keeper.remove(entry);
}

void takeItems(Keeper& keeper, int type, int num) { keeper.pay({.items = {{type, num}}}); }

void gainMoney(Keeper& keeper, int64_t money) {
  raiseBy(keeper->money, money);
  int& earned = keeper->history->numAddMoney;
  earned = int(std::min<int64_t>(earned + money, INT32_MAX));
}

Value giveItem(Keeper& keeper, const Ref<ItemVo>& item) {
  if (item->itemType() == ItemType::TYPE_EQUIP) {
    auto& known = keeper->history->equipLib;
    if (auto type = std::to_string(item->type); !std::ranges::count(known, type)) known.push_back(type);
    return rowOf(keeper.add(item));
  }
  auto& items = keeper->bag->items;
  auto held = std::ranges::find_if(items, [&](auto& one) { return one->type == item->type; });
  if (held == items.end()) return rowOf(keeper.add(item));
  item->id = (*held)->id;
  raiseBy(keeper.item(item->id).num, item->num);
  return rowOf(*item);
}

Value giveItem(Keeper& keeper, int type, int num) {
  bool egg = ItemVo::getItemType(type) == ItemType::TYPE_EGG;
  return giveItem(keeper, egg ? make<EggVo>(type, num) : make<ItemVo>(type, num));
}

Value roll(const Value& definition, int times) {
  auto reward = make<RewardVo>();
  reward->setByObjectAuto(definition);
  RewardList drawn;
  for (int i = 0; i < times; ++i) std::ranges::copy(reward->buildRewards(), std::back_inserter(drawn));
  Value::List items, monsters;
  for (auto& one : mergeItems(drawn, true))
    if (auto mon = std::dynamic_pointer_cast<MonsterVo>(one))
      monsters.push_back(rowOf(*mon));
    else
      items.push_back(rowOf(static_cast<ItemVo&>(*one)));
  auto all = [&](int amount) { return int(std::min<int64_t>(int64_t(amount) * times, INT32_MAX)); };
  return Value::object({{"money", all(reward->money)},
                        {"ke", all(reward->ke)},
                        {"ti", all(reward->ti)},
                        {"exp", all(reward->exp)},
                        {"items", items},
                        {"monsters", monsters}});
}

Value give(Keeper& keeper, const Value& rolled) {
  auto reward = RewardCenter::getRewardResultVoByData(rolled);
  gainMoney(keeper, reward->money);
  raiseBy(keeper->ke, reward->ke);
  raiseBy(keeper->exp, reward->exp);
  keeper->ti = int(std::min<int64_t>(int64_t(keeper->ti) + reward->ti, MasterVo::MOST_TI));
  auto items = listOf(reward->getItems(), [&](auto& item) { return giveItem(keeper, item); });
  auto monsters = listOf(reward->getMonsters(), [&](auto& mon) { return rowOf(giveAdult(keeper, mon->type)); });
  return Value::object({{"money", reward->money},
                        {"ke", reward->ke},
                        {"ti", reward->ti},
                        {"exp", reward->exp},
                        {"items", items},
                        {"monsters", monsters}});
}

void countForWeek(Keeper& keeper, const std::string& goal, int more) { keeper.thisWeek("week").add(goal, more); }

bool isSpecialKeeper() { return MasterCenter::getIns()->getVipDay() > 0; }
