#pragma once
// What can be had once a day.
#include "framework/drivers/clock_driver.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_calendar.h"
#include "game/rules/rule.h"

struct DailyClaim {
  double& last;     // when it was taken
  int unit = 1000;  // of a second
  int daysSince() const { return QelCalendar::getDayNumber() - QelCalendar::getDayNumber(int64_t(last / unit * 1000)); }
  bool taken() const { return daysSince() <= 0; }
  const char* refusal() const { return taken() ? "已经领取过了。" : nullptr; }
  void apply() const { last = double(ClockDriver::timestamp()) * unit; }
};
inline DailyClaim dailyGift() { return {Master->activityHistory->dailyGiftCheckTime, 1}; }

// Each day without the daily gift costs a level of it, and ends the run of days. Gives how many are new.
inline int countMissedDays() {
  auto& gift = *Master->activityHistory;
  int missed = dailyGift().daysSince() - 1;
  if (missed <= 0 || gift.dailyGiftCheckTime == 0) return 0;
  auto now = QelCalendar::getShowDate(int64_t(ClockDriver::timestamp()) * 1000);
  int sinceNoon = (now.hour + 12) * 3600 + now.minute * 60 + now.second;  // yesterday's: days have 23 to 25 hours
  gift.dailyGiftCheckTime = double(ClockDriver::timestamp() - sinceNoon);
  gift.dailyGiftLevel = std::max(1, gift.dailyGiftLevel - missed);
  gift.dailyGiftCount = 0;
  return missed;
}
