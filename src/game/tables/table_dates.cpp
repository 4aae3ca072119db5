#include "game/tables/table_dates.h"

#include <algorithm>
#include <chrono>
#include <cstdio>

#include "game/tables/value_path.h"
#include "runtime/time/date.h"

namespace {
constexpr int64_t SECOND = 1000, HOUR = 3600 * SECOND, DAY = 24 * HOUR, QUARTER = 92 * DAY, CHINA = 8 * HOUR;
constexpr int64_t FIRST = 0, LAST = DAY - 1;

struct Dates {
  const char *table, *path;
  int64_t time;  // of the day, in ms
  int64_t unit;  // 0: it stays a text
};
const Dates ALL_DATES[] = {
    {"", "**.condition.startTimestamp", FIRST, SECOND},  // in any table
    {"", "**.condition.endTimestamp", LAST, SECOND},
    {"activity_info", "timeeggEndTime", LAST, SECOND},
    {"activity_info", "newDate", FIRST, 0},
    {"chargeReward_info", "**.startTime", 20 * HOUR, 1},  // shown as a day, which it is then all over the world
    {"chargeReward_info", "**.endTime", LAST, 1},
};

void readDate(Value& date, const Dates& as) {
  auto text = date.text();
  if (std::ranges::count(text, '/') == 1) text = yearOfDates() + "/" + text;
  unsigned year, month, day;
  char more;
  if (std::sscanf(text.c_str(), "%4u/%2u/%2u%c", &year, &month, &day, &more) != 3 || year < 2000) return;
  auto known = std::chrono::year(int(year)) / int(month) / int(day);
  if (!known.ok()) return;
  int64_t midnight = std::chrono::sys_days(known).time_since_epoch().count() * DAY - CHINA;
  date = as.unit ? Value((midnight + as.time) / as.unit) : Value(text);
}
}  // namespace

void readDates(const std::string& id, const Value& table) {
  for (auto& dates : ALL_DATES)
    if (!*dates.table || id == dates.table)
      eachAt(table, dates.path, [&](Value& date, const std::string&) { readDate(date, dates); });
}

std::string yearOfDates() { return std::to_string(utcDate(nowMs() + QUARTER).year); }
