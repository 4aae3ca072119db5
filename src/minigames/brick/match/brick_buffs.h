#pragma once
// The power-ups that the hero catches. COINS, HEAL and TWIN act at once. The others last for a while and occupy one of
// two slots, one for blasts and one for the hero's speed; a new power-up replaces the one in its slot. Their time
// continues during a pause.
#include "minigames/brick/match/brick_ball_view.h"

class BrickBuffs : public Object {
 public:
  enum Type { BIG_BLASTS = 1, COINS, HEAL, HASTE, SLOW, SMALL_BLASTS, WEB, TWIN };
  explicit BrickBuffs(BrickGround& ground) : ground_(ground) {}

  void start(int type);
  double speedFactor() const { return speedFactor_; }

 private:
  void show(int picture);
  void arm(BrickBallView::Blast blast);
  void setSpeed(double factor) { speedFactor_ = factor; }
  void coins();
  void heal();
  void twin();

  BrickGround& ground_;
  double speedFactor_ = 1;
};
