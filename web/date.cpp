// Dates from the browser's clock, because emscripten's own dates end in January 2038.
#include "runtime/time/date.h"

#include <emscripten.h>

#include <chrono>
#include <optional>

#include "runtime/time/loop.h"

static std::optional<int64_t> zeroOfClock;  // the date at time 0 of the loop's clock; set by setNowMs()

int64_t nowMs() {
  // Date.now() needs a double, because an int is too small for these milliseconds.
  return zeroOfClock ? *zeroOfClock + int64_t(Loop::exactMs()) : int64_t(EM_ASM_DOUBLE({ return Date.now(); }));
}
// Stores only the difference, so that nowMs() advances with the loop's clock.
void setNowMs(int64_t ms) { zeroOfClock = ms - int64_t(Loop::exactMs()); }

// Positive west of UTC: one hour ahead of it gives -60, so localDate() subtracts the result.
int zoneOffsetMinutes(int64_t atMs) {
  return EM_ASM_INT({ return new Date($0).getTimezoneOffset(); }, double(atMs));
}
DateFields localDate(int64_t ms) { return utcDate(ms - zoneOffsetMinutes(ms) * 60'000LL); }

DateFields utcDate(int64_t ms) {
  using namespace std::chrono;
  constexpr int64_t DAY = 86'400'000;
  // Rounds down before 1970, too: -1 ms gives day -1 and second 86399, which is 23:59:59 on 31
  // December 1969.
  int64_t day = ms / DAY - (ms % DAY < 0), second = (ms - day * DAY) / 1000;
  sys_days date{days(int(day))};
  year_month_day fields(date);
  return {int(fields.year()),
          int(unsigned(fields.month())),
          int(unsigned(fields.day())),
          int(second / 3600),
          int(second / 60 % 60),
          int(second % 60),
          int(weekday(date).c_encoding())};
}

// JavaScript counts months from 0. Days beyond the month's end carry over: 32 January becomes 1
// February.
int64_t fromLocalDate(const DateFields& date) {
  return int64_t(EM_ASM_DOUBLE({ return new Date($0, $1 - 1, $2, $3, $4, $5).getTime(); }, date.year, date.month,
                               date.day, date.hour, date.minute, date.second));
}
