#pragma once
// What the player has picked on the way to a match. It lasts from one visit to the next.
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
  Jumper saveJump{1};  // every second win goes to the server at once
};
