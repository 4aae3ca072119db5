#pragma once
// The keeper's quests: finding the next ones, receiving them, handing in their steps, completing them, and the daily
// commissions. Every change of the list is announced as TASK_CHANGE.
#include <set>

#include "framework/hook.h"
#include "game/centers/keeper_center.h"
#include "game/model/master.h"
#include "game/net/background_request.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class RewardResultVo;

inline Hook<> updateLoopTaskBoard{"commission board"};  // called when a commission was taken or completed

class TaskCenter : public KeeperCenter {
 public:
  static Ref<TaskCenter> getIns();
  static Ref<TaskVo> getTaskByTaskData(const Value& record);

  // Requests the quests that follow from completed ones. If `unlocks` is set, the quests in this list are offered
  // instead of those that the client has found. Its entries are {prev, taskTypeId}.
  void autoCheckNewTask(const Value& unlocks = {});
  // Called at login: offers quests that are unlocked, but not received. Returns true if there was one.
  bool checkReceivableTask();
  void addLocalTask(const Ref<TaskVo>& task);              // updates the quest if the keeper already has it
  Ref<TaskVo> unlockLocalTask(const std::string& typeId);  // offers the quest; returns null if it is unknown or closed

  void receiveTask(const std::string& typeId, bool show = true, const Callback<>& done = {},
                   const Refused& refused = {});
  using HandedIn = Callback<const Ref<RewardResultVo>&>;  // the reward is already applied; null if the step has none
  // Hands in the quest's current step. Also moves the quest to the next step, unless the current one ends with a story.
  void finishStep(const Ref<TaskVo>& task, bool showReward = false, const HandedIn& done = {},
                  const Refused& refused = {});
  // Moves the quest past this step. Does nothing if the quest is already beyond it.
  void completeLocalStep(const Ref<TaskVo>& task, int step);
  // `revealed` is called after the reward has been shown.
  void finishTask(int id, const std::string& typeId, const Callback<>& done = {}, const Refused& refused = {},
                  const Callback<>& revealed = {});

  // Call these after the keeper has done or gained something. They announce goals that are reached, and hand in steps
  // that don't end with a story.
  bool activityLockStatus(const std::string& key);  // `key`: an action from GSub; returns true if a step required it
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

  // These return null if there is no such quest. Quests are found by type whether they are offered or received.
  Ref<TaskVo> getTaskById(int id) const { return Master->task(id); }
  Ref<TaskVo> getLocalTaskByTypeId(const std::string& typeId) const { return Master->task(typeId); }
  Ref<TaskVo> getTaskByType(const std::string& typeId) const { return getLocalTaskByTypeId(typeId); }
  Ref<TaskVo> getProcessTask(const std::string& typeId) const { return getLocalTaskByTypeId(typeId); }
  Ref<TaskVo> getTaskByPosition(const std::string& pos) const;
  bool hasTaskByPosition(const std::string& pos) const;  // includes places inside `pos`
  bool hasTaskByOtherCity(int city) const;
  bool hasTaskFinish() const;
  // Received quests: first those that can be completed, then main quests, then the others, newest first.
  std::vector<Ref<TaskVo>> getTaskListData() const;

 private:
  struct HandIn {
    Ref<TaskVo> task;
    int step;
    std::vector<int64_t> ids;  // bag entries or monsters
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

  BackgroundRequest resetRequest_{1000};
  // Ids of quests whose step is being handed in, so that it isn't handed in twice: one reward may reach the same goal
  // several times.
  std::set<int> handingIn_;
};
