/*
 * Trades through the centers as a player would, and compares money, items and history with the
 * numbers that each trade must leave. The callbacks from done() and refused() add words to a text
 * that outcome() returns and empties, so each call of outcome() also separates one step from the
 * next. PlayShopBridge::manner sets how the shop answers a payment, and Tour::wait() lets the
 * payment's timers run.
 */
#include "game/bridge/play_shop_bridge.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/gacha_center.h"
#include "game/centers/goods/pay_center.h"
#include "game/centers/goods/shop_center.h"
#include "game/centers/session/master_center.h"
#include "game/model/bag_vo.h"
#include "game/model/egg_vo.h"
#include "game/model/history_vo.h"
#include "game/net/net_pay.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "support/session.h"
#include "ui/popups/trel_waiting_panel.h"

namespace {
constexpr int ONE_DAY = 86400;

// Keeps a copy of what a callback receives, because the test looks at it after the callback has
// returned. A later call replaces the value.
template <class T>
struct Catch : Object {
  T caught;
  void take(const T& given) { caught = given; }
};

struct Trade : Session {
  // The manner is static and outlives the test, so the destructor sets it back for the tests that
  // follow.
  Trade() { PlayShopBridge::manner = PlayShopBridge::AGREES; }
  ~Trade() override { PlayShopBridge::manner = PlayShopBridge::ASKS; }

  // Returns an empty text if the payment is still open after `ms`. It then goes on, and a later
  // wait and outcome() can catch its end.
  std::string buy(int good, PlayShopBridge::Manner manner, int ms) {
    PlayShopBridge::manner = manner;
    PayCenter::getIns()->buyGood(good, done(), refused());
    Tour::wait(ms);
    return outcome();
  }
  static Value unclaimed() {
    auto list = make<Catch<Value>>();
    NetPay::getIns()->getPayRewardList(std::to_string(Master->id), on<&Catch<Value>::take>(list.get()));
    waitForReplies();
    return list->caught;
  }
};
}  // namespace

TEST_F(Trade, DrawsUseTicketsFirstAndReturnOnlyTheirEggs) {
  auto eggsHeld = [] {
    int count = 0;
    for (auto& egg : Master->bag->getEggArr()) count += egg->num;
    return count;
  };
  for (bool sliced : {true, false}) {
    auto drawn = make<Catch<GachaCenter::Eggs>>();
    int money = Master->money, tickets = BagCenter::getIns()->getNum(20008), before = eggsHeld(), shown = 0;
    // One ticket pays for one of the ten draws, money for the other nine. If sliced, the eggs come
    // as ten entries, otherwise as fewer entries whose numbers add up to ten.
    GachaCenter::getIns()->gacha("bar_city1", 10, 1, on<&Catch<GachaCenter::Eggs>::take>(drawn.get()), {}, sliced);
    waitForReplies();
    EXPECT_EQ(Master->money, money - 9 * Table::gacha_machine["bar_city1"].money);
    EXPECT_EQ(BagCenter::getIns()->getNum(20008), tickets - 1);
    EXPECT_EQ(eggsHeld(), before + 10);
    for (auto& egg : drawn->caught) shown += egg->num;
    EXPECT_EQ(shown, 10);
    EXPECT_EQ(drawn->caught.size() == 10, sliced);
  }
}

TEST_F(Trade, ShopListsAreCachedForOneDayAndKeeper) {
  auto asksServer = [&] {
    ShopCenter::getIns()->refreshShopInfo(done());
    // With a valid cache, done() runs within the call. An empty outcome therefore means that a
    // request is under way. Its late "done" is dropped below, or the next call would count it.
    bool asks = outcome().empty();
    waitForReplies();
    outcome();
    return asks;
  };
  EXPECT_TRUE(asksServer());
  auto goods = ShopCenter::getIns()->getItemsByTeamAndCostType();
  EXPECT_GT(goods.front()["ke"].whole(), 0);
  auto id = goods.back()["id"];
  ShopCenter::getIns()->buyShopItem(id.whole(), ShopCenter::MONEY_SHOP, 2);
  waitForReplies();
  EXPECT_FALSE(asksServer());
  EXPECT_EQ(Master->history->shopNum[id.text()], 2);

  logIn("rich");
  EXPECT_TRUE(asksServer());
  EXPECT_EQ(Master->history->shopNum[id.text()], 2);
  clock(30 * ONE_DAY);  // the same day of the next month
  EXPECT_TRUE(asksServer());
  EXPECT_EQ(Master->history->shopNum[id.text()], 0);
}

TEST_F(Trade, ExchangesAreLimitedByNumberAndFullPrice) {
  auto shop = ShopCenter::getIns();
  shop->exchangeItem("21", 3);  // limit: three a day
  shop->exchangeItem("4", 2);   // limit: five in all; each costs 30 stones and 10 ingots
  waitForReplies();
  EXPECT_EQ(shop->getExchangeMaxNum("21"), 0);
  // The limit leaves 5 - 2 = 3, but the remaining stones and ingots pay for one. A day later the
  // limit still leaves three, while the daily one of "21" starts again.
  EXPECT_EQ(shop->getExchangeMaxNum("4"), 1);
  clock(ONE_DAY);
  EXPECT_EQ(shop->getExchangeLeftNum("4"), 3);
  shop->exchangeItem("21", 1);
  waitForReplies();
  EXPECT_EQ(shop->getExchangeLeftNum("21"), 2);

  // Nine pieces are fewer than either part of the price, so the missing material alone brings the
  // number from 1 to 0.
  BagCenter::getIns()->getByType(30008)->num = 9;
  EXPECT_EQ(shop->getExchangeMaxNum("4"), 0);
  BagCenter::getIns()->getByType(20017)->num = 100'000;
  EXPECT_EQ(shop->getExchangeMaxNum("5"), 1000)
      << "the number is limited, because larger requests end the game with an error";
}

