// Recurring events, on screens that stay open while time passes.
#include "game/centers/goods/shop_center.h"
#include "game/centers/quests/achi_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/model/history_vo.h"
#include "game/model/rank_vo.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "screens/events/event_list_panel.h"
#include "screens/quests/achi_panel.h"
#include "screens/quests/loop_task_panel.h"
#include "screens/quests/week_task_panel.h"
#include "screens/shared/keepers/rank_panel.h"
#include "screens/shop/exchange_panel.h"
#include "screens/topup/pay_point_panel.h"
#include "support/session.h"
#include "ui/controls/vu_button.h"

using Events = ScreenSession;
// The test clock is moved in seconds, so this is one day. Tour::wait counts in milliseconds, which
// is why its numbers look so different.
static constexpr int DAY = 86400;

TEST_F(Events, OpenScreenShowsTheNewWeeksGoals) {
  make<WeekTaskPanel>()->popIn();
  Tour::until("list_task/item_1");
  // Both texts are taken before the clock moves, because they are the old state that the last two
  // checks compare with.
  auto goals = Tour::text("list_task"), week = Table::game_config["weekActivityTask"].text();
  EXPECT_FALSE(std::dynamic_pointer_cast<VuButton>(Tour::need("btn_getReward"))->enabled());
  clock(7 * DAY);
  Tour::wait(2000);
  // The table is checked before the screen. If this passes and the next check fails, the new goals
  // have arrived but the open list still shows last week's.
  EXPECT_NE(Table::game_config["weekActivityTask"].text(), week);
  EXPECT_NE(Tour::text("list_task"), goals);
}

TEST_F(Events, DuplicateEventsDontStopTheNextFromOpening) {
  // The events live in a table that outlasts this test, so the exchange keeps the real list for
  // putting back below. Three of the four events appear twice, and payPoint stands last: it opens
  // only if none of the repeated entries ends the chain.
  auto events = std::exchange(Table::activity_info.events, Value::parse(R"([
      {"action":"dailyCheck","autoPop":true}, {"action":"dailyCheck","autoPop":true},
      {"action":"dailyGift","autoPop":true}, {"action":"dailyGift","autoPop":true},
      {"action":"Paypanel","autoPop":true}, {"action":"Paypanel","autoPop":true},
      {"action":"payPoint","autoPop":true}])"));
  ActiCenter::getIns()->autoPopActivity();
  Table::activity_info.events = events;
  for (auto panel : {"DailyCheckPanel", "ActiDailyGiftPanel", "PayPanel", "PayPointPanel"})
    EXPECT_TRUE(Tour::find(panel)) << panel;
}

TEST_F(Events, SwipingOverBannersOpensNoEvent) {
  EventListPanel::getIns()->popIn();
  auto banner = "event_dailyCheck";
  Tour::until(banner);
  // The first two swipes go across the list and the third goes along it or the other way round, so
  // neither direction may pass for a tap.
  for (Point by : {Point{0, -60}, {0, 60}, {150, 0}}) {
    Tour::drag(banner, by.x, by.y);
    Tour::wait(500);
    EXPECT_FALSE(Tour::shows("DailyCheckPanel")) << by.x << " " << by.y;
  }
  // A plain tap must still open the event. Without this, a banner that ignores all input would
  // pass the checks above.
  Tour::tap(banner);
  Tour::until("DailyCheckPanel");
}

TEST_F(Events, TappingBesideTheCheckInHouseClosesIt) {
  showDailyCheck({});
  Tour::until("DailyCheckPanel/item_1");
  Tour::tapAt({228, 460});  // on the house, between two windows: the panel stays open
  Tour::wait(500);
  EXPECT_TRUE(Tour::shows("DailyCheckPanel"));
  Tour::tapAt({60, 140});
  Tour::gone("DailyCheckPanel");
}

TEST_F(Events, CommissionsAreCountedAndRenewedAtMidnight) {
  Master->curCityId = 1;
  LoopTaskPanel::getIns()->popIn();
  Tour::until("list_list/item_1");
  // This is the count before a commission is taken. The same text has to come back after midnight.
  auto all = Tour::text("text_loopTaskNum");
  Tour::tap("list_list/item_1");
  Tour::until("TaskViewPanel/btn_get");
  Tour::tap("TaskViewPanel/btn_get");
  Tour::wait(500);
  EXPECT_NE(Tour::text("text_loopTaskNum"), all);
  // A step of a whole day crosses a midnight whatever the hour at the start, and the 20 seconds
  // add a margin.
  clock(DAY + 20);
  Tour::wait(1100);
  EXPECT_EQ(Tour::text("text_loopTaskNum"), all);
}

