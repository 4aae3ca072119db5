// Wearing, using, selling and exchanging what is in the bag.
#include "game/model/equip_vo.h"
#include "game/rules/trade.h"
#include "game/tables/trade_rows.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
constexpr int MOST_ITEMS = 100000;

Value wear(Keeper& keeper, MonsterVo& mon, int part, int64_t itemId) {
  if (int64_t before = std::exchange(wornAt(mon, part), itemId))
    dynamic_cast<EquipVo&>(keeper.item(before)).isUsed = false;
  sumBonuses(mon);
  return Value::object({{"monAdd", mon.abilityAdd.row()}});
}

Value itemEquipUsed(Keeper& keeper, const Request& request) {
  auto& mon = adultOf(keeper, request.id("monsterId"));
  auto piece = dynamic_cast<EquipVo*>(&keeper.item(request.id("itemId")));
  require(piece, "这不是装备。");
  require(!piece->isUsed, "装备正在使用中。");
  piece->isUsed = true;
  return wear(keeper, mon, piece->part(), piece->id);
}

Value itemEquipUnfix(Keeper& keeper, const Request& request) {
  auto& mon = keeper.monster(request.id("monsterId"));
  int part = request.number("part", 1, MonsterVo::EQUIP_SLOTS);
  require(mon.hasEquip(part), "这里没有装备。");
  return wear(keeper, mon, part, 0);
}

Value itemUse(Keeper& keeper, const Request& request) {
  auto& item = keeper.item(request.id("itemId"));
  int num = request.number("num", 1, MOST_ITEMS);
  auto& para = item.para();
  auto action = para["action"].text();
  require(item.useable() && keeper->passDay() >= item.delayDay(), "现在还不能使用。");
  takeItem(keeper, item, num);
  if (action == "vipCard") {
    double from = std::max(keeper->vipTime, double(ServerClock::ms()));
    keeper->vipTime = from + para["day"].num() * num * ServerClock::DAY * 1000;
    return Value::object({{"param", Value::object({{"vipTime", int64_t(keeper->vipTime)}})}});
  }
  if (action == "getAvatar") {
    keeper.sheet("avatars").set(para["avatarType"].text(), true);
    return {};
  }
  if (action == "getSkin") {
    auto& skins = keeper->history->unlockSkins;
    require(num == 1 && !std::ranges::count(skins, para["skinType"].whole()), "已经有这件时装了。");
    skins.push_back(para["skinType"].whole());
    return {};
  }
  require(!para["reward"].none(), "这件道具不能直接使用。");
  return Value::object({{"reward", grant(keeper, para["reward"], num)}});
}

Value itemSell(Keeper& keeper, const Request& request) {
  auto& item = keeper.item(request.id("itemId"));
  int num = request.number("num", 1, MOST_ITEMS);
  require(item.sellable(), "这件道具不能出售。");
  takeItem(keeper, item, num);
  int64_t money = int64_t(item.sellMoney()) * num;
  gainMoney(keeper, money);
  return Value::object({{"money", money}});
}

Value itemExchange(Keeper& keeper, const Request& request) {
  auto& offer = request.row("exchangeId", Table::exchange_info);
  int num = request.number("exchangeNum", 1, 1000);
  keeper.perform(Exchange{request.text("exchangeId"), num});
  return Value::object({{"reward", grant(keeper, offer.reward, num)}});
}

const Service itemService("itemService", {{"itemEquipUsed", itemEquipUsed},
                                          {"itemEquipUnfix", itemEquipUnfix},
                                          {"itemUse", itemUse},
                                          {"itemSell", itemSell},
                                          {"itemExchange", itemExchange}});
}  // namespace
