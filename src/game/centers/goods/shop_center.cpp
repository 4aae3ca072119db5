/*
 * Keeps one day's goods of both shops and sends purchases and exchanges to the server. The lists
 * are stamped with a day number, and a purchase on a later day reloads them first and goes ahead
 * only if the chosen entry is unchanged. Replies update the reward, the balance and the counts in
 * the keeper's history, from which the remaining exchanges are calculated.
 */
#include "game/centers/goods/shop_center.h"

#include <algorithm>

#include "game/bridge/analytics.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/bag_vo.h"
#include "game/model/condition_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/history_vo.h"
#include "game/model/qel_calendar.h"
#include "game/net/net_exchange.h"
#include "game/net/net_shop.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
// `teams` is either one name or a list of names, and "all" matches every team.
bool inTeam(const Value& teams, const std::string& team) {
  if (teams.kind() != Value::LIST) return team == "all" || teams.text() == team;
  return std::ranges::any_of(teams.list(), [&](auto& one) { return one.text() == "all" || one.text() == team; });
}
}  // namespace

Ref<ShopCenter> ShopCenter::getIns() { return getInstanceOrCreate<ShopCenter>(); }

void ShopCenter::refreshShopInfo(const Callback<>& done, const Refused& refused) {
  int today = QelCalendar::getDayNumber();
  if (today == lastUpdateDay_) return done();
  // The day is taken at the request. If it is sent on day 100 and answered on day 101, the lists
  // are stamped 100, and the next refresh loads them again.
  NetShop::getIns()->getShopInfo(on<&ShopCenter::listsCame>(this, today, done), refused);
}

void ShopCenter::listsCame(int day, const Callback<>& done, const Value& moneyList, const Value& keList,
                           const Value& bought) {
  moneyShopInfo = moneyList.list();
  keShopInfo = keList.list();
  // Must run before the server's counts are copied, because it clears the map. Goods that the
  // reply doesn't mention keep a count of 0.
  fixShopNum();
  if (auto counts = bought.map())
    for (auto& [id, count] : counts->rows()) Master->history->shopNum[id] = count.whole();
  // Set before `done`, because buyAsSeen() may run there and call buyShopItem(), which would
  // otherwise start another refresh.
  lastUpdateDay_ = day;
  done();
}

void ShopCenter::fixShopNum() {
  auto& counts = Master->history->shopNum;
  counts.clear();
  for (auto list : {&moneyShopInfo, &keShopInfo})
    for (auto& entry : *list) counts[entry["id"].text()] = 0;
}

Value ShopCenter::getByShopId(int id, int shopType) const {
  return firstWith(shopType == MONEY_SHOP ? moneyShopInfo : keShopInfo, id,
                   [](auto& entry) { return entry["id"].whole(); });
}

Value::List ShopCenter::getItemsByTeamAndCostType(const std::string& team, const std::string& costType) const {
  // "money" starts with an empty list and "ke" skips the next line, so any other text gives both
  // lists.
  auto entries = costType == "money" ? Value::List() : keShopInfo;
  if (costType != "ke") entries.insert(entries.end(), moneyShopInfo.begin(), moneyShopInfo.end());
  return only(entries, [&](auto& entry) {
    auto row = Table::shop_info.find(entry["id"]);
    // Entries without a row in shop_info are left out, and so are those whose condition isn't met.
    return row && row->team == team && ConditionVo(entry["condition"]).check();
  });
}

void ShopCenter::buyShopItem(int id, int shopType, int count, const Callback<>& done, const Refused& refused) {
  // With -1, no list has been loaded and there is nothing to compare, so the purchase is sent
  // directly. Otherwise the entry is copied before the refresh, since listsCame() replaces the
  // lists.
  if (lastUpdateDay_ != -1 && lastUpdateDay_ != QelCalendar::getDayNumber())
    return refreshShopInfo(on<&ShopCenter::buyAsSeen>(this, getByShopId(id, shopType), shopType, count, done, refused),
                           refused);
  NetShop::getIns()->buyShopItem(id, shopType, count, on<&ShopCenter::bought>(this, id, count, done), refused);
  Analytics::activity("shopping");
}

