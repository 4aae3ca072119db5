/*
 * Works out what the keeper's next slot, room, station or expedition team costs, and rules on
 * rebuilding rooms. The number already bought or held selects the price row, so an offer has to be
 * computed anew after a purchase. Slots and rooms go through offerOf() with a separate count for
 * each currency; the other two go through singleOffer().
 */
#include "game/rules/places.h"

#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/room_vo.h"
#include "game/tables/home_rows.h"
#include "game/tables/place_price_row.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

// `bought` is the index of the next row: after 3 purchases, row 3 applies. A price below `least`
// marks the end of sales. Slots pass 1, so a price of 0 means sold out; rooms pass 0, so a price
// of 0 is still an offer and a negative one isn't.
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
  // The quest is a condition for gold only; rooms for gems are offered without it.
  offer.learnt = currency == Currency::KE || history.openFarmBuild();
  return offer;
}

static Offer singleOffer(const Value& prices, size_t held) {
  auto& row = prices[held];
  // A positive gold price wins, and gems are read only if there is none, so the cost never holds
  // both.
  int money = row["money"].whole();
  return {.bought = int(held),
          .cost = {.money = money, .ke = money > 0 ? 0 : row["ke"].whole()},
          .level = row["level"].whole(),
          .soldOut = row.none()};
}
Offer nextStation() { return singleOffer(Table::alchemyStack_price, Master->alchemyStacks.size()); }
Offer nextExpedition() { return singleOffer(Table::game_setting.exploreTeamLevel, Master->exploreTeams.size()); }

const char* Rebuild::refusal() const {
  if (!holds(plan.pres.list(), Value(room.type))) return "这个房间不能这样改造。";
  return useVoucher && !plan.canVoucher ? "这种房间不能用图纸改造。" : nullptr;
}
Cost Rebuild::price() const {
  auto cost = Cost::ofNeeds(useVoucher ? plan.voucherNeed : plan.need);
  // Gold and gems are charged only without a voucher; with one, the price is just the items in
  // voucherNeed.
  if (!useVoucher) cost.money = plan.needMoney, cost.ke = plan.needKe;
  return cost;
}
void Rebuild::apply() const { room.type = plan.type; }

// Each price row counts twice, once for gold and once for gems, on top of the two free slots: 10
// rows give 22.
int maxSlots() { return 2 + 2 * int(Table::stack_price.size()); }
