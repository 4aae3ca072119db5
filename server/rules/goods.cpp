/*
 * Moves goods into and out of a keeper's possession. A reward passes through two stages: roll()
 * settles its random contents without touching a keeper, and give() books them and returns rows
 * with ids. Because they are separate, a result can be kept between the two.
 */
#include "server/rules/goods.h"

#include <algorithm>

#include "game/model/bag_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/reward_result_vo.h"
#include "runtime/core/lists.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
// Adds in 64 bits and refuses before changing anything: 2,147,483,600 + 100 exceeds INT32_MAX.
void raiseBy(int& amount, int64_t more) {
  require(amount + more <= INT32_MAX, "已经多得装不下了。");
  amount += int(more);
}
}  // namespace

void takeItems(Keeper& keeper, int type, int num) { keeper.pay({.items = {{type, num}}}); }

void gainMoney(Keeper& keeper, int64_t money) {
  raiseBy(keeper->money, money);
  // This running total stops at INT32_MAX, whereas the balance above refuses.
  int& earned = keeper->history->numAddMoney;
  earned = int(std::min<int64_t>(earned + money, INT32_MAX));
}

Value giveItem(Keeper& keeper, const Ref<ItemVo>& item) {
  auto held = keeper->bag->entriesFor({item->type, 1});
  if (held.empty() || item->itemType() == ItemType::TYPE_EQUIP) return rowOf(keeper.add(item));
  // The entry grows, but the returned row keeps the gain: with 5 held and 3 given, the entry has 3
  // more, 8, and the row says 3.
  item->id = held[0]->id;
  raiseBy(held[0]->num, item->num);
  return rowOf(*item);
}

Value giveItem(Keeper& keeper, int type, int num) {
  bool egg = ItemVo::getItemType(type) == ItemType::TYPE_EGG;
  return giveItem(keeper, egg ? make<EggVo>(type, num) : make<ItemVo>(type, num));
}

// Draws the random part anew each time, but multiplies the fixed amounts: 100 money with `times` =
// 3 gives 300.
Value roll(const Value& definition, int times) {
  auto reward = make<RewardVo>(definition);
  RewardList drawn;
  for (int i = 0; i < times; ++i) std::ranges::copy(reward->buildRewards(), std::back_inserter(drawn));
  RewardResultVo result;
  // Equal items from several draws are merged before they are sorted into monsters and items.
  for (auto& one : mergeItems(drawn, true))
    (std::dynamic_pointer_cast<MonsterVo>(one) ? result.monsters : result.items)
        .push_back(rowOf(dynamic_cast<ServerRecord&>(*one)));
  auto all = [&](int amount) { return int(std::min<int64_t>(int64_t(amount) * times, INT32_MAX)); };
  result.money = all(reward->money), result.ke = all(reward->ke);
  result.ti = all(reward->ti), result.exp = all(reward->exp);
  return rowOf(result);
}

Value give(Keeper& keeper, const Value& rolled) {
  auto reward = ofRow<RewardResultVo>(rolled);
  gainMoney(keeper, reward->money);
  raiseBy(keeper->ke, reward->ke);
  raiseBy(keeper->exp, reward->exp);
  // Above MOST_TI the rest is lost; money, `ke` and `exp` would refuse instead.
  keeper->ti = int(std::min<int64_t>(int64_t(keeper->ti) + reward->ti, MasterVo::MOST_TI));
  // Replaces the rolled rows with those of the keeper's real entries, which have ids.
  reward->items = each(reward->getItems(), [&](auto& item) { return giveItem(keeper, item); });
  reward->monsters = each(reward->getMonsters(), [&](auto& mon) { return rowOf(giveAdult(keeper, mon->type)); });
  return rowOf(*reward);
}

void forgetOldEggSets(Keeper& keeper) {
  // Each set stores the end of its event. The end in the table may already be that of next year's event, if a new build
  // or an update was installed.
  std::erase_if(keeper->history->timeEggItems,
                [](auto& set) { return set["end"].big(Table::activity_info.timeeggEndTime) < ServerClock::seconds(); });
}

// Uses the record of the current week.
void countForWeek(Keeper& keeper, const std::string& goal, int more) { keeper.thisWeek("week").add(goal, more); }
