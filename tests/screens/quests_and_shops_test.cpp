// The screens of quests, the shops and the top-up shop.
#include "game/bridge/play_shop_bridge.h"
#include "game/centers/goods/bag_center.h"
#include "game/centers/goods/pay_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/model/history_vo.h"
#include "game/model/qel_event.h"
#include "game/model/task_vo.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "screens/quests/task_panel.h"
#include "screens/quests/task_view_panel.h"
#include "screens/shop/shop_list_panel.h"
#include "screens/shop/shop_panel.h"
#include "screens/topup/goods.h"
#include "screens/topup/pay_pack_panel.h"
#include "screens/topup/pay_panel.h"
#include "support/session.h"
#include "ui/controls/vu_button.h"
#include "ui/hints/guide_driver.h"

namespace {
// Puts the payment manner, mode and open flag back after each test, because static values outlive
// the fixture and would leak into the next test.
struct Counters : ScreenSession {
  Counters() : ScreenSession("evening") {}
  ~Counters() override {
    PlayShopBridge::manner = PlayShopBridge::ASKS;
    QelCenter::payMode = payMode_;
    QelCenter::payOpen = true;
  }
  // The wait lets the reveal finish, because a tap that comes too early doesn't turn or close the
  // panel. Callers must expect a reward, since the first step blocks until the panel is there.
  static void passReveal() {
    Tour::until("RewardShowPanel");
    Tour::wait(1500);
    Tour::tap("RewardShowPanel");
    Tour::gone("RewardShowPanel");
  }
  // The path has to name a VuButton. For another kind of node the cast gives null, and the call
  // would crash.
  static bool usable(const char* button) { return std::dynamic_pointer_cast<VuButton>(Tour::need(button))->enabled(); }
  // Taps the middle of the guide's target: a rectangle at x 100 with width 40 is tapped at x 120.
  // A failed assertion only leaves this helper, so the calling test still runs on.
  static void tapPointer() {
    Tour::wait(1200);
    auto target = GuideDriver::getIns()->targetRect();
    ASSERT_TRUE(target);
    Tour::tapAt({target->x + target->width / 2, target->y + target->height / 2});
  }

 private:
  // Initialized after the base constructor and before the test body, so the destructor restores
  // the value that the test found.
  std::string payMode_ = QelCenter::payMode;
};
}  // namespace

TEST_F(Counters, TheTutorialLeadsThroughTheListToTheReward) {
  auto center = TaskCenter::getIns();
  center->receiveTask("2001002");
  waitForReplies();
  center->finishStep(center->getTaskByType("2001002"));
  waitForReplies();
  center->completeLocalStep(center->getTaskByType("2001002"), 0);
  // Set before the panel opens, so that the pointer which tapPointer follows belongs to this stage
  // of the tutorial.
  Master->history->guide_main = GMain::finishTask2;
  TaskPanel::getIns()->popIn();
  tapPointer();
  tapPointer();
  passReveal();
  EXPECT_TRUE(GuideCenter::getIns()->checkCur(GMain::stackMon0));
  EXPECT_TRUE(Master->history->passTask.contains("2001002"));
  EXPECT_FALSE(Tour::find("TaskViewPanel"));
  EXPECT_FALSE(Tour::shows(*Tour::find("TaskSliderItem/mc_finish")));
}

TEST_F(Counters, CommissionsAreAcceptedInPlaceAndExpireAtMidnight) {
  TaskCenter::getIns()->autoCheckResetLoopTask();
  waitForReplies();
  Master->curCityId = 1;
  auto offer = make<TaskVo>();
  // Takes the first commission on the list of city 1, which is why the keeper is placed in that
  // city first.
  offer->typeId = std::to_string(Master->history->loopTask[1].front());
  TaskViewPanel::getIns()->view(offer);
  Tour::until("TaskViewPanel");
  EXPECT_EQ(Tour::text("TaskViewPanel/text_tip"), "尚未接受任务");
  Tour::tap("btn_get");
  waitForReplies();
  // The open panel has to refresh itself: the tip changes from "not accepted" to the description
  // of the first step, without a new call of view.
  EXPECT_EQ(Tour::text("TaskViewPanel/text_tip"), offer->getStepVo(0)->des());
  EXPECT_FALSE(Tour::shows(*Tour::find("btn_get")));

  // Moves the clock on by 24 hours, so the next check finds the commissions out of date and the
  // open panel closes without a tap.
  clock(86400);
  TaskCenter::getIns()->autoCheckResetLoopTask();
  Tour::gone("TaskViewPanel");
}

