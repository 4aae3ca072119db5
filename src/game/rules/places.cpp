#include "game/rules/places.h"

#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/tables/table.h"

static Offer offerOf(const Rows<PlacePriceRow>& prices, Currency currency, int bought, int least) {
  auto& row = prices.get(bought);
  bool gems = currency == Currency::KE;
  int price = gems ? row.ke : row.money;
  return {.bought = bought,
          .cost = gems ? Cost{.ke = price} : Cost{.money = price},
          .level = gems ? row.kelevel : row.level,
          .soldOut = price < least};
}

const char* Offer::refusal() const {
  if (soldOut) return "已经达到上限了。";
  if (!learnt) return "还没有学会建设牧场呢...";
  return Master->level < level ? "等级不足！" : nullptr;
}

Offer nextSlot(Currency currency) {
  auto& history = *Master->history;
  return offerOf(Table::stack_price, currency,
                 currency == Currency::KE ? history.numKeAddStack() : history.numAddStack(), 1);
}

Offer nextRoom(Currency currency) {
  auto& history = *Master->history;
  auto offer =
      offerOf(Table::room_price, currency, currency == Currency::KE ? history.numKeAddRoom() : history.numAddRoom(), 0);
  offer.learnt = currency == Currency::KE || history.openFarmBuild();
  return offer;
}

int mostSlots() { return 2 + 2 * int(Table::stack_price.size()); }