TEST_F(Trade, DeliversEachOrderOnceHoweverTheShopBehaves) {
  int ke = Master->ke, each = Table::pay_info["101"].reward["ke"].whole();
  EXPECT_EQ(buy(101, PlayShopBridge::REFUSES, 100), "refused");
  EXPECT_EQ(buy(101, PlayShopBridge::AGREES, 1000), "done");
  EXPECT_EQ(buy(101, PlayShopBridge::SLOW, 4000), "");
  Tour::wait(3000);
  EXPECT_EQ(outcome(), "done");
  EXPECT_EQ(Master->ke, ke + 2 * each);
  EXPECT_TRUE(unclaimed().list().empty());

  // After two minutes without an answer, a dialog asks whether to keep waiting. Yes starts another
  // two minutes without any callback; no ends the wait with refused().
  EXPECT_EQ(buy(101, PlayShopBridge::LOST, 121000), "");
  Tour::tap("TRELYesNoPanel/lbtn_yes");
  Tour::wait(121000);
  EXPECT_TRUE(TRELWaitingPanel::getIns()->showing());
  Tour::tap("TRELYesNoPanel/lbtn_no");
  EXPECT_EQ(outcome(), "refused");
  EXPECT_FALSE(TRELWaitingPanel::getIns()->showing());
  auto order = unclaimed()[0]["tradeNo"].text();
  // Both claims start before a reply arrives. One order gives one reward, so the second claim is
  // refused.
  for (int twice = 0; twice < 2; ++twice) PayCenter::getIns()->claimOrder(101, order, done(), refused());
  waitForReplies();
  EXPECT_EQ(outcome(), "done refused");

  EXPECT_EQ(buy(101, PlayShopBridge::ASKS, 121000), "");
  // After two minutes, the question whether to keep waiting is next in the dialog. But now the player agrees to pay,
  // and the payment succeeds, so this question must no longer appear.
  Tour::tap("TRELYesNoPanel/lbtn_yes");
  Tour::wait(1000);
  EXPECT_EQ(outcome(), "done");
  Tour::gone("TRELYesNoPanel");
  for (int login = 0; login < 2; ++login, logIn("rich")) {
    // Four deliveries count: the agreed, the slow, the claimed and the confirmed one. The first
    // pass checks the numbers in memory, the second those loaded by the login.
    EXPECT_EQ(Master->ke, ke + 4 * each);
    EXPECT_EQ(PayCenter::getIns()->getGoodBuyNum("101"), 4);
    EXPECT_EQ(Master->history->payPoint, 24);
  }
}

TEST_F(Trade, StopsWaitingSilentlyForTheDravikShop) {
  auto usual = std::exchange(QelCenter::channel, QelCenter::CHANNEL_DRAVIK);
  PayCenter::getIns()->firstPayRewardCheck = true;
  EXPECT_EQ(buy(101, PlayShopBridge::LOST, 19000), "");
  EXPECT_TRUE(TRELWaitingPanel::getIns()->showing());
  Tour::wait(2000);
  EXPECT_EQ(outcome(), "");
  EXPECT_FALSE(TRELWaitingPanel::getIns()->showing());
  EXPECT_FALSE(PayCenter::getIns()->firstPayRewardCheck) << "the shop may have taken the payment";
  QelCenter::channel = usual;
}

TEST_F(Trade, AClaimGivesUpAfterTenAttempts) {
  server().failNext("pay-server/pay/confirmPay", LocalServer::REFUSED);
  PayCenter::getIns()->firstPayRewardCheck = true;
  // The first attempt comes after about 800 ms and the others 1500 ms apart. The ninth is at 12800
  // ms, so at 13500 ms the claim is still open. The tenth, at 14300 ms, falls into the next wait.
  EXPECT_EQ(buy(101, PlayShopBridge::AGREES, 800 + 8 * 1500 + 700), "");
  Tour::wait(1500);
  EXPECT_EQ(outcome(), "refused");
  EXPECT_FALSE(PayCenter::getIns()->firstPayRewardCheck) << "the payment may still succeed later";
}

TEST_F(Trade, OrdersInterruptedByALogoutStayUnclaimed) {
  EXPECT_EQ(buy(101, PlayShopBridge::AGREES, 500), "");
  logIn("rich");
  // Gives timers of the interrupted payment time to fire. The order must still be unclaimed
  // afterwards.
  Tour::wait(2000);
  EXPECT_EQ(unclaimed().list().size(), 1u);
}

TEST_F(Trade, EnforcesLimitsAndActivatesMonthCardsImmediately) {
  auto pay = PayCenter::getIns();
  EXPECT_EQ(buy(201, PlayShopBridge::AGREES, 1000), "done");
  EXPECT_FALSE(pay->checkBuyAble("201"));
  EXPECT_EQ(buy(201, PlayShopBridge::AGREES, 100), "refused") << "if the server refuses the order, no payment starts";

  int cards = BagCenter::getIns()->getNum(10013);
  EXPECT_EQ(buy(301, PlayShopBridge::AGREES, 1000), "done");
  EXPECT_EQ(MasterCenter::getIns()->getVipDay(), 30);
  EXPECT_EQ(BagCenter::getIns()->getNum(10013), cards);
}
