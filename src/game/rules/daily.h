#pragma once
// Rewards that can be claimed once a day.
#include "framework/drivers/clock_driver.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_calendar.h"
#include "game/rules/rule.h"

struct DailyClaim {
  double& last;     // time of the last claim
  int unit = 1000;  // units of `last` per second
  int daysSince() const { return QelCalendar::getDayNumber() - QelCalendar::getDayNumber(int64_t(last / unit * 1000)); }
  bool taken() const { return daysSince() <= 0; }
  const char* refusal() const { return taken() ? "已经领取过了。" : nullptr; }
  void apply() const { last = double(ClockDriver::timestamp()) * unit; }
};
inline DailyClaim dailyGift() { return {Master->activityHistory->dailyGiftCheckTime, 1}; }

// Lowers the level of the daily gift by one for each missed day, and restarts the series of days. Returns the number of
// missed days that no earlier call has counted.
inline int countMissedDays() {
  auto& gift = *Master->activityHistory;
  int missed = dailyGift().daysSince() - 1;
  if (missed <= 0 || gift.dailyGiftCheckTime == 0) return 0;
  auto now = QelCalendar::getShowDate(int64_t(ClockDriver::timestamp()) * 1000);
  // Seconds since noon yesterday. If daylight saving time has just begun or ended, the result is an hour off, but the
  // date is still yesterday's.
  int sinceNoon = (now.hour + 12) * 3600 + now.minute * 60 + now.second;
  gift.dailyGiftCheckTime = double(ClockDriver::timestamp() - sinceNoon);
  gift.dailyGiftLevel = std::max(1, gift.dailyGiftLevel - missed);
  gift.dailyGiftCount = 0;
  return missed;
}
