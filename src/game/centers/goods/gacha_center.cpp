/*
 * Draws eggs from the machines and handles the timed egg sets. A draw is charged and its eggs are
 * stored only when the reply arrives, using the request's parameters kept in a Draw. Timed sets
 * take two steps: timeEggGacha() adds a set to the history, and timeEggBuy() later opens one of
 * those sets by its id and spends an item on it.
 */
#include "game/centers/goods/gacha_center.h"

#include <algorithm>

#include "framework/maths/random.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/egg_vo.h"
#include "game/model/gacha_vo.h"
#include "game/model/history_vo.h"
#include "game/net/net_gacha.h"
#include "game/rules/trade.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/texts/paster.h"

namespace {
int timeEggItem() { return Table::game_setting.timeEggItem; }

// The count is passed separately from the row, because one row may be shown as several eggs.
Ref<EggVo> eggOf(const Value& row, int count) {
  auto egg = make<EggVo>(row["typeId"].whole(), count);
  egg->id = row["id"].big();
  return egg;
}
}  // namespace

Ref<GachaCenter> GachaCenter::getIns() { return getInstanceOrCreate<GachaCenter>(); }

void GachaCenter::gacha(const std::string& id, int num, int tickets, const Callback<const Eggs&>& done,
                        const Value& traceInfo, bool sliceEggs, const Refused& refused) {
  // The parameters travel with the handler, since the price is worked out from them again after
  // the reply.
  NetGacha::getIns()->gacha(id, num, tickets, on<&GachaCenter::drawn>(this, Draw{id, num, tickets, sliceEggs}, done),
                            traceInfo, refused);
}

void GachaCenter::drawn(const Draw& draw, const Callback<const Eggs&>& done, const Value& rows, int getMoney,
                        const Value& getItem) {
  constexpr int MOST_EGGS = 1000;
  auto bag = BagCenter::getIns();
  auto price = DrawEggs{*make<GachaVo>(draw.machine), draw.num, draw.tickets}.price();
  // exchange() moves the tickets out and leaves the price with an empty item list. The next line
  // therefore charges only the currencies; otherwise the tickets would be taken twice.
  bag->subLocalCost({.items = std::exchange(price.items, {})}, true);  // charges the tickets first
  bag->subLocalCost(price, true);
  MasterCenter::getIns()->addMoney(getMoney, true);
  Eggs eggs;
  for (auto& row : rows.list()) {
    // Counts are kept between 1 and 1000, so a row with 0 still gives one egg and a huge number
    // can't flood the list. For a row of 3, `sliceEggs` makes three eggs of 1 to show; without it
    // there is one egg of 3.
    int count = std::clamp(row["num"].whole(), 1, MOST_EGGS), each = draw.sliceEggs ? 1 : count;
    for (int made = 0; made < count; made += each) eggs.push_back(eggOf(row, each));
    // The bag gets the full count once, however the eggs are split for showing.
    bag->addItem(eggOf(row, count));
  }
  if (!getItem.none()) {
    auto extra = BagCenter::getItemByItemData(getItem);
    // The number of draws replaces the count in the row: ten draws give ten pieces.
    extra->num = draw.num;
    bag->addItem(extra);
  }
  done(Random::randomArr(eggs));
}

void GachaCenter::timeEggGacha(const Callback<const Value&>& done, const Refused& refused) {
  NetGacha::getIns()->timeEggGacha(on<&GachaCenter::setDrawn>(this, done), refused);
}

void GachaCenter::setDrawn(const Callback<const Value&>& done, const Value& reply) {
  // Each set added here lowers getTimeEggLeftGacha() by one.
  Master->history->timeEggItems.push_back(reply["timeGacha"]);
  done(reply["timeGacha"]);
}

void GachaCenter::timeEggBuy(int64_t id, const Callback<>& done, const Refused& refused) {
  NetGacha::getIns()->timeEggBuy(id, on<&GachaCenter::setOpened>(this, id, done), refused);
}

void GachaCenter::setOpened(int64_t id, const Callback<>& done, const Value& reply) {
  // One item is spent for each opened set, after the server has accepted it.
  BagCenter::getIns()->subNumByType(timeEggItem(), 1, true, "使用了");
  auto granted = RewardCenter::getIns()->getRewardByData(reply["reward"]);
  auto chosen = firstWith(Master->history->timeEggItems, id, [](auto& one) { return one["id"].big(); });
  chosen.set("selected", true);
  // The set's result is a text with several monster types, which is split into one entry for each.
  auto types = Paster::split(chosen["result"].text());
  RewardList eggs;
  for (auto& type : types)
    if (Table::monster_info.has(type)) eggs.push_back(make<EggVo>(type.whole(), 1));
  // Monsters that this client's tables don't contain can't be shown as eggs. In that case, the granted reward is shown
  // instead.
  bool allKnown = !types.empty() && eggs.size() == types.size();
  // If two of three types are known, the sizes differ and the granted reward is shown. An empty
  // result also leads to the granted reward.
  showRewards(allKnown ? eggs : granted->getRewardShowArray(), false);
  done();
}

int GachaCenter::getTimeEggItemNum() const { return BagCenter::getIns()->getNum(timeEggItem()); }

// With a limit of 10 and 3 sets in the history, 7 draws are left. Opened sets stay in the history
// and still count.
int GachaCenter::getTimeEggLeftGacha() const {
  return Table::game_setting.timeEggNum - int(Master->history->timeEggItems.size());
}

Value GachaCenter::getSelectedTimeEggItem() const { return openedEggSet(); }