// Buys only if the entry is unchanged: after midnight, the price may differ from the one that the player has seen.
void ShopCenter::buyAsSeen(const Value& seen, int shopType, int count, const Callback<>& done, const Refused& refused) {
  int id = seen["id"].whole();
  // Comparing the JSON covers every field, not just the price. An entry that is no longer sold is
  // looked up as null, so it differs too.
  if (getByShopId(id, shopType).json() == seen.json()) return buyShopItem(id, shopType, count, done, refused);
  Alert::showMsg(lang("商店换上了今天的价格。"));
  refused();
}

void ShopCenter::bought(int id, int count, const Callback<>& done, const Value& items, int costMoney, int costKe) {
  // The reply has only the items, so they are wrapped in the form of a reward. The cost is taken
  // from the reply and not from the loaded entry.
  RewardCenter::getIns()->getRewardByData(Value::object({{"items", items}}), RewardCenter::PANEL);
  MasterCenter::getIns()->addMoney(-costMoney, true);
  MasterCenter::getIns()->addKe(-costKe, true);
  Master->history->shopNum[std::to_string(id)] += count;
  Analytics::trace("coin_shop",
                   {{"product_name", Table::shop_info[id].name}, {"level", std::to_string(Master->level)}});
  done();
}

void ShopCenter::exchangeItem(const std::string& id, int count, const Exchanged& done, bool showReward,
                              const Refused& refused, int64_t piece) {
  // Cleared before the request and the Exchange are built, so both name the same piece.
  if (!choosesPiece) piece = 0;
  NetExchange::getIns()->exchangeItem(
      id, count, on<&ShopCenter::exchanged>(this, Exchange{id, count, piece}, showReward, done), refused, piece);
}

void ShopCenter::exchanged(const Exchange& exchange, bool showReward, const Exchanged& done, const Value& reward) {
  auto result = RewardCenter::getIns()->getRewardByData(reward);
  BagCenter::getIns()->book(exchange, false, true);
  if (showReward) showRewards(result->getRewardShowArray(), true);
  // Doesn't wait for the panel to close.
  done(result);
}

Ref<ItemVo> ShopCenter::pieceFor(const Ref<ItemVo>& chosen) const {
  // Without a choice, the order of the bag decides. If it holds a worn A, then B and C of the same
  // type, choosing C returns B. The bag is expected to hold an unworn item of the type.
  if (choosesPiece || !chosen) return chosen;
  auto& all = Master->bag->items;
  return *std::ranges::find_if(all, [&](auto& item) { return item->type == chosen->type && !item->worn(); });
}

std::vector<int> ShopCenter::getExchangeDatas(const std::string& team) const {
  std::vector<int> ids;
  for (auto row : Table::exchange_infoArr)
    if (inTeam(row->team, team) && ConditionVo(row->condition).check()) ids.push_back(row->id);
  return ids;
}

int ShopCenter::getExchangeLeftNum(const std::string& id) const {
  auto& limit = Table::exchange_info[id].exchangeCondition;
  if (limit.none()) return std::numeric_limits<int>::max();
  auto kind = limit["exchangeType"].text();
  bool known = kind == "GLOBAL" || kind == "EVERYDAY";
  // With a limit of 5 and 2 exchanges made, "GLOBAL" and "EVERYDAY" leave 3. For any other kind,
  // an exchange that is already in the history leaves 0.
  return known || !Master->history->exchangeNum.contains(id) ? limit["exchangeNum"].whole() - Exchange{id}.timesMade()
                                                             : 0;
}

int ShopCenter::getExchangeMaxNum(const std::string& id) const {
  int most = std::min(MOST_EXCHANGES, getExchangeLeftNum(id));
  auto limitBy = [&](int held, int each) {
    // Parts of the price that are 0 set no limit, which also avoids a division by zero. With 950
    // money at 300 each and 10 items at 4 each, the results are 3 and 2, so 2 exchanges are
    // possible.
    if (each > 0) most = std::min(most, held / each);
  };
  auto price = Exchange{id}.price();
  limitBy(Master->money, price.money);
  limitBy(Master->ke, price.ke);
  limitBy(Master->ti, price.ti);
  for (auto& item : price.items) limitBy(BagCenter::getIns()->getNum(item.typeId, true), item.num);
  return std::max(0, most);
}
