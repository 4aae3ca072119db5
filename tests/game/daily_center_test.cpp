/*
 * Checks what depends on the passing of days and seconds: daily gifts, check-ins, mails, farm
 * events and growth checks. Most tests let a centre send a request, wait for the replies of a
 * local server and then compare the keeper's records. Time is moved by hand, and the server can be
 * told to refuse its next call, so delays and errors can be repeated exactly.
 */
#include <cstdlib>
#include <ctime>

#include "framework/display/app_layer.h"
#include "framework/drivers/clock_driver.h"
#include "game/centers/farm/random_event_center.h"
#include "game/centers/quests/acti_center.h"
#include "game/centers/session/game_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/history_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/monster_vo.h"
#include "game/net/net_center.h"
#include "game/rules/daily.h"
#include "runtime/time/date.h"
#include "support/log_lines.h"
#include "support/session.h"
#include "ui/popups/trel_pop_panel.h"

namespace {
constexpr int DAY = 86400;
using Daily = Session;
}  // namespace

TEST_F(Daily, DailyGiftsGrowAndShrinkForMissedDays) {
  auto acti = ActiCenter::getIns();
  for (int level : {1, 2, 3, 4, 5}) {
    clock(DAY);
    EXPECT_FALSE(acti->dailyGiftChecked());
    EXPECT_EQ(acti->dailyGiftShowLevel(), level);
    // The gift is recorded when the reply arrives, so the checks below have to wait for it. The
    // level shown stays at that of the gift just taken until the next day.
    acti->dailyGiftCheck();
    waitForReplies();
    EXPECT_TRUE(acti->dailyGiftChecked());
    EXPECT_EQ(acti->dailyGiftShowLevel(), level);
  }
  // Three days after the last gift, two days have passed without one, and the level shown falls
  // from 5 to 3.
  clock(3 * DAY);
  acti->checkMissedDays();
  // The second call must not subtract the same missed days again.
  acti->checkMissedDays();
  EXPECT_EQ(acti->dailyGiftShowLevel(), 3);
  EXPECT_EQ(Master->activityHistory->dailyGiftCount, 0);
  acti->dailyGiftCheck();
  waitForReplies();
  EXPECT_EQ(Master->activityHistory->dailyGiftLevel, 4) << "the server has counted the same days";
}

TEST_F(Daily, DaylightSavingChangesDontCountAsMissedDays) {
  // Midnight at the beginning of the Sundays on which the clocks change in the time zone set below.
  constexpr int64_t SPRING = 1774738800, AUTUMN = 1792879200;
  const char* before = std::getenv("TZ");
  // The text is copied because setenv may invalidate the pointer returned by getenv. Afterwards
  // the pointer only tells whether the variable was set.
  std::string zone = before ? before : "";
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
  // The C library applies the changed variable to local times after this call.
  tzset();
  struct {
    int64_t taken, now;
    int daysSince;
  } rows[] = {{AUTUMN + 1800, AUTUMN + 25 * 3600 + 1800, 1},  // gift taken on Sunday at 0:30, now Monday at 0:30
              {AUTUMN + 1800, AUTUMN + 11 * 3600 + 1800, 0},  // gift taken on Sunday at 0:30, now Sunday at 10:30
              {SPRING - 1800, SPRING + 9 * 3600, 1}};         // gift taken on Saturday at 23:30, now Sunday at 10:00
  auto& gift = *Master->activityHistory;
  // The autumn Sunday lasts 25 hours, so 24 hours after 0:30 it is still Sunday, and dividing
  // seconds by 86400 would give a wrong number of days.
  for (auto& row : rows) {
    setNowMs(row.now * 1000);
    ClockDriver::getIns()->timestamp(row.now);
    gift.dailyGiftCheckTime = double(row.taken);
    EXPECT_EQ(dailyGift().daysSince(), row.daysSince) << row.now;
    EXPECT_EQ(countMissedDays(), 0) << row.now;
  }
  for (int64_t now : {SPRING + 23 * 3600 + 1800, AUTUMN + 24 * 3600 + 1800}) {  // Monday 0:30, Sunday 23:30
    setNowMs(now * 1000);
    ClockDriver::getIns()->timestamp(now);
    // Four times 24 hours across a clock change aren't four calendar days: in spring this leads
    // from Monday 0:30 back to Wednesday 23:30, in autumn from Sunday 23:30 back to Thursday 0:30.
    gift.dailyGiftCheckTime = double(now - 4 * DAY);
    EXPECT_GT(countMissedDays(), 0);
    // Counting also marks the days as counted, so the order of these two calls matters.
    EXPECT_EQ(countMissedDays(), 0) << "each missed day is counted only once";
    EXPECT_FALSE(dailyGift().taken()) << "today's gift is still available";
  }
  // The zone belongs to the whole process, so later tests would inherit it. The checks above use
  // EXPECT, which lets the test reach this line even after a failure.
  before ? setenv("TZ", zone.c_str(), 1) : unsetenv("TZ");
  tzset();
}

