#pragma once
// Requests of the quests and of the daily commissions.
#include "game/net/net_service.h"

class NetTask : public NetService {
 public:
  static Ref<NetTask> getIns();

  using StepFinished = Callback<const Value&, const Value&>;  // the step's reward (a stage's comes first), the reply
  // reward, nextTasks, unlockTasks, unlockStages
  using Finished = Callback<const Value&, const Value&, const Value&, const Value&>;
  using Updated = Callback<const Value&, const Value&>;  // unlockTasks, receiveTasks

  void getTask(const std::string& taskTypeId, const Callback<const Value&>& done, const Refused& refused = {});
  // removeIds: a list, or none. battleData: the report of the step's battle, or none.
  void finishStep(int taskId, const std::string& taskTypeId, const Value& removeIds, const Value& battleData,
                  const StepFinished& done, const Refused& refused = {});
  void finishTask(int taskId, const std::string& taskTypeId, const Finished& done, const Refused& refused = {});
  void resetLoopTask(const Callback<const Value&>& done, const Refused& refused = {});
  void getLoopTask(const std::string& taskTypeId, int city, const Callback<const Value&>& done,
                   const Refused& refused = {});
  // {prev, taskTypeId} for each quest to offer and to receive; ids of those to drop.
  void updateTask(const Value::List& unlockTasks, const Value::List& receiveTasks, const Value::List& removeTasks,
                  const Updated& done, const Refused& refused = {});
};
