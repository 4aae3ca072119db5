#pragma once
// Identifies the stage or quest step that a battle belongs to. Boss and arena battles have no position.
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

  bool isStageBattle() const;      // a stage, or a quest step whose goal is to pass a stage
  std::string getStageId() const;  // id of that stage; empty for other battles, as is getStageLevel()
  std::string getStageLevel() const;
  const Value& getBattleData() const;  // the battle's record in the tables
  const Value& getRewardData() const;

 private:
  const TaskStepRow& step() const;  // an empty row unless the battle belongs to a quest
  bool ofStage() const { return battleType == BattleType::STAGE_BATTLE; }
};
