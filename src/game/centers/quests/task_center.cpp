#include "game/centers/quests/task_center.h"

#include <algorithm>

#include "game/centers/session/game.h"
#include "game/model/task_vo.h"

namespace {
template <class Test>
Ref<TaskVo> first(const Test& test) {
  auto at = std::ranges::find_if(Master->tasks, [&](auto& task) { return test(*task); });
  return at == Master->tasks.end() ? nullptr : *at;
}
}  // namespace

Ref<TaskCenter> TaskCenter::getIns() { return getInstanceOrCreate<TaskCenter>(); }

Ref<TaskVo> TaskCenter::getTaskByTaskData(const Value& record) {
  auto task = make<TaskVo>();
  task->id = record["id"].whole();
  task->typeId = record["typeId"].text();
  task->step = record["curStep"].whole() - 1;
  task->stepValue = record["stepValue"].whole();
  task->recieved = true;
  if (task->step < int(task->steps().list().size())) task->stepVo = task->getStepVo(task->step);
  return task;
}

Ref<TaskVo> TaskCenter::getTaskById(int id) const {
  return first([&](const TaskVo& task) { return task.id == id; });
}
Ref<TaskVo> TaskCenter::getLocalTaskByTypeId(const std::string& typeId) const {
  return first([&](const TaskVo& task) { return task.typeId == typeId; });
}
