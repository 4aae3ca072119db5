// Wearing, using, selling and exchanging what is in the bag.
#include "game/rules/belongings.h"
#include "game/rules/trade.h"
#include "game/tables/trade_rows.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
constexpr int MOST_ITEMS = 100000;

// Shared by putting on and taking off. The bonuses are worked out after the change, so the reply
// shows the monster's new state.
Value wear(Keeper& keeper, const Wear& change) {
  keeper.perform(change);
  return Value::object({{"monAdd", newBonuses(change.mon)}});
}

Value itemEquipUsed(Keeper& keeper, const Request& request) {
  auto& mon = adultOf(keeper, request.id("monsterId"));
  // The cast gives null for an item of another kind, which the next line turns into a refusal.
  auto piece = std::dynamic_pointer_cast<EquipVo>(keeper.item(request.id("itemId")));
  require(piece != nullptr, "这不是装备。");
  // The slot comes from the piece itself, so the request can't put it on another part. When
  // something is taken off, there is no piece, and the request has to name the slot.
  return wear(keeper, {mon, piece->part(), piece});
}

Value itemEquipUnfix(Keeper& keeper, const Request& request) {
  return wear(keeper, {keeper.monster(request.id("monsterId")), request.number("part", 1, MonsterVo::EQUIP_SLOTS)});
}

Value itemUse(Keeper& keeper, const Request& request) {
  auto item = keeper.item(request.id("itemId"));
  int num = request.number("num", 1, MOST_ITEMS);
  auto& para = item->para();
  // Copied before the item is used up. `item` shares ownership, so `para` stays readable even if
  // the bag lets go of the item.
  auto action = para["action"].text();
  UseItem use{*item, num};
  keeper.perform(use);
  if (action == "vipCard") {
    // Extends from the later of now and the present end, in milliseconds. With 10 days left, two
    // cards of 30 days give 70 days from now; after an expired period, they give 60.
    double from = std::max(keeper->vipTime, double(ServerClock::ms()));
    keeper->vipTime = from + para["day"].num() * num * ServerClock::DAY * 1000;
    return Value::object({{"param", Value::object({{"vipTime", int64_t(keeper->vipTime)}})}});
  }
  if (action == "getAvatar") {
    // Only the key matters later: unlockedAvatars() lists the names stored here, so a second use
    // of the same kind changes nothing.
    keeper.serverData("avatars").set(para["avatarType"].text(), true);
    return {};
  }
  // Costumes leave here because their effect is already done, and the next check would refuse one
  // that has no reward.
  if (use.costume()) return {};
  require(!para["reward"].none(), "这件道具不能直接使用。");
  return Value::object({{"reward", grant(keeper, para["reward"], num)}});
}

Value itemSell(Keeper& keeper, const Request& request) {
  auto item = keeper.item(request.id("itemId"));
  SellItem sale{*item, request.number("num", 1, MOST_ITEMS)};
  keeper.perform(sale);
  gainMoney(keeper, sale.gain());
  return Value::object({{"money", sale.gain()}});
}

Value itemExchange(Keeper& keeper, const Request& request) {
  auto& offer = request.row("exchangeId", Table::exchange_info);
  int num = request.number("exchangeNum", 1, 1000);
  int64_t chosen = request.id("itemId");
  // An `itemId` of 0 means that the keeper didn't pick a particular item. Otherwise the item is
  // looked up among the keeper's belongings first.
  keeper.perform(Exchange{request.text("exchangeId"), num, chosen ? keeper.item(chosen)->id : 0});
  return Value::object({{"reward", grant(keeper, offer.reward, num)}});
}

const Service itemService("itemService", {{"itemEquipUsed", itemEquipUsed},
                                          {"itemEquipUnfix", itemEquipUnfix},
                                          {"itemUse", itemUse},
                                          {"itemSell", itemSell},
                                          {"itemExchange", itemExchange}});
}  // namespace
