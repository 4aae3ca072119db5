#pragma once
// The chapter, stage and hero that the player has chosen. They are remembered until the keeper logs out.
#include "framework/drivers/jumper.h"
#include "game/centers/keeper_center.h"
#include "minigames/brick/brick_hero_vo.h"
#include "minigames/brick/brick_stage.h"

class BrickGroundCenter : public KeeperCenter {
 public:
  static auto getInstance() { return getInstanceOrCreate<BrickGroundCenter>(); }

  Ref<BrickChapterVo> selectChapter = make<BrickChapterVo>();
  Ref<BrickStage> selectStage = make<BrickStage>(1);
  Ref<BrickHeroVo> p1 = make<BrickHeroVo>(1);
  Jumper saveJump{1};  // sends the save to the server after every second win
};
