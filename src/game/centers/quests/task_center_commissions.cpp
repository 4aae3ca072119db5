// The daily commissions of the towns.
#include "game/centers/goods/bag_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/guide_center.h"
#include "game/centers/session/mail_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/cp.h"
#include "game/model/game_math.h"
#include "game/model/guide_ids.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/qel_calendar.h"
#include "game/model/qel_event.h"
#include "game/model/task_vo.h"
#include "game/net/net_task.h"
#include "game/rules/quests.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr int RESET_DELAY = 10;  // seconds after midnight, so that the new day has also begun on the server
}

// Compares calendar days, not elapsed time. Five seconds after midnight the shifted clock still
// shows 23:59:55 of the day before, so nothing is due; from the tenth second on it is. The time of
// the last reset isn't shifted. shouldSend comes last in the condition, so it is asked only when a
// reset is due and none is running.
void TaskCenter::autoCheckResetLoopTask() {
  int64_t last = Master->history->loopTaskTime;
  int today = QelCalendar::getDayNumber((TimeCenter::timestamp() - RESET_DELAY) * 1000);
  bool due = today > QelCalendar::getDayNumber(last * 1000);
  if (due && !resetingLoopTask && resetRequest_.shouldSend(std::to_string(last))) resetLoopTask();
}

// The flag is set before the request and cleared by either answer; otherwise
// autoCheckResetLoopTask would never ask again.
void TaskCenter::resetLoopTask() {
  resetingLoopTask = true;
  NetTask::getIns()->resetLoopTask(on<&TaskCenter::loopTasksReset>(this), on<&TaskCenter::resetRefused>(this));
}

void TaskCenter::loopTasksReset(const Value& loopTask) {
  auto& history = *Master->history;
  history.loopTaskNum = GameMath::loopTaskMaxNum();
  history.read(Value::object({{"loopTask", loopTask}}));
  // Moves the last reset to now, so that autoCheckResetLoopTask finds nothing due until the next
  // day.
  history.loopTaskTime = TimeCenter::timestamp();
  // The count of removed commissions decides below whether the quest list has changed and whether
  // mail is fetched. The message for each is shown while it is being removed, since its name is
  // needed.
  auto expired = std::erase_if(Master->tasks, [](auto& task) {
    if (task->type() != TaskType::LOOP_TASK) return false;
    Alert::showMsg(lang("委托 {0} 超过了时间。", CP::task(task->name())));
    return true;
  });
  if (GuideCenter::getIns()->checkFin(GSub::OPEN_XIEHUI)) Alert::showMsg(lang("驯养师协会有新到的委托任务！"));
  resetingLoopTask = false;
  announce(QELEvent::LOOP_TASK_UPDATE);
  if (!expired) return;
  announce(QELEvent::TASK_CHANGE);
  MailCenter::getIns()->autoGetMailList();  // rewards of expired commissions are sent by mail
}

void TaskCenter::getLoopTask(const std::string& typeId, int city, const Callback<const Ref<TaskVo>&>& done,
                             const Refused& refused) {
  NetTask::getIns()->getLoopTask(typeId, city, on<&TaskCenter::loopTaskTaken>(this, city, done), refused);
}

// Appends without looking for an entry of the same type, because two towns may give the same
// commission and both must stay in the list. `done` gets the new entry after it was booked and
// announced.
void TaskCenter::loopTaskTaken(int city, const Callback<const Ref<TaskVo>&>& done, const Value& record) {
  auto task = getTaskByTaskData(record);
  Master->tasks.push_back(task);
  BagCenter::getIns()->book(TakeCommission{city, record["typeId"].whole()});
  Alert::showMsg(lang("接取了委托任务 ") + CP::task(task->name()));
  announce(QELEvent::TASK_CHANGE);  // the main menu then also lists the commission's character
  done(task);
}

// The clock counts seconds and the calendar milliseconds, hence the conversion in both directions.
// A started second is dropped.
int TaskCenter::loopTaskResetLeftTime() const {
  return int(QelCalendar::leftTomorrowSecond(TimeCenter::timestamp() * 1000) / 1000);
}
