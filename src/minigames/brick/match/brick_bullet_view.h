#pragma once
// A bullet that a piece shoots or drops. It falls through everything except the hero, who blocks it or takes the
// power-up that it carries. If it gets past, the hero loses hit points, unless it came from a chest.
#include "minigames/brick/brick_monster_vo.h"
#include "minigames/brick/match/brick_missile.h"

class BrickBulletView : public BrickMissile {
 public:
  BrickBulletView(BrickGround& ground, const BrickMonsterVo& shooter, Point place, bool aslant, int buffType = 0);

  const int buffType;  // a BrickBuffs::Type; 0: no power-up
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
