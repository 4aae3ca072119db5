#pragma once
// The display time zone and what the game counts by it: days, midnights, times of day.
#include <string>
#include <vector>

#include "runtime/time/date.h"

class Calendar {
 public:
  // Minutes, UTC minus local time; -1: the device's own zone.
  static inline int GLOBAL_TIMEOFFSET = -1;
  static constexpr int TIMEOFFSET_CN = -480, TIMEOFFSET_USA = 240;

  // The wall clock of the display zone at a moment in milliseconds; -11: now.
  static DateFields getShowDate(int64_t timestamp = -11);
  // Whole days since 1970 in the display zone; -10: of the server's clock. The game's day changes with it.
  static int getDayNumber(int64_t time = -10);
  static uint32_t leftTomorrowSecond(int64_t currentTimeStamp);  // milliseconds to the next midnight
  // Whether the moment, in seconds, falls on that day of the display zone.
  static bool checkInDay(double time, int year, int month, int day);
  // Whether the time of day of a moment in seconds lies between two others, both excluded; seconds since midnight.
  static bool checkInTime(double start = 0, double end = 0, double objectTime = 0);

  static std::vector<int> getYearArray(int size = 30);  // this one and those before it
  static const std::vector<std::string>& getMonthArray();
  static int getMonthInt(const std::string& name);                             // from 1; 0: no month
  static std::vector<int> getDayArrayByMonth(int year = 2012, int month = 1);  // every fourth year is a leap year
  static int getDay(double timestamp = 0);  // weekday in the device's zone, 0: Sunday; in seconds, 0: now
};
