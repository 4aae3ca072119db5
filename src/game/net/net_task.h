#pragma once
// Quests. `taskId` is the keeper's own quest, `taskTypeId` its row in the table.
#include "game/net/net_requests.h"

class NetTask : public NetService<NetTask> {
 public:
  static constexpr const char *GET_TASK = "taskService/taskReceive", *FINISH_STEP = "taskService/taskCompleteStep",
                              *FINISH_TASK = "taskService/taskComplete", *RESET_LOOPTASK = "taskService/taskLoopFlush",
                              *GET_LOOPTASK = "taskService/taskLoopReceive", *TASK_UPDATE = "taskService/taskUpdate";

  void getTask(const std::string& taskTypeId, const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(GET_TASK, {{"taskTypeId", taskTypeId}}, give(onComplete, "task"), onFail);
  }
  // Hands in items or monsters (a list of ids, or none), or the report of a battle. Back come the reward and the reply.
  void finishStep(int taskId, const std::string& taskTypeId, const Value& removeIds, const Value& battleData,
                  const Callback<const Value&, const Value&>& onComplete, const OnFail& onFail = {});
  // reward, nextTasks, unlockTasks, unlockStages
  void finishTask(int taskId, const std::string& taskTypeId,
                  const Callback<const Value&, const Value::List&, const Value::List&, const Value::List&>& onComplete,
                  const OnFail& onFail = {}) {
    post(FINISH_TASK, {{"taskId", taskId}, {"taskTypeId", taskTypeId}},
         give(onComplete, "reward", "nextTasks", "unlockTasks", "unlockStages"), onFail);
  }
  void resetLoopTask(const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {  // quest types by city
    post(RESET_LOOPTASK, {}, give(onComplete, "loopTask"), onFail);
  }
  void getLoopTask(const std::string& taskTypeId, int city, const Callback<const Value&>& onComplete,
                   const OnFail& onFail = {}) {
    post(GET_LOOPTASK, {{"taskTypeId", taskTypeId}, {"city", city}}, give(onComplete, "task"), onFail);
  }
  // In the background. The first two hold {prev, taskTypeId}, the last one ids; back come the types unlocked and the
  // quests received.
  void updateTask(const Value::List& unlockTasks, const Value::List& receiveTasks, const Value::List& removeTasks,
                  const Callback<const Value::List&, const Value::List&>& onComplete, const OnFail& onFail = {}) {
    post(TASK_UPDATE, {{"unlockTasks", unlockTasks}, {"receiveTasks", receiveTasks}, {"removeTasks", removeTasks}},
         give(onComplete, "unlockTasks", "receiveTasks"), onFail, {.waiting = false});
  }
};
