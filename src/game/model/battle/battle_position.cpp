/*
 * Finds the table data for a battle. A stage battle is looked up through StageVo, and everything
 * else goes through step(), whose empty row spares the other methods a check for battles without a
 * quest.
 */
#include "game/model/battle/battle_position.h"

#include "game/model/stage_vo.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"

const TaskStepRow& BattlePosition::step() const {
  // Static, because the method returns a reference that must outlive the call.
  static const TaskStepRow none;
  return battleType == BattleType::TASK_BATTLE ? Table::task_info[taskTypeId].steps.get(taskStep) : none;
}

bool BattlePosition::isStageBattle() const { return ofStage() || step().statusType == "passStage"; }

std::string BattlePosition::getStageId() const {
  return ofStage() ? stageId : isStageBattle() ? step().statusValue["stage"].text() : "";
}

std::string BattlePosition::getStageLevel() const {
  return ofStage() ? stageLevel : isStageBattle() ? step().statusValue["level"].text() : "";
}

// A quest step whose goal is to pass a stage still uses the battle of the step itself, although
// getStageId() names the stage.
const Value& BattlePosition::getBattleData() const {
  return ofStage() ? make<StageVo>(stageId)->getBattle(Value(stageLevel).whole()) : step().battle;
}

const Value& BattlePosition::getRewardData() const {
  return ofStage() ? make<StageVo>(stageId)->getReward(Value(stageLevel).whole()) : step().reward;
}
