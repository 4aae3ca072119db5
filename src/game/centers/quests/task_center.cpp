// The list of quests: offering, receiving and completing them, and queries for screens.
#include "game/centers/quests/task_center.h"

#include <algorithm>

#include "game/centers/adventure/stage_center.h"
#include "game/centers/goods/reward_center.h"
#include "game/model/city_vo.h"
#include "game/model/cp.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_event.h"
#include "game/model/task_vo.h"
#include "game/net/net_task.h"
#include "game/rules/quests.h"
#include "game/rules/task_scan.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr int HOME_CITIES = 5;  // number of towns at home; the balloon doesn't mark quests in towns abroad

template <class Test>
Ref<TaskVo> firstTask(const Test& test) {
  return firstWith(Master->tasks, true, [&](auto& task) { return test(*task); });
}

// Doesn't ask whether the quest was received, so quests that are only offered count too. The test
// for stepVo lets callers use the step without checking it again.
bool underWay(const TaskVo& task) { return !task.complete && !task.canFinish() && task.stepVo; }
void announceReceived(const TaskVo& task) { Alert::showMsg(lang("获得任务 ") + CP::task(task.name())); }

// Creates the entry on the client alone, placed at the quest's start step. When the keeper accepts
// it, received() fills this same object from the server's record. It doesn't look for an existing
// entry; unlockLocalTask does that before calling it.
Ref<TaskVo> offer(const std::string& typeId) {
  auto task = make<TaskVo>();
  task->typeId = typeId;
  task->stepVo = task->startStep();
  return Master->tasks.emplace_back(task);
}

// Adds or updates a quest. Only commissions can exist more than once, because two towns may offer the same. Returns
// true if the quest is newly received.
bool addOrUpdate(const Ref<TaskVo>& task) {
  auto held = task->type() == TaskType::LOOP_TASK ? nullptr : Master->task(task->typeId);
  // Noted before read() overwrites the held quest. A quest that was only offered so far therefore
  // counts as newly received, while a further record of a received one gives false. The held
  // object is updated in place, so references to it stay valid.
  bool received = held && held->recieved;
  if (held)
    held->read(rowOf(*task));
  else
    Master->tasks.push_back(task);
  return !received;
}
}  // namespace

Ref<TaskCenter> TaskCenter::getIns() { return getInstanceOrCreate<TaskCenter>(); }

Ref<TaskVo> TaskCenter::getTaskByTaskData(const Value& record) { return ofRow<TaskVo>(record); }

void TaskCenter::autoCheckNewTask(const Value& unlocks) {
  bool fromRoot = Table::setting.useOldNewTaskFunction;
  // A help for trace mode: reports completed quests that the quest table doesn't know. It is
  // skipped when the scan starts from the root.
  if (GameMath::ModeTrace && !fromRoot)
    for (auto& [typeId, passed] : Master->history->passTask)
      if (!Table::task_info.has(typeId)) Alert::showMsg(lang("找不到任务配置[{0}]", typeId));
  auto scan = fromRoot ? TaskScan::fromRoot() : TaskScan::ofAllPassed();
  // A list given by the caller replaces only the quests to unlock. Those to receive and to remove
  // still come from the scan.
  NetTask::getIns()->updateTask(unlocks.none() ? scan.unlock : unlocks.list(), scan.receive, scan.remove,
                                on<&TaskCenter::updated>(this));
}

// Received quests are added before the unlocked ones, so unlockLocalTask finds a quest that is in
// both lists and keeps its step instead of offering it again. Closed quests are removed last, with
// one more announcement only if there were some.
void TaskCenter::updated(const Value& unlockTasks, const Value& receiveTasks) {
  for (auto& record : receiveTasks.list()) addLocalTask(getTaskByTaskData(record));
  for (auto& typeId : unlockTasks.list()) unlockLocalTask(typeId.text());
  if (std::erase_if(Master->tasks, [](auto& task) { return task->closed(); })) announce(QELEvent::TASK_CHANGE);
}

// offer() only appends to Master->tasks, so the loop over unlockTask isn't disturbed, and a longer
// list means that something was offered: 4 entries before and 6 after give true.
bool TaskCenter::checkReceivableTask() {
  size_t before = Master->tasks.size();
  for (auto& [typeId, unlocked] : Master->history->unlockTask)
    if (canBeginQuest(typeId)) offer(typeId);
  return Master->tasks.size() > before;
}

// The message appears only for a newly received quest, but screens are told of every update.
void TaskCenter::addLocalTask(const Ref<TaskVo>& task) {
  if (addOrUpdate(task)) announceReceived(*task);
  announce(QELEvent::TASK_CHANGE);
}

