#pragma once
// Day boundaries and weekdays of the game. Times are milliseconds unless a name says seconds. What defaults to "now"
// takes the server's clock for day numbers and the device's clock for dates: with a wrong device clock they disagree.
#include <optional>
#include <string>
#include <vector>

#include "runtime/date.h"

class QelCalendar {
 public:
  // Minutes to add to local time to reach UTC: east is negative.
  static constexpr int TIMEOFFSET_CN = -480, TIMEOFFSET_USA = 240, TIMEOFFSET_JP = -540;
  static inline int GLOBAL_TIMEOFFSET = -1;  // the zone of all dates and days; -1: the device's own

  static DateFields getShowDate(std::optional<int64_t> ms = {});
  static int getDayNumber(std::optional<int64_t> ms = {});
  static int64_t leftTomorrowSecond(int64_t ms);                         // in milliseconds, despite its name
  static int getDay(int64_t seconds = 0);                                // weekday, 0: Sunday
  static bool checkInTime(int64_t start, int64_t end, int64_t seconds);  // the time of day lies between
  static std::vector<int> getYearArray(int size = 30);                   // the newest first
  static std::vector<std::string> getMonthArray();
  static int getMonthInt(const std::string& month);  // 1 to 12; 0: no month
  static std::vector<int> getDayArrayByMonth(int year = 2012, int month = 1);
  static bool checkInDay(int64_t seconds, int year, int month, int day);
};
