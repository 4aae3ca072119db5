/*
 * Follows a wheel's id to its activity row and from there to its exchange row, and builds items
 * from the first reward group and the first need. The rows are looked up at each call, so a new id
 * takes effect at once.
 */
#include "screens/events/roll_vo.h"

#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "screens/shared/things/thing.h"
#include "ui/texts/paster.h"

const Value& RollVo::table() const { return Table::activity_info.rollGame[id]; }
const ExchangeRow& RollVo::itemExchangeVo() const { return Table::exchange_info.get(itemExchangeID()); }

std::vector<Ref<ItemVo>> RollVo::rewardItems() const {
  std::vector<Ref<ItemVo>> prizes;
  for (auto& prize : itemExchangeVo().reward["rewards"][0]["items"].list()) {
    // The name field holds type and count: "12,5" gives 5 of type 12.
    Value typeAndCount = Paster::split(prize["name"].text(), ",", 1);
    prizes.push_back(itemOfType(typeAndCount[0].whole(), typeAndCount[1].whole()));
  }
  return prizes;
}

Ref<ItemVo> RollVo::needItemVo() const {
  auto& need = itemExchangeVo().need["items"][0];
  return itemOfType(need["typeId"].whole(), need["num"].whole());
}