TEST_F(Counters, ShopSellsUpToItsLimitExceptAroundMidnight) {
  // Buys once and returns whether money was spent. If it fell from 1000 to 940, the label read
  // before the purchase must have been "×60".
  auto buy = [] {
    int before = Master->money;
    auto price = Tour::text("ShopSliderItem/text_money");
    Tour::tap("btn_buy");
    Tour::until("lbtn_yes");
    Tour::tap("lbtn_yes");
    Tour::wait(500);
    // Without a purchase there is no reveal, and passReveal would wait for it in vain.
    if (Master->money == before) return false;
    EXPECT_EQ("×" + std::to_string(before - Master->money), price)
        << "the price that is shown is the price that is paid";
    passReveal();
    return true;
  };
  // If the server refuses the list of goods, the shop closes. It must not look sold out.
  server().failNext("shopService/shopQuery", LocalServer::REFUSED);
  ShopListPanel::showWithTeam("slmzx", done());
  Tour::wait(500);
  EXPECT_EQ(outcome(), "done");

  ShopListPanel::showWithTeam("slmzx", done());
  Tour::until("ShopListPanel");
  auto left = [] { return std::stoi(Tour::text("text_buyNum")); };
  int most = left();
  while (left() > 1) ASSERT_TRUE(buy());
  // 40 seconds before the daily reset, buying is refused. The 45 seconds added below lead to 5
  // seconds after the reset.
  clock(TaskCenter::getIns()->loopTaskResetLeftTime() - 40);
  EXPECT_FALSE(buy());
  clock(45);
  // The second call runs only if the first bought nothing. So exactly one purchase is made when
  // this passes, and the renewed limit is down by one.
  EXPECT_TRUE(buy() || buy()) << "the first tap may only show the new price of the day";
  EXPECT_EQ(left(), most - 1);
  Tour::tap("ShopListPanel/btn_close");
  EXPECT_EQ(outcome(), "done");
}

TEST_F(Counters, ShopWithoutGoodsFromTheServerStillOffersExchanges) {
  server().failNext("shopService/shopQuery", LocalServer::REFUSED);
  ShopPanel::getIns()->popIn();
  Tour::wait(1000);
  // The refused list must not show the shop as empty, neither on the first tab nor after the
  // switch to shopMoney.
  EXPECT_FALSE(Tour::shows("ShopPanel/mc_empty"));
  Tour::tap("ShopPanel/btn_shopMoney");
  EXPECT_FALSE(Tour::shows("ShopPanel/mc_empty"));
  Tour::tap("ShopPanel/btn_exchange");
  Tour::until("ExchangePanel");
}

TEST_F(Counters, LostPaymentsAreOfferedAfterTheNextLogin) {
  for (bool refused : {false, true}) {  // whether the server refuses the list of unclaimed payments
    SCOPED_TRACE(refused);
    int ke = Master->ke;
    PlayShopBridge::manner = PlayShopBridge::LOST;
    PayPanel::open();
    Tour::until("PayPanel");
    Tour::tap("btn_buy");
    // Half a second more than two minutes. The question must be open by then, because the next
    // line taps it without waiting for it.
    Tour::wait(120500);
    Tour::tap("TRELYesNoPanel/lbtn_no");
    Tour::until("TRELYesPanel");
    Tour::tap("TRELYesPanel/lbtn_yes");
    Tour::gone("TRELYesPanel");
    Tour::tap("PayPanel/btn_close");
    Tour::gone("PayPanel");
    EXPECT_EQ(Master->ke, ke);

    logIn("evening");
    PayPanel::open();
    Tour::until("PayRewardListPanel");
    EXPECT_FALSE(Tour::shows(*Tour::find("PayRewardListPanel/btn_close")));
    // Set only now, when the list is already open, so the refusal can only hit a later query.
    if (refused) server().failNext("pay-server/pay/queryNoGetRewardPay", LocalServer::REFUSED);
    Tour::tap("btn_getReward");
    passReveal();
    // The payment is credited once in both rounds. A refused refresh must neither lose the reward
    // nor offer it again.
    EXPECT_EQ(Master->ke, ke + Table::pay_info["101"].reward["ke"].whole());
    EXPECT_FALSE(Tour::shows("btn_getReward"));
    Tour::tap("PayRewardListPanel/btn_close");
    Tour::gone("PayRewardListPanel");
    Tour::tap("PayPanel/btn_close");
    Tour::gone("PayPanel");
  }
}

