#pragma once
// Requests of the quests and the daily commissions.
#include "game/net/net_service.h"

class NetTask : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetTask>(); }

  // Arguments: the reward of the step or of its stage, and the whole reply.
  using StepFinished = Callback<const Value&, const Value&>;
  // Arguments: reward, nextTasks, unlockTasks, unlockStages.
  using Finished = Callback<const Value&, const Value&, const Value&, const Value&>;
  using Updated = Callback<const Value&, const Value&>;  // arguments: unlockTasks, receiveTasks

  void getTask(const std::string& taskTypeId, const Reply& done, const Refused& refused = {}) {
    request("taskService/taskReceive", {{"taskTypeId", taskTypeId}}, done, refused, {"task"});
  }
  // removeIds: a list or null. battleData: the report of the step's battle, or null.
  void finishStep(int taskId, const std::string& taskTypeId, const Value& removeIds, const Value& battleData,
                  const StepFinished& done, const Refused& refused = {}) {
    auto body = Value::object({{"taskId", taskId}, {"removeIds", removeIds}, {"taskTypeId", taskTypeId}});
    if (!battleData.none()) body.set("battleData", battleData);
    auto unpack = [done](const Value& reply) {
      done(reply[reply["stageReward"].none() ? "reward" : "stageReward"], reply);
    };
    NetCenter::getIns()->send("taskService/taskCompleteStep", body, unpack, {}, refused);
  }
  void finishTask(int taskId, const std::string& taskTypeId, const Finished& done, const Refused& refused = {}) {
    request("taskService/taskComplete", {{"taskId", taskId}, {"taskTypeId", taskTypeId}}, done, refused,
            {"reward", "nextTasks", "unlockTasks", "unlockStages"});
  }
  void resetLoopTask(const Reply& done, const Refused& refused = {}) {
    request("taskService/taskLoopFlush", {}, done, refused, {"loopTask"}, {.once = true});
  }
  void getLoopTask(const std::string& taskTypeId, int city, const Reply& done, const Refused& refused = {}) {
    request("taskService/taskLoopReceive", {{"taskTypeId", taskTypeId}, {"city", city}}, done, refused, {"task"});
  }
  // Sends {prev, taskTypeId} for each quest to offer or to receive, and the ids of quests to remove.
  void updateTask(const Value::List& unlockTasks, const Value::List& receiveTasks, const Value::List& removeTasks,
                  const Updated& done, const Refused& refused = {}) {
    request("taskService/taskUpdate",
            {{"unlockTasks", unlockTasks}, {"receiveTasks", receiveTasks}, {"removeTasks", removeTasks}}, done, refused,
            {"unlockTasks", "receiveTasks"}, {.waiting = false, .quiet = true});
  }
};
