/*
 * Shifts a moment by the zone's offset and reads the result as if it were UTC, which gives local
 * date fields directly. The day and time checks and the countdown to midnight build on
 * getShowDate(), while getDayNumber() applies the same shift itself. The list of years and the
 * weekday use the device's zone instead.
 */
#include "ui/texts/calendar.h"

#include <numeric>

#include "framework/drivers/clock_driver.h"
#include "ui/texts/lang.h"

namespace {
constexpr int64_t MINUTE = 60'000, DAY = 86'400'000;

int offsetAt(int64_t ms) {
  return Calendar::GLOBAL_TIMEOFFSET == -1 ? zoneOffsetMinutes(ms) : Calendar::GLOBAL_TIMEOFFSET;
}
int secondOfDay(const DateFields& date) { return date.hour * 3600 + date.minute * 60 + date.second; }
}  // namespace

DateFields Calendar::getShowDate(int64_t timestamp) {
  if (timestamp == -11) timestamp = nowMs();
  return utcDate(timestamp - offsetAt(timestamp) * MINUTE);
}

int Calendar::getDayNumber(int64_t time) {
  if (time == -10) time = ClockDriver::timestamp() * 1000;
  // With an offset of −480, 16:00 UTC on 1 January 1970 is shifted by 8 hours to exactly one DAY,
  // so it already counts as day 1.
  return int((time - offsetAt(time) * MINUTE) / DAY);
}

uint32_t Calendar::leftTomorrowSecond(int64_t currentTimeStamp) {
  int64_t left = DAY - secondOfDay(getShowDate(currentTimeStamp)) * 1000;
  // The offset at the expected midnight may differ from the current one. If it goes from −60 to
  // −120, the clock skips an hour and midnight comes 60 minutes earlier.
  int changes = offsetAt(currentTimeStamp + left) - offsetAt(currentTimeStamp);  // a change to or from summer time
  return uint32_t(left + changes * MINUTE);
}

bool Calendar::checkInDay(double time, int year, int month, int day) {
  DateFields date = getShowDate(int64_t(time * 1000));
  return date.year == year && date.month == month && date.day == day;
}

bool Calendar::checkInTime(double start, double end, double objectTime) {
  int second = secondOfDay(getShowDate(int64_t(objectTime * 1000)));
  return start < second && second < end;
}

std::vector<int> Calendar::getYearArray(int size) {
  std::vector<int> years(size_t(std::max(size, 0)));
  // Counts down from the current year, so the newest year comes first.
  for (int year = localDate(nowMs()).year; int& one : years) one = year--;
  return years;
}

const std::vector<std::string>& Calendar::getMonthArray() {
  // The names are translated once, on the first call, so the language table must be loaded by
  // then.
  static const std::vector<std::string> names = [] {
    std::vector<std::string> all;
    for (auto name :
         {"一月", "二月", "三月", "四月", "五月", "六月", "七月", "八月", "九月", "十月", "十一月", "十二月"})
      all.push_back(lang(name));
    return all;
  }();
  return names;
}

int Calendar::getMonthInt(const std::string& name) {
  auto& all = getMonthArray();
  // Compares with the translated names, so `name` must be in the language that is shown.
  auto at = std::find(all.begin(), all.end(), name);
  return at == all.end() ? 0 : int(at - all.begin()) + 1;
}

std::vector<int> Calendar::getDayArrayByMonth(int year, int month) {
  static constexpr int lengths[] = {31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
  if (month < 1 || month > 12) return {};
  std::vector<int> days(size_t(lengths[month - 1] + (month == 2 && year % 4 == 0)));
  std::iota(days.begin(), days.end(), 1);
  return days;
}

int Calendar::getDay(double timestamp) {
  return localDate(timestamp == 0 ? nowMs() : int64_t(timestamp * 1000)).weekday;
}
