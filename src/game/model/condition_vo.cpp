/*
 * Fills a set of conditions from data and tests it against Master, the edition in QelCenter and
 * the time. ondata lays the data over the values from normal(); check then goes through the
 * conditions in groups and stops at the first group that fails. No result is stored, so the answer
 * can change as time passes or the player advances.
 */
#include "game/model/condition_vo.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_calendar.h"
#include "game/model/qel_center.h"
#include "game/model/task_vo.h"
#include "runtime/core/lists.h"

namespace {
template <class T>
bool within(T value, T low, T high) {
  // Both limits belong to the range. The three arguments share one type, so a 64-bit time needs
  // 64-bit limits.
  return value >= low && value <= high;
}
}  // namespace

void ConditionVo::normal() {
  finishTask.clear(), unfinishTask.clear(), passStage.clear(), unlockStage.clear();
  // The latest time of day is 2359, so these limits admit the whole day.
  startTime = 0, endTime = 2400;
  week = {0, 1, 2, 3, 4, 5, 6};
  minLevel = 0, maxLevel = 99999;
  startTimestamp = 0, endTimestamp = std::numeric_limits<int>::max();
}

void ConditionVo::ondata(const Value& data) {
  normal();
  // If `data` isn't null, the default upper limits are removed, so that only those in `data` apply.
  if (!data.none()) endTime = maxLevel = std::numeric_limits<int>::max();
  read(data);
  // Without `week` in the data, the seven days from normal() stay. Otherwise only the listed days
  // count.
  if (data["week"].none()) return;
  week.clear();
  // Ignores weekdays that are written as text, as the game has always done.
  for (auto& day : data["week"].list())
    if (day.kind() != Value::TEXT) week.push_back(day.whole());
}

bool ConditionVo::check() const {
  if (close || !within(Master->level, minLevel, maxLevel)) return false;
  auto edition = [](const std::string& wanted, const std::string& ours) { return wanted == "all" || wanted == ours; };
  if (!edition(platform, QelCenter::platform) || !edition(channel, QelCenter::channel) ||
      !edition(lang, QelCenter::lang))
    return false;

  auto passed = [](const std::string& task) { return under(Master->history->passTask, task); };
  auto received = [](const std::string& type) {
    auto task = Master->task(type);
    return task && task->recieved;
  };
  auto& history = *Master->history;
  // An empty list imposes no condition. A quest in unfinishTask must be neither passed nor
  // currently accepted.
  if (!std::ranges::all_of(finishTask, passed) ||
      std::ranges::any_of(unfinishTask, [&](auto& task) { return passed(task) || received(task); }) ||
      !std::ranges::all_of(passStage, [&](auto& stage) { return history.isStagePass(stage); }) ||
      !std::ranges::all_of(unlockStage, [&](auto& stage) { return history.isStageUnlock(stage); }))
    return false;

  auto date = QelCalendar::getShowDate();
  // 18:30 becomes 1830. A range can't run past midnight: from 2200 to 200 nothing matches.
  return std::ranges::find(week, date.weekday) != week.end() &&
         within(date.hour * 100 + date.minute, startTime, endTime) &&
         within(ClockDriver::timestamp(), startTimestamp, endTimestamp);
}
