/*
 * Answers questions about a stage or chapter by combining its number with the tables and the
 * player's progress.
 */
#include "minigames/brick/brick_stage.h"

#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_master_vo.h"

bool BrickStage::unlock() const { return BrickDataCenter::master().checkStageUnlock(level); }
bool BrickStage::finish() const { return BrickDataCenter::master().checkStageFinish(level); }
int BrickStage::point() const { return BrickDataCenter::master().getStagePoint(level); }

int BrickStage::stageMoney() const {
  return BrickDataCenter::data["stageMoneyStart"].whole() + level * BrickDataCenter::data["stageMoneyAdd"].whole();
}

const Value& BrickStage::monsters() const { return BrickDataCenter::mon["stages"][level]; }
const Value& BrickStage::tips() const { return BrickDataCenter::mon["stageTips"][level]; }
// The final stage is the one whose successor has no entry, so the table alone decides how many
// stages there are.
bool BrickStage::isFinalStage() const { return BrickDataCenter::mon["stages"][level + 1].none(); }
bool BrickStage::isChapeterEnd() const { return level % BrickDataCenter::ChapterStageNum() == 0; }

// A chapter opens with its first stage. With 10 stages per chapter, chapter 3 asks for stage (3 -
// 1) * 10 + 1 = 21.
bool BrickChapterVo::unlock() const {
  return BrickDataCenter::master().checkStageUnlock((chapter - 1) * BrickDataCenter::ChapterStageNum() + 1);
}