TEST_F(Daily, TheCheckInIsOpenOnceADayForSevenDays) {
  auto acti = ActiCenter::getIns();
  // Days without a check-in don't use up any of the seven. The clock also moves after the last
  // round, so the check below the loop happens on a later day, when the check-in would otherwise
  // be open again.
  for (int day = 0; day < 7; ++day, clock(2 * DAY)) {
    EXPECT_FALSE(acti->checkFinish("dailyCheck"));
    acti->dailyCheckCheck();
    waitForReplies();
    EXPECT_TRUE(acti->checkFinish("dailyCheck"));
  }
  EXPECT_TRUE(acti->checkFinish("dailyCheck"));
}

TEST_F(Daily, AMailKeepsItsGiftUntilItIsTakenOrExpires) {
  auto center = MailCenter::getIns();
  auto& mails = Master->mailBox->mails;
  auto removeAll = [&] {
    std::vector<int> ids;
    for (auto& mail : mails) ids.push_back(mail->id);
    center->removeMails(ids);
    waitForReplies();
  };
  center->autoGetMailList();
  waitForReplies();
  EXPECT_TRUE(center->hasNewMail());
  size_t gifts = size_t(std::ranges::count_if(mails, &MailVo::hasReward));
  // All ids are passed, but mails whose gift hasn't been taken stay in the box.
  removeAll();
  EXPECT_EQ(mails.size(), gifts);
  auto toasts = [] { return AppLayer::app()->LAYER_MOUSE->childCount(); };
  Tour::wait(5000);
  int before = toasts();
  // The refusal applies to one call: the first attempt leaves the gift in the mail, and the second
  // one takes it.
  server().failNext("mailService/mailGetReward", LocalServer::REFUSED);
  center->getMailReward(mails.front());
  waitForReplies();
  EXPECT_EQ(toasts(), before + 1) << "the player is told about the error, because a tap caused the request";
  center->getMailReward(mails.front());
  waitForReplies();
  removeAll();
  EXPECT_EQ(mails.size(), gifts - 1);

  // At least two mails must be left, or the empty box below would prove nothing about expiry.
  ASSERT_GT(mails.size(), 1u);
  clock(7 * DAY);
  GameCenter::getIns()->checkDayChange();
  EXPECT_TRUE(mails.empty()) << "expired mails are removed";
}

TEST_F(Daily, FarmEventsAppearOnceEvenAfterAClockCorrection) {
  auto events = RandomEventCenter::getIns();
  auto asks = [&] {
    events->autoCheckFarmEvent();
    // A request that is still under way shows that the centre has asked the server.
    return !NetCenter::getIns()->idle();
  };
  clock(3600);
  int64_t now = TimeCenter::timestamp();
  // The reply is handed over directly, with a server time five seconds in the past and no event.
  // It corrects the clock but must not count as a refresh, so the next check still asks.
  events->getFarmEventHandler(true, (now - 5) * 1000, "101", {});
  EXPECT_EQ(TimeCenter::timestamp(), now - 6);
  EXPECT_FALSE(events->hasFarmEvent() || events->atLeastRefreshOnce);

  EXPECT_TRUE(asks());
  waitForReplies();
  EXPECT_FALSE(asks());
  ASSERT_TRUE(events->hasFarmEvent());
  events->finishFarmEvent(done());
  waitForReplies();
  EXPECT_EQ(outcome(), "done");
  EXPECT_FALSE(events->hasFarmEvent());
}

TEST_F(Daily, RefusedEventRequestsRetryOutsideBattlesWithOneMessage) {
  struct Fight : TRELPopPanel, BlocksBackgroundRequests {};
  auto toasts = AppLayer::app()->LAYER_MOUSE;
  std::string asked, told;
  clock(3600);
  auto fight = make<Fight>();
  fight->popIn();
  // The popup holds back requests until it closes in round 5. Then every request is refused, and
  // the centre asks again every ten rounds but shows a message only the first time.
  for (int second = 0; second < 100; ++second) {
    if (second == 5) fight->showOut();
    server().failNext("gameEventService/getFarmEvent", LocalServer::REFUSED);
    RandomEventCenter::getIns()->autoCheckFarmEvent();
    // This has to be tested before waiting for the replies, after which the connection would be
    // idle again.
    if (!NetCenter::getIns()->idle()) asked += std::to_string(second) + " ";
    int before = toasts->childCount();
    waitForReplies();
    if (toasts->childCount() > before) told += std::to_string(second) + " ";
    Tour::wait(990);
  }
  EXPECT_EQ(asked, "5 15 25 35 45 55 65 75 85 95 ");
  EXPECT_EQ(told, "5 ");
}

TEST_F(Daily, GrowthChecksSlowDownIfTheServerDisagrees) {
  logIn("evening");
  // Only the game's records are changed. The game now takes the monsters for fully grown, while
  // the server still knows the real times.
  for (auto& mon : Master->monsters) mon->timeStart -= 30 * DAY;
  LogLines log(LogLines::ALL);
  Tour::wait(120'000);
  auto asked = std::ranges::count_if(log.lines, [](auto& line) { return line.ends_with("stackCheckProcess"); });
  EXPECT_GT(asked, 3);
  // Fewer than 20 requests in 120 seconds means an average gap of more than six seconds.
  EXPECT_LT(asked, 20);
}
