/*
 * Holds the rules for buying goods, making exchanges, drawing eggs and playing rounds. Limits are
 * checked against counters in the keeper's history, which countPurchase() and Exchange::apply()
 * advance, so these must run once per completed trade. Prices are only computed here, not
 * deducted.
 */
#include "game/rules/trade.h"

#include "framework/drivers/clock_driver.h"
#include "game/model/city_vo.h"
#include "game/model/condition_vo.h"
#include "game/model/gacha_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_calendar.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"

bool onOffer(const PayRow& good) {
  auto today = QelCalendar::getShowDate(ClockDriver::timestamp() * 1000);
  // A month or day of 0 matches every one, so month 0 with day 15 means the 15th of each month.
  // beforeDay is inclusive and -1 turns it off: with beforeDay 7, a passDay() of 8 still passes
  // and 9 doesn't.
  return (!good.month || good.month == today.month) && (!good.day || good.day == today.day) &&
         (good.beforeDay == -1 || Master->passDay() - 1 <= good.beforeDay);
}

bool belowLimits(const std::string& id, int more) {
  // The comparison is strict because it asks for room for one more purchase. With a limit of 3 and
  // 1 counted, `more` = 1 passes (2 < 3) and `more` = 2 doesn't. -1 means unlimited, while 0
  // blocks every purchase.
  auto below = [&](int most, auto& counts) { return most == -1 || more + under(counts, id) < most; };
  auto& good = Table::pay_info[id];
  return below(good.num, Master->history->payTypeCount) && below(good.dayNum, Master->history->payTypeDayCount);
}

void countPurchase(const std::string& id) {
  auto& history = *Master->history;
  ++history.payTypeCount[id];
  ++history.payTypeDayCount[id];
  history.payPoint += Table::pay_info[id].payPoint;
}

int Exchange::timesMade() const {
  auto record = under(Master->history->exchangeNum, id);
  bool daily = Table::exchange_info[id].exchangeCondition["exchangeType"].text() == "EVERYDAY";
  bool today = QelCalendar::getDayNumber(record["exchangeTime"].big()) == QelCalendar::getDayNumber();
  // A daily exchange last made on another day counts as 0. The stored number isn't reset at
  // midnight; the next apply() overwrites it, starting from this 0.
  return daily && !today ? 0 : record["exchangeNum"].whole();
}

const char* Exchange::refusal() const {
  auto& row = Table::exchange_info[id];
  if (!ConditionVo(row.condition).check()) return "现在还不能兑换。";
  auto& limit = row.exchangeCondition;
  // `num` is included, so the limit can be reached exactly: with 3 of 5 made, 2 more pass and 3
  // are refused.
  return limit.none() || timesMade() + num <= limit["exchangeNum"].whole() ? nullptr : "兑换次数用完了。";
}

Cost Exchange::price() const {
  auto cost = Cost::of(Table::exchange_info[id].need).times(num);
  // Uses `piece`, the bag entry that the player has chosen, before other entries of the same type. This has no effect
  // on items of other types.
  for (auto& item : cost.items) item.entry = piece;
  return cost;
}

void Exchange::apply() const {
  if (Table::exchange_info[id].exchangeCondition.none()) return;
  // The right side is evaluated before the assignment, so timesMade() still reads the old record,
  // including its old time.
  Master->history->exchangeNum[id] = Value::object(
      {{"exchangeId", id}, {"exchangeNum", timesMade() + num}, {"exchangeTime", ClockDriver::timestamp() * 1000}});
}

const char* DrawEggs::refusal() const {
  for (auto& [id, row] : Table::city_info)
    if (CityVo city(row.cid); !city.unlock() && (machine.id == city.marketMachine() || machine.id == city.barMachine()))
      return "这个地点还没有开启。";
  // A machine without a price in gold or gems can be used only if tickets pay for all draws.
  return num == tickets || machine.money() > 0 || machine.ke() > 0 ? nullptr : "必要道具不足！";
}
const char* PlayRound::refusal() const {
  auto& on = Table::setting;
  bool off = (game.typeId == 4 && !on.isOpenGame4) || (game.typeId == 5 && !on.isOpenGame5) ||
             (game.typeId == 6 && !on.isOpenGame6);
  // A typeId of 0 is refused. The switches in the settings affect types 4 to 6 only; other types
  // depend on their condition alone.
  return game.typeId && !off && make<ConditionVo>(game.condition)->check() ? nullptr : "这个游戏还没有开放。";
}

Cost DrawEggs::price() const {
  bool gold = machine.money() > 0;
  Cost cost{.money = gold ? machine.money() : 0, .ke = gold ? 0 : machine.ke()};
  // Only draws without a ticket cost gold or gems: 10 draws with 3 tickets at 100 gold cost 700
  // gold and the 3 tickets. The tickets are added after times(), which would otherwise multiply
  // them too.
  cost = cost.times(num - tickets);
  if (tickets > 0) cost.items = {{machine.item(), tickets}};
  return cost;
}

// The end time itself still counts as open.
bool eggSetsOpen() { return ClockDriver::timestamp() <= Table::activity_info.timeeggEndTime && openedEggSet().none(); }

Value openedEggSet() {
  return firstWith(Master->history->timeEggItems, true, [](auto& set) { return set["selected"].flag(); });
}
