#pragma once
// Date and time of the device. Tests can set the time.
#include <cstdint>

struct DateFields {
  int year, month, day, hour, minute, second;  // `month` counts from 1
  int weekday;                                 // 0: Sunday
};
int64_t nowMs();                      // ms since 1970, from the device's clock
void setNowMs(int64_t ms);            // from then on, the date advances with the loop's clock
int zoneOffsetMinutes(int64_t atMs);  // UTC minus local: east is negative
DateFields localDate(int64_t ms);
DateFields utcDate(int64_t ms);
int64_t fromLocalDate(const DateFields& date);  // accepts values out of range: day 32 is a day in the next month