TEST_F(Events, DailyExchangeLimitsResetAtMidnight) {
  // The single exchange of the day is spent before the screen opens, so the row starts out at 0/1.
  ShopCenter::getIns()->exchangeItem("102", 1);
  waitForReplies();
  ExchangePanel::getIns()->popInExchange("gameRoom");
  Tour::until("ExchangePanel");
  // The spaces belong to the search: without them "0/10" or "10/1" would also count as used up.
  auto usedUp = [] { return Tour::text("ExchangeSliderListItem#2").find(" 0/1 ") != std::string::npos; };
  EXPECT_TRUE(usedUp());
  clock(DAY);
  // There is no wait after the clock moves, so the open row must already have its new text when
  // clock() returns.
  EXPECT_FALSE(usedUp());
}

TEST_F(Events, ExchangeDialogNamesTheItemInsteadOfTheGold) {
  // This is a reference into the shared table, so the added gold stays there until the last line
  // of the test sets it back to 0.
  auto& reward = Table::exchange_info["102"].reward;
  reward.set("money", 500);
  ExchangePanel::getIns()->popInExchange("gameRoom");
  Tour::until("ExchangePanel");
  Tour::tap("ExchangeSliderListItem#2/btn_exchange");
  Tour::until("UseItemPanel");
  EXPECT_EQ(Tour::text("UseItemPanel/text_name").find("金币"), std::string::npos);
  reward.set("money", 0);
}

TEST_F(Events, ClaimsAchievementsOnceDespiteDoubleTapsAndRefusals) {
  AchiPanel::getIns()->popIn();
  Tour::until("AchiSliderItem/btn_finish");
  size_t claimed = Master->achispass.size();
  // The refusal has to be arranged before the tap, since it applies to the next request on this
  // path.
  server().failNext("historyService/hisAchiComplete", LocalServer::REFUSED);
  Tour::tap("AchiSliderItem/btn_finish");
  Tour::wait(200);
  EXPECT_EQ(Master->achispass.size(), claimed);

  // The position is looked up once and used for both taps. After the first one the button may be
  // gone, or the same path may lead to another row.
  auto place = Tour::place("AchiSliderItem/btn_finish");
  Tour::tapAt(place);
  Tour::tapAt(place);
  Tour::wait(200);
  // These amounts include the claimed reward. Logging in again loads the server's record, so a
  // reward counted twice on one side would show up as a difference.
  int ke = Master->ke, money = Master->money;
  logIn("rich");
  EXPECT_EQ(Master->achispass.size(), claimed + 1);
  EXPECT_EQ(std::pair(Master->ke, Master->money), std::pair(ke, money));
}

TEST_F(Events, TiersAboveThePlayersPointsCannotBeClaimed) {
  // The element type is spelled out because the two panels have different types and share the base
  // PayTierPanel.
  for (auto panel : std::vector<Ref<PayTierPanel>>{make<PayPointPanel>(), make<PayPointTimePanel>("harvest")}) {
    panel->popIn();
    Tour::until("PayPointSliderItem/btn_getReward");
    EXPECT_FALSE(Tour::reachable("PayPointSliderItem/btn_getReward"));
    // The first screen has to be gone before the second opens, because the same button path is
    // used for both.
    panel->showOut();
    Tour::wait(400);
  }
}

TEST_F(Events, TierScreenClosesIfTheServerRefusesThePoints) {
  server().failNext("pay-server/timeRecharge/getChargeRewardList", LocalServer::REFUSED);
  make<PayPointTimePanel>("harvest")->popIn();
  Tour::wait(500);
  EXPECT_FALSE(Tour::shows("PayPointTimePanel"));
}

TEST_F(Events, RankingShowsTopThreeBadgesAndClosesIfRefused) {
  auto panel = RankPanel::getIns();
  // One refusal is arranged, so the first opening fails and the second gets its answer. setRank
  // isn't repeated: the chosen ranking has to survive the refusal.
  server().failNext("rankService/queryRank", LocalServer::REFUSED);
  panel->setRank(RankType::LEVEL, "等级");
  panel->popIn();
  Tour::wait(500);
  EXPECT_FALSE(panel->showing());

  panel->popIn();
  Tour::until("RankSliderListItem#4");
  // From the fourth row on, the place is written as a number. In the third row the number exists
  // but is hidden, as a badge takes its place.
  EXPECT_EQ(Tour::text("RankSliderListItem#4/text_rank"), "4");
  EXPECT_FALSE(Tour::find("RankSliderListItem#3/text_rank")->visible);
  EXPECT_EQ(Tour::text("ui_myRank/text_name"), Master->name);
}
