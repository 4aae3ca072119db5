#pragma once
// The hero on the field, who runs along the bottom and catches balls and bullets with a plank. The cooldown of the
// skill is counted in catches, not in time.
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

  double speed() const { return baseSpeed_ * buffs->speedFactor(); }  // px per frame
  void step(int direction);
  void caught();

  int cd() const { return cd_; }  // number of catches until the skill is ready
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
