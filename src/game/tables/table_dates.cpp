#include "game/tables/table_dates.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <filesystem>

#include "game/tables/value_path.h"
#include "runtime/core/log.h"
#include "runtime/time/date.h"

namespace {
constexpr int64_t SECOND = 1000, HOUR = 3600 * SECOND, DAY = 24 * HOUR, QUARTER = 92 * DAY, CHINA = 8 * HOUR;
constexpr int64_t FIRST = 0, LAST = DAY - 1;

struct Dates {
  const char *table, *path;
  int64_t time;  // time of day that is added to the date, in ms: events end at the end of their last day
  int64_t unit;  // ms per unit of the result; 0: the date remains a text
};
const Dates ALL_DATES[] = {
    {"", "**.condition.startTimestamp", FIRST, SECOND},  // the empty name stands for all tables
    {"", "**.condition.endTimestamp", LAST, SECOND},
    {"activity_info", "timeeggEndTime", LAST, SECOND},
    {"activity_info", "newDate", FIRST, 0},
    {"chargeReward_info", "**.startTime", FIRST, 1},
    {"chargeReward_info", "**.endTime", LAST, 1},
};

// Converts a date. Returns false if the text isn't a date.
bool readDate(Value& date, const Dates& as) {
  if (date.kind() != Value::TEXT) return true;  // already a timestamp
  auto text = date.text();
  if (std::ranges::count(text, '/') == 1) text = yearOfDates() + "/" + text;
  unsigned year, month, day;
  char more;
  if (std::sscanf(text.c_str(), "%4u/%2u/%2u%c", &year, &month, &day, &more) != 3 || year < 2000) return false;
  auto known = std::chrono::year(int(year)) / int(month) / int(day);
  if (!known.ok()) return false;
  int64_t midnight = std::chrono::sys_days(known).time_since_epoch().count() * DAY - CHINA;
  date = as.unit ? Value((midnight + as.time) / as.unit) : Value(text);
  return true;
}
}  // namespace

void readDates(const Value& table, const std::string& name) {
  for (auto& dates : ALL_DATES)
    if (!*dates.table || std::filesystem::path(name).stem() == dates.table)
      eachAt(table, dates.path, [&](Value& date, const std::string& place) {
        if (!readDate(date, dates))
          logLine(name, place + ": should be a day like 12/31 or 2027/12/31, not", date.json());
      });
}

std::string yearOfDates() { return std::to_string(utcDate(nowMs() + QUARTER).year); }
