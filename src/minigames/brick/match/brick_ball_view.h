#pragma once
// The hero's weapon in flight. A main ball is returned by the hero, and the last one costs life when it gets past; a
// skill's shot ignores the hero and ends at its first hit, or when it turns down. Either may carry one blast.
#include "minigames/brick/match/brick_missile.h"

class BitMovieClip;
class BrickMonsterView;

class BrickBallView : public BrickMissile {
 public:
  enum Blast { NO_BLAST, SMALL_BLAST, BIG_BLAST };

  // It starts upwards, somewhat aslant. With a picture of its own it is a skill's shot.
  BrickBallView(BrickGround& ground, Point place, std::string picture = {});

  const bool isBullet;  // a skill's shot

  void step();
  void hold();  // hidden in the hero's hand, until release() or until the player has waited too long
  void release();
  bool held() const { return maxlock_ > 0; }
  Blast blast() const { return blast_; }
  void installBoom(Blast blast);

 protected:
  void created() override;

 private:
  void waitInHand();
  void missed();
  void bounceOffHero();
  BrickMonsterView* target() const;
  void bounceOff(const Rect& piece, const Rect& before);
  void sendBoom();

  std::string picture_;
  Blast blast_ = NO_BLAST;
  Ref<BitMovieClip> boomui_;
  int maxlock_ = 0;      // frames until a held ball leaves by itself
  int hitherolock_ = 0;  // frames until the hero can return it again
};
