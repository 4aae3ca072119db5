#pragma once
// A piece on the field. It never moves, and loses hit points when balls hit it. Creatures shoot at intervals, chests
// when they break.
#include "minigames/brick/brick_monster_vo.h"
#include "minigames/brick/match/brick_actor.h"

class BitMovieClip;
class BrickBallView;

class BrickMonsterView : public BrickActor {
 public:
  BrickMonsterView(BrickGround& ground, BrickMonsterVo vo, Point place);

  BrickMonsterVo vo;
  Ref<BitMovieClip> ui;

  void hit(const BrickBallView& ball);
  void cast(int skill);

 protected:
  void created() override;

 private:
  void tick();
  void die();
  void vanish();
};
