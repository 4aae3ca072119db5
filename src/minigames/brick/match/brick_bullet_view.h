#pragma once
// What a piece shoots or drops. It falls through everything but the hero, who blocks it or takes the power-up that it
// carries. What gets past costs life, unless it is a chest's gift.
#include "minigames/brick/brick_monster_vo.h"
#include "minigames/brick/match/brick_missile.h"

class BrickBulletView : public BrickMissile {
 public:
  BrickBulletView(BrickGround& ground, const BrickMonsterVo& shooter, Point place, bool aslant, int buffType = 0);

  const int buffType;  // one of BrickBuffs; 0: none
  const int atk;
  const bool harmless;

  void step();

 protected:
  void created() override;

 private:
  void caught();
  int skill_;
  bool aslant_;
};
