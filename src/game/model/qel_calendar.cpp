/*
 * Converts timestamps into calendar dates, day numbers and lists for choosing a date.
 * GLOBAL_TIMEOFFSET selects the time zone for getShowDate() and getDayNumber(): -1 means the
 * device's zone, other values are a fixed offset in minutes. The checks for times and days build
 * on getShowDate().
 */
#include "game/model/qel_calendar.h"

#include <algorithm>

#include "framework/clock_driver.h"
#include "ui/lang.h"

namespace {
constexpr int64_t DAY = 86400000, MINUTE = 60000;

int offset(int64_t ms) {
  return QelCalendar::GLOBAL_TIMEOFFSET == -1 ? zoneOffsetMinutes(ms) : QelCalendar::GLOBAL_TIMEOFFSET;
}
}  // namespace

DateFields QelCalendar::getShowDate(std::optional<int64_t> ms) {
  int64_t at = ms.value_or(nowMs());
  // Offsets are negative east of UTC, so they are subtracted: -540 moves the time nine hours
  // forward, and its UTC fields then read as local ones.
  return GLOBAL_TIMEOFFSET == -1 ? localDate(at) : utcDate(at - GLOBAL_TIMEOFFSET * MINUTE);
}

int QelCalendar::getDayNumber(std::optional<int64_t> ms) {
  int64_t at = ms.value_or(ClockDriver::timestamp() * 1000);
  // Shifting before the division makes the number change at local midnight: with -540, day 1
  // begins at 15:00 UTC on the first day of 1970.
  return int((at - offset(at) * MINUTE) / DAY);
}

int64_t QelCalendar::leftTomorrowSecond(int64_t ms) {
  auto date = getShowDate(ms);
  // The result is in milliseconds: 23:59:30 gives 30000, and midnight gives a whole day.
  return DAY - (date.hour * 3600 + date.minute * 60 + date.second) * 1000LL;
}

int QelCalendar::getDay(int64_t seconds) { return localDate(seconds ? seconds * 1000 : nowMs()).weekday; }

bool QelCalendar::checkInTime(int64_t start, int64_t end, int64_t seconds) {
  auto date = getShowDate(seconds * 1000);
  int64_t time = date.hour * 3600 + date.minute * 60 + date.second;
  // Both limits are seconds since midnight and are themselves excluded.
  return time > start && time < end;
}

std::vector<int> QelCalendar::getYearArray(int size) {
  std::vector<int> years;
  for (int year = localDate(nowMs()).year; int(years.size()) < size; --year) years.push_back(year);
  return years;
}

std::vector<std::string> QelCalendar::getMonthArray() {
  std::vector<std::string> months;
  for (auto name : {"一月", "二月", "三月", "四月", "五月", "六月", "七月", "八月", "九月", "十月", "十一月", "十二月"})
    months.push_back(lang(name));
  return months;
}

int QelCalendar::getMonthInt(const std::string& month) {
  auto months = getMonthArray();
  auto at = std::find(months.begin(), months.end(), month);
  // Months count from 1, and 0 means that the text matches no month name in the current language.
  return at == months.end() ? 0 : int(at - months.begin()) + 1;
}

std::vector<int> QelCalendar::getDayArrayByMonth(int year, int month) {
  constexpr int lengths[] = {31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
  if (month < 1 || month > 12) return {};
  std::vector<int> days(lengths[month - 1] + (month == 2 && year % 4 == 0));
  for (size_t i = 0; i < days.size(); ++i) days[i] = int(i) + 1;
  return days;
}

bool QelCalendar::checkInDay(int64_t seconds, int year, int month, int day) {
  auto days = getDayArrayByMonth(year, month);
  // An invalid month yields an empty list, so this rejects it together with days outside the
  // month.
  if (day < 1 || day > int(days.size())) return false;
  auto date = getShowDate(seconds * 1000);
  return date.year == year && date.month == month && date.day == day;
}
