#pragma once
// Where the battle of a stage or of a quest's step comes from. Boss and arena battles have none.
#include "runtime/core/fields.h"

struct TaskStepRow;

struct BattleType {
  static constexpr const char *TASK_BATTLE = "task", *STAGE_BATTLE = "stage", *PVE_BATTLE = "pve",
                              *BOSS_BATTLE = "boss";
};

class BattlePosition : public Object, public IFields {
 public:
  std::string battleType, stageId, stageLevel, taskTypeId;
  int taskStep = 0;
  FIELDS(IFields, battleType, stageId, stageLevel, taskTypeId, taskStep)

  bool isStageBattle() const;      // a stage, or a step that asks to pass one
  std::string getStageId() const;  // of that stage, else empty; the next too
  std::string getStageLevel() const;
  const Value& getBattleData() const;  // records of the tables
  const Value& getRewardData() const;

 private:
  const TaskStepRow& step() const;  // an empty one unless it is a quest's
  bool ofStage() const { return battleType == BattleType::STAGE_BATTLE; }
};