Ref<TaskVo> TaskCenter::unlockLocalTask(const std::string& typeId) {
  // Tested first, so that a refused quest leaves no mark in the history. The mark set below is
  // what checkReceivableTask goes through at login to offer the quest again.
  if (!isOpenQuest(typeId)) return nullptr;
  Master->history->unlockTask[typeId] = true;
  auto task = getLocalTaskByTypeId(typeId);  // a quest that was already received keeps its step
  if (!task) task = offer(typeId);
  announce(QELEvent::TASK_CHANGE);
  return task;
}

// The quest must already be in the list as an offer; otherwise no request is sent and `refused` is
// called at once. The reply is written into the entry found here.
void TaskCenter::receiveTask(const std::string& typeId, bool show, const Callback<>& done, const Refused& refused) {
  auto task = getLocalTaskByTypeId(typeId);
  if (!task) return refused();
  NetTask::getIns()->getTask(typeId, on<&TaskCenter::received>(this, task, show, done), refused);
}

void TaskCenter::received(const Ref<TaskVo>& task, bool show, const Callback<>& done, const Value& record) {
  task->read(record);
  if (show) announceReceived(*task);
  announce(QELEvent::TASK_CHANGE);
  done();
}

// The entry is looked up by id, not by type, because several commissions of the same type may be
// held.
void TaskCenter::finishTask(int id, const std::string& typeId, const Callback<>& done, const Refused& refused,
                            const Callback<>& revealed) {
  auto task = getTaskById(id);
  if (!task) return refused();
  NetTask::getIns()->finishTask(id, typeId, on<&TaskCenter::finished>(this, task, done, revealed), refused);
}

// Applies the server's reply in order: the reward, the follow-up quests, the unlocked quests and
// the stages. `done` runs when all of these are in place, but before the announcement. Follow-up
// quests go through addOrUpdate directly, so no message is shown for them.
void TaskCenter::finished(const Ref<TaskVo>& task, const Callback<>& done, const Callback<>& revealed,
                          const Value& reward, const Value& nextTasks, const Value& unlockTasks,
                          const Value& unlockStages) {
  // From here on underWay() is false for this quest, so the searches by position no longer find
  // it.
  task->complete = true;
  // passQuest runs right here, while the callback is being built, and not when the reward panel
  // closes. Only its result, the name of a newly opened area or an empty string, waits for
  // showOpenCity.
  RewardCenter::getIns()->getRewardByData(reward, RewardCenter::PANEL,
                                          on<&TaskCenter::showOpenCity>(this, passQuest(task), revealed));
  if (task->type() == TaskType::LOOP_TASK) updateLoopTaskBoard();
  for (auto& record : nextTasks.list()) addOrUpdate(getTaskByTaskData(record));
  for (auto& next : unlockTasks.list()) unlockLocalTask(next.text());
  StageCenter::getIns()->unlockLocalStages(unlockStages, true);
  done();
  announce(QELEvent::TASK_CHANGE);
}

void TaskCenter::showOpenCity(const std::string& name, const Callback<>& then) {
  // Without a new area there is no dialog, but `then` must still be called, since it carries the
  // caller's `revealed`.
  if (name.empty()) return then();
  Alert::yes(lang("通关区域"), CP::task(lang("新地区【{0}】开启了！", name)), then);
}

Ref<TaskVo> TaskCenter::getTaskByPosition(const std::string& pos) const {
  return firstTask([&](const TaskVo& task) { return underWay(task) && task.stepVo->position() == pos; });
}

// Compares only the beginning of the position, whereas getTaskByPosition needs an exact match. The
// step must also be one that can be shown.
bool TaskCenter::hasTaskByPosition(const std::string& pos) const {
  return bool(firstTask([&](const TaskVo& task) {
    return underWay(task) && task.stepVo->position().starts_with(pos) && task.stepVo->canShow();
  }));
}

// Looks for received quests in the home towns other than this one: for town 2 it tries towns 1, 3,
// 4 and 5. A town that is still locked gets false without a search.
bool TaskCenter::hasTaskByOtherCity(int city) const {
  if (!CityVo::checkUnlock(city)) return false;
  return bool(firstTask([&](const TaskVo& task) {
    if (!task.recieved || !underWay(task)) return false;
    for (int other = 1; other <= HOME_CITIES; ++other)
      if (other != city && task.stepVo->position().starts_with("city" + std::to_string(other))) return true;
    return false;
  }));
}

bool TaskCenter::hasTaskFinish() const {
  return bool(firstTask([](const TaskVo& task) { return task.canFinish(); }));
}

// canFinish is tested before isMain, so a main quest that can be completed goes to the front
// group. New quests are appended to Master->tasks, which is why the last group is read backwards:
// others held in the order A, B, C are listed as C, B, A.
std::vector<Ref<TaskVo>> TaskCenter::getTaskListData() const {
  std::vector<Ref<TaskVo>> list, main, others;
  for (auto& task : Master->tasks)
    if (task->recieved) (task->canFinish() ? list : task->isMain() ? main : others).push_back(task);
  list.insert(list.end(), main.begin(), main.end());
  list.insert(list.end(), others.rbegin(), others.rend());
  return list;
}
