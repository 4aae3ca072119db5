#pragma once
// A quest that is offered to the keeper, or that the keeper has received. It stores the progress; everything else comes
// from the quest's row. TaskCenter moves it from step to step.
#include <optional>

#include "game/model/server_record.h"
#include "game/tables/quest_rows.h"

class ConditionVo;
class RewardVo;
class TaskVo;
template <class Row>
class Rows;

struct TaskType {
  static constexpr int STORY_MAIN = 1, STORY_SUB = 2, EVENT_TASK = 3, LOOP_TASK = 4, ENTANGLE_TASK = 5;
  static std::string name(int type);
};

struct TaskStatusType {  // the kinds of goals that steps have
  static constexpr const char *KILL_MONSTER = "killMonster", *GET_MONSTER = "getMonster", *GET_MONEY = "getMoney",
                              *GET_ITEM = "getItem", *PASS_STAGE = "passStage", *PASS_LEVEL = "passLevel",
                              *UNLOCK_MONSTER = "unlockMonster", *NONE = "none", *SYS_LOCK = "sysLock",
                              *BATTLE = "battle";
  static bool isNone(const std::string& kind) { return kind == NONE || kind == PASS_STAGE || kind == BATTLE; }
};

// One step of a quest, or the start step, which is shown while the quest is on offer.
class TaskStepVo : public Object {
 public:
  struct Process {
    int have, need;
  };
  struct StageBattle {
    std::string stageid;
    int level;
  };

  int taskid = 0;
  int taskStep = 0;
  std::string taskTypeId;
  bool isStartStep = false;

  const TaskStepRow& table() const;
  std::string name() const { return table().name; }
  std::string des() const;
  std::string position() const { return table().position; }  // the place where the step is played
  std::string npc() const { return table().npc; }
  std::string story() const { return table().story; }
  std::string afterStory() const { return table().afterStory; }
  bool auto_() const { return table().auto_; }
  std::string statusType() const { return table().statusType; }
  const Value& statusValue() const { return table().statusValue; }
  const Value& unlockStages() const { return table().unlockStages; }
  bool passGuide() const;
  bool canShow() const { return passGuide(); }
  Ref<ConditionVo> getCondition() const;  // null if there is no condition
  bool getPassCondition() const;
  bool hasTalk(const std::string& pos) const;
  bool hasBattle() const;
  bool requiresItems() const;  // includes steps that require eggs
  bool requiresGrownMonsters() const;
  std::optional<StageBattle> isStageBattle() const;
  const Value& battle() const;
  const Value& reward() const;
  bool hasReward() const { return !reward().none(); }
  bool isStatusComplete() const;
  std::optional<Process> statusProcess() const;
  bool canStepComplete() const { return isStatusComplete() && afterStory().empty(); }
  Ref<TaskVo> getTaskVo() const;

 private:
  std::optional<Process> goal() const;  // empty unless the goal is a number to reach
};

class TaskVo : public ServerRecord {
 public:
  FIELDS(ServerRecord, id, typeId, as("curStep", fromOne(step)), stepValue)

  int id = 0;  // 0 while the quest is only on offer
  std::string typeId;
  int step = 0;
  Ref<TaskStepVo> stepVo;  // null after the last step
  int stepValue = 0;
  bool complete = false, recieved = false;

  const TaskRow& table() const;
  std::string name() const { return table().name; }
  std::string curName() const { return name(); }
  std::string des() const { return table().des; }
  std::string shortDes() const { return table().des2; }
  const Rows<TaskStepRow>& steps() const;
  int type() const { return table().type; }
  bool closed() const { return table().closed; }
  const Value& nextTasks() const { return table().nextTasks; }
  const Value& unlockTasks() const { return table().unlockTasks; }
  const Value& unlockStages() const { return table().unlockStages; }
  int taskLevel() const { return table().taskLevel; }
  bool isMain() const { return type() == TaskType::STORY_MAIN; }
  bool hasStartStep() const;
  Ref<TaskStepVo> startStep() const;
  Ref<TaskStepVo> getStepVo(int taskStep = -1) const;
  void enter(int at);   // moves to a step; if there is no such step, the quest has no goals left
  void countFromNow();  // starts counting kills for the current step; the server calls it when the step begins
  std::string getNpcCharaImgSrc() const;
  Ref<RewardVo> reward() const;
  std::string tip() const;
  bool canFinish() const;
  bool finish() const;
  bool isget() const;
  int taskCity() const;
  static int checkTaskCity(const std::string& typeId);
  static int entangleMonType(const std::string& typeId);  // the monster type of a bond quest

 protected:
  void wasRead() override;

 private:
  mutable int cityCache_ = -1;
};
