#include "game/rules/future_dates.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "game/model/alchemy_stack_vo.h"
#include "game/model/explore_team_vo.h"
#include "game/model/history_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"

void clampFutureDates() {
  int64_t now = ClockDriver::timestamp();
  // Replaces a time in the future by the current time. `unit` is the number of units per second. Accepts a difference
  // of one second, because the client's clock may be ahead of the server's.
  auto past = [&](auto& moment, int unit = 1) {
    if (int64_t(moment) / unit > now + 1) moment = std::decay_t<decltype(moment)>(now * unit);
  };
  past(Master->createTime, 1000);
  past(Master->timeTi);
  past(Master->history->loopTaskTime);
  auto& claims = *Master->activityHistory;
  past(claims.dailyGiftCheckTime);
  past(claims.dailyCheckTime, 1000);
  past(claims.vipCheckTime, 1000);
  for (auto& mon : Master->monsters) past(mon->timeGet), past(mon->timeStart), past(mon->giftTime);
  for (auto& mail : Master->mailBox->mails) past(mail->date);

  for (auto& station : Master->alchemyStacks)
    if (station->starting)
      station->endTime = std::min(station->endTime, now + station->curFormulaLevelInfo()["time"].big());
  for (auto& team : Master->exploreTeams)
    if (!team->idle()) team->endTime = std::min(team->endTime, now + team->allTime());
}
