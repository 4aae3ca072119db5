/*
 * Converts between milliseconds since 1970 and calendar fields, and supplies the current time,
 * which comes from the system's clock until setNowMs() ties it to the loop's clock.
 */
#include "runtime/time/date.h"

#include <chrono>
#include <ctime>
#include <optional>

#include "runtime/time/loop.h"

namespace {
std::optional<int64_t> zeroOfClock;  // the date at time 0 of the loop's clock; set by setNowMs()

DateFields dateFields(const std::tm& t) {
  return {t.tm_year + 1900, t.tm_mon + 1, t.tm_mday, t.tm_hour, t.tm_min, t.tm_sec, t.tm_wday};
}
// Rounds down, also before 1970: -1 ms gives 0 - 1 = -1 s, where plain division would give 0.
std::time_t seconds(int64_t ms) { return std::time_t(ms / 1000 - (ms % 1000 < 0)); }
std::tm localTime(int64_t ms) {
  std::tm fields{};
  auto at = seconds(ms);
  localtime_r(&at, &fields);
  return fields;
}
}  // namespace

int64_t nowMs() {
  if (zeroOfClock) return *zeroOfClock + int64_t(Loop::exactMs());
  using namespace std::chrono;
  return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}
void setNowMs(int64_t ms) { zeroOfClock = ms - int64_t(Loop::exactMs()); }

// tm_gmtoff is positive east of UTC, hence the sign: 7200 s gives -120.
int zoneOffsetMinutes(int64_t atMs) { return int(-localTime(atMs).tm_gmtoff / 60); }
DateFields localDate(int64_t ms) { return dateFields(localTime(ms)); }

DateFields utcDate(int64_t ms) {
  std::tm fields{};
  auto at = seconds(ms);
  gmtime_r(&at, &fields);
  return dateFields(fields);
}

int64_t fromLocalDate(const DateFields& date) {
  std::tm t{};
  t.tm_year = date.year - 1900;
  t.tm_mon = date.month - 1;
  t.tm_mday = date.day;
  t.tm_hour = date.hour;
  t.tm_min = date.minute;
  t.tm_sec = date.second;
  // Lets mktime() find out whether summer time applies.
  t.tm_isdst = -1;
  return int64_t(std::mktime(&t)) * 1000;
}
