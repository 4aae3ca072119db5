#pragma once
// The hero on the field: runs along the bottom and catches balls and bullets on a plank. Its skill cools down by
// catches, not by time.
#include "minigames/brick/brick_hero_vo.h"
#include "minigames/brick/match/brick_actor.h"
#include "minigames/brick/match/brick_buffs.h"

class BitMovieClip;
class BrickBaseSkill;

class BrickHeroView : public BrickActor {
 public:
  BrickHeroView(BrickGround& ground, Ref<BrickHeroVo> vo);

  const Ref<BrickHeroVo> vo;
  Ref<BrickBuffs> buffs;

  double speed() const { return baseSpeed_ * buffs->speedFactor(); }  // pixels a frame
  void step(int direction);
  void caught();

  int cd() const { return cd_; }  // catches until the skill is ready
  bool startSkill();

 protected:
  void created() override;

 private:
  void cd(int catches);
  void secondHandler();

  Ref<BitMovieClip> readyMark_;
  Ref<BrickBaseSkill> skill_;
  double baseSpeed_;
  int cd_ = 0;
};
