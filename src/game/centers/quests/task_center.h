#pragma once
// The keeper's quests: which come next, receiving them, handing in their steps, completing them, and the daily
// commissions. Every change of the list is announced as TASK_CHANGE.
#include <set>

#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/model/master.h"
#include "game/net/own_question.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RewardResultVo;

inline Hook<> updateLoopTaskBoard{"commission board"};  // a commission was taken or completed

class TaskCenter : public KeeperCenter {
 public:
  static Ref<TaskCenter> getIns();
  static Ref<TaskVo> getTaskByTaskData(const Value& record);

  // Asks for what completed quests lead to. `unlocks`: a list of {prev, taskTypeId} to offer, in place of those found.
  void autoCheckNewTask(const Value& unlocks = {});
  bool checkReceivableTask();                  // at login: offers what is unlocked and not held; whether there was any
  void addLocalTask(const Ref<TaskVo>& task);  // one that is held already is brought up to date
  Ref<TaskVo> unlockLocalTask(const std::string& typeId);  // offers it; null for one that is unknown or closed

  void receiveTask(const std::string& typeId, bool show = true, const Callback<>& done = {},
                   const Refused& refused = {});
  using HandedIn = Callback<const Ref<RewardResultVo>&>;  // already granted; null when the step has none
  // Moves the quest on by itself, unless the step has a story to end with.
  void finishStep(const Ref<TaskVo>& task, bool showReward = false, const HandedIn& done = {},
                  const Refused& refused = {});
  // Moves the quest past the step of that index; nothing when it has moved on already.
  void completeLocalStep(const Ref<TaskVo>& task, int step);
  // `revealed` comes when the reward has been shown.
  void finishTask(int id, const std::string& typeId, const Callback<>& done = {}, const Refused& refused = {},
                  const Callback<>& revealed = {});

  // What the keeper has just done or gained: goals are announced, and handed in where no story waits.
  bool activityLockStatus(const std::string& key);  // whether a step was waiting for it
  void activityMonsterNum(int monType);
  void activityItemNum(int itemType);
  void activityMoneyNum();

  // Commissions are renewed ten seconds after midnight.
  void autoCheckResetLoopTask();
  void resetLoopTask();
  void getLoopTask(const std::string& typeId, int city, const Callback<const Ref<TaskVo>&>& done = {},
                   const Refused& refused = {});
  int loopTaskResetLeftTime() const;  // seconds
  bool resetingLoopTask = false;

  // null when there is none; by type: offered or received
  Ref<TaskVo> getTaskById(int id) const { return Master->task(id); }
  Ref<TaskVo> getLocalTaskByTypeId(const std::string& typeId) const { return Master->task(typeId); }
  Ref<TaskVo> getTaskByType(const std::string& typeId) const { return getLocalTaskByTypeId(typeId); }
  Ref<TaskVo> getProcessTask(const std::string& typeId) const { return getLocalTaskByTypeId(typeId); }
  Ref<TaskVo> getTaskByPosition(const std::string& pos) const;
  bool hasTaskByPosition(const std::string& pos) const;  // there, or at a place inside it
  bool hasTaskByOtherCity(int city) const;
  bool hasTaskFinish() const;
  std::vector<Ref<TaskVo>> getTaskListData() const;  // received ones: finishable, main, then the newest first

 private:
  struct HandIn {
    Ref<TaskVo> task;
    int step;
    std::vector<int64_t> ids;  // of bag entries or monsters
    bool showReward;
  };
  void updated(const Value& unlockTasks, const Value& receiveTasks);
  void received(const Ref<TaskVo>& task, bool show, const Callback<>& done, const Value& record);
  void handedIn(const HandIn& handIn, const HandedIn& done, const Value& reward, const Value& reply);
  void handInRefused(int id, const Refused& refused);
  void finished(const Ref<TaskVo>& task, const Callback<>& done, const Callback<>& revealed, const Value& reward,
                const Value& nextTasks, const Value& unlockTasks, const Value& unlockStages);
  void showOpenCity(const std::string& name, const Callback<>& then);
  void checkGoals(const std::vector<Ref<TaskVo>>& tasks, bool showReward);
  void handInNext(const std::vector<Ref<TaskVo>>& tasks, bool showReward);
  void loopTasksReset(const Value& loopTask);
  void resetRefused() { resetingLoopTask = false; }
  void loopTaskTaken(int city, const Callback<const Ref<TaskVo>&>& done, const Value& record);

  OwnQuestion resetQuestion_{1000};
  std::set<int> handingIn_;  // quests whose step is with the server: one reward may reach a goal several times
};
