#include "game/net/net_task.h"

Ref<NetTask> NetTask::getIns() { return getInstanceOrCreate<NetTask>(); }

void NetTask::getTask(const std::string& taskTypeId, const Callback<const Value&>& done, const Refused& refused) {
  ask("taskService/taskReceive", {{"taskTypeId", taskTypeId}}, done, refused, {"task"});
}

void NetTask::finishStep(int taskId, const std::string& taskTypeId, const Value& removeIds, const Value& battleData,
                         const StepFinished& done, const Refused& refused) {
  auto body = Value::object({{"taskId", taskId}, {"removeIds", removeIds}, {"taskTypeId", taskTypeId}});
  if (!battleData.none()) (*body.map())["battleData"] = battleData;
  auto unpack = [done](const Value& reply) {
    done(reply[reply["stageReward"].none() ? "reward" : "stageReward"], reply);
  };
  NetCenter::getIns()->send("taskService/taskCompleteStep", body, unpack, {}, refused);
}

void NetTask::finishTask(int taskId, const std::string& taskTypeId, const Finished& done, const Refused& refused) {
  ask("taskService/taskComplete", {{"taskId", taskId}, {"taskTypeId", taskTypeId}}, done, refused,
      {"reward", "nextTasks", "unlockTasks", "unlockStages"});
}

void NetTask::resetLoopTask(const Callback<const Value&>& done, const Refused& refused) {
  ask("taskService/taskLoopFlush", {}, done, refused, {"loopTask"});
}

void NetTask::getLoopTask(const std::string& taskTypeId, int city, const Callback<const Value&>& done,
                          const Refused& refused) {
  ask("taskService/taskLoopReceive", {{"taskTypeId", taskTypeId}, {"city", city}}, done, refused, {"task"});
}

void NetTask::updateTask(const Value::List& unlockTasks, const Value::List& receiveTasks,
                         const Value::List& removeTasks, const Updated& done, const Refused& refused) {
  ask("taskService/taskUpdate",
      {{"unlockTasks", unlockTasks}, {"receiveTasks", receiveTasks}, {"removeTasks", removeTasks}}, done, refused,
      {"unlockTasks", "receiveTasks"}, {.waiting = false, .quiet = true});
}
