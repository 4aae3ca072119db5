#pragma once
// The display time zone, and what the game counts in it: days, midnights and times of day.
#include <string>
#include <vector>

#include "runtime/time/date.h"

class Calendar {
 public:
  // UTC minus local time, in minutes. −1: the device's own time zone.
  static inline int GLOBAL_TIMEOFFSET = -1;
  static constexpr int TIMEOFFSET_CN = -480, TIMEOFFSET_USA = 240;

  // Returns the date and time in the display zone, for a moment in ms. −11: now.
  static DateFields getShowDate(int64_t timestamp = -11);
  // Returns the number of whole days since 1970 in the display zone, for a moment in ms. −10: now, by the server's
  // clock. The game's day changes with this number.
  static int getDayNumber(int64_t time = -10);
  static uint32_t leftTomorrowSecond(int64_t currentTimeStamp);  // returns the ms until the next midnight
  // True if the moment, in seconds, is on that day in the display zone.
  static bool checkInDay(double time, int year, int month, int day);
  // True if the time of day of `objectTime`, a moment in seconds, is between `start` and `end`. These are in seconds
  // since midnight, and both are excluded.
  static bool checkInTime(double start = 0, double end = 0, double objectTime = 0);

  static std::vector<int> getYearArray(int size = 30);  // this year and those before it
  static const std::vector<std::string>& getMonthArray();
  static int getMonthInt(const std::string& name);  // returns 1 to 12, or 0 for an unknown name
  // Treats every fourth year as a leap year.
  static std::vector<int> getDayArrayByMonth(int year = 2012, int month = 1);
  // The weekday in the device's zone, where 0 is Sunday. `timestamp` is in seconds; 0 means now.
  static int getDay(double timestamp = 0);
};
