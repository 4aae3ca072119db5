/*
 * Compares the completed quests with the quest table and lists what the keeper still lacks.
 * ofAllPassed() looks at each completed quest by itself, leaves out closed ones and also collects
 * received quests to remove. fromRoot() walks from the first quest along completed successors,
 * ignores whether quests are closed and leaves `remove` empty. Neither changes the keeper's
 * record.
 */
#include "game/rules/task_scan.h"

#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/task_vo.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

namespace {
constexpr const char* ROOT = "1001001"_task;

bool passed(const Value& typeId) { return under(Master->history->passTask, typeId.text()); }
bool unlocked(const Value& typeId) { return under(Master->history->unlockTask, typeId.text()); }
bool held(const Value& typeId) { return bool(Master->task(typeId.text())); }
bool closed(const RowId& typeId) { return Table::task_info.get(typeId).closed; }
Value entry(const std::string& prev, const Value& typeId) {
  return Value::object({{"prev", prev}, {"taskTypeId", typeId}});
}
}  // namespace

TaskScan TaskScan::ofAllPassed() {
  TaskScan scan;
  // Two completed quests can unlock the same one; the set keeps it from being listed twice.
  std::set<std::string> unlocking;
  for (auto& [typeId, value] : Master->history->passTask) {
    auto& row = Table::task_info[typeId];
    if (row.closed) continue;
    for (auto& next : row.unlockTasks.list())
      if (!closed(next) && !unlocked(next) && unlocking.insert(next.text()).second)
        scan.unlock.push_back(entry(typeId, next));
    for (auto& next : row.nextTasks.list())
      if (!closed(next) && !passed(next) && !held(next)) scan.receive.push_back(entry(typeId, next));
  }
  for (auto& task : Master->tasks)
    if (task->closed()) scan.remove.push_back(task->id);
  return scan;
}

TaskScan TaskScan::fromRoot() {
  TaskScan scan;
  std::set<std::string> seen;
  // Without the first quest there is no chain to follow, and all lists stay empty.
  if (passed(ROOT)) scan.follow(ROOT, seen);
  return scan;
}

void TaskScan::follow(const std::string& typeId, std::set<std::string>& seen) {
  // Quests can be reached by several paths; each is expanded once, which also ends the recursion
  // if the links form a circle.
  if (!seen.insert(typeId).second) return;
  auto& row = Table::task_info[typeId];
  for (auto& next : row.nextTasks.list()) {
    // Goes deeper through completed quests and stops at the first one that isn't. If A and B are
    // passed and C follows B, the entry for C names B as `prev`, unless the keeper already holds
    // C.
    if (passed(next))
      follow(next.text(), seen);
    else if (!held(next))
      receive.push_back(entry(typeId, next));
  }
  for (auto& next : row.unlockTasks.list())
    if (!unlocked(next)) unlock.push_back(entry(typeId, next));
}