TEST_F(Counters, ARefusedOrderDoesntHideOtherOrders) {
  PlayShopBridge::manner = PlayShopBridge::LOST;
  // Places four orders for the same goods and leaves all of them without delivery.
  for (int order = 0; order < 4; ++order) PayCenter::getIns()->buyGood(101, {}, {});
  waitForReplies();
  logIn("evening");
  PayPanel::open();
  Tour::until("PayRewardListPanel");
  // The suffix counts from zero, so #3 is the fourth order.
  EXPECT_TRUE(Tour::shows("PayRewardListItem#3"));
  // Refuses a single claim. The orders after it must still be claimed by the same tap.
  server().failNext("pay-server/pay/getPayReward", LocalServer::REFUSED);
  Tour::tap("btn_getReward");
  Tour::until("TRELYesPanel");
  Tour::tap("TRELYesPanel/lbtn_yes");
  EXPECT_FALSE(Tour::shows("PayRewardListItem#2")) << "only the fourth order is left";
}

TEST_F(Counters, TopUpShopKeepsItsTabsGoodsAtMidnight) {
  PayPanel::open();
  Tour::until("PayPanel");
  Tour::tap("PayPanel/switch_mode/btn_2");
  Tour::wait(100);
  ASSERT_TRUE(Tour::reachable("PaySliderListItem/btn_info"));
  // The day changes while the second tab is open. Rebuilding the list must keep that tab's goods.
  announce(QELEvent::DAY_CHANGE);
  Tour::wait(100);
  EXPECT_TRUE(Tour::reachable("PaySliderListItem/btn_info"));
}

TEST_F(Counters, SoldOutPacksMoveToTheEnd) {
  PlayShopBridge::manner = PlayShopBridge::AGREES;
  // Pack 201 has to be first at the start, or its move to the end would prove nothing.
  EXPECT_EQ(PayPanel::goodsOf(PayPanel::PACKS).front().text(), "201");
  PayPackPanel::getIns()->popByPayId("201");
  Tour::until("PayPackPanel");
  Tour::tap("btn_buy");
  passReveal();
  // Joins both labels to check them at once: the price reads "sold out", and 0 of 1 remain.
  EXPECT_EQ(Tour::text("text_price") + Tour::text("text_goodNum"), "售罄剩余:0/1");
  EXPECT_FALSE(usable("btn_buy"));
  EXPECT_EQ(PayPanel::goodsOf(PayPanel::PACKS).back().text(), "201");
}

TEST_F(Counters, EachEditionUsesItsOwnCurrencyAndPayment) {
  PayRow good;
  // Prices are in hundredths: 600 gives 6.00 and 409 gives 4.09. Won are shown without decimals
  // and cut, not rounded, so 199 becomes 1.
  good.rmb = 600, good.usd = 409, good.krw = 199;
  EXPECT_EQ(priceText(good), "6.00元");
  QelCenter::channel = QelCenter::CHANNEL_TELMARK;
  EXPECT_EQ(priceText(good), "1원");
  QelCenter::channel = QelCenter::CHANNEL_HALVERN;
  EXPECT_EQ(priceText(good), "$4.09");
  // With this mode, the same call opens PayMycard in place of the pack's own panel.
  QelCenter::payMode = "mycard";
  PayPackPanel::getIns()->popByPayId(PayPackPanel::VIP_CARD);
  Tour::until("PayMycard");
  EXPECT_FALSE(Tour::find("PayPackPanel"));
  // While payment is closed, view must leave the panel hidden.
  QelCenter::payOpen = false;
  PayPackPanel::getIns()->view(good);
  EXPECT_FALSE(PayPackPanel::getIns()->showing());
}
