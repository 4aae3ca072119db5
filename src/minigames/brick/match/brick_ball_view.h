#pragma once
// A ball of the hero. The hero returns main balls; if the last one gets past, the hero loses hit points. The shots of
// skills are also balls, but ignore the hero and end at their first hit or when they turn downwards. Balls of both
// kinds can carry a blast.
#include "minigames/brick/match/brick_missile.h"

class BitMovieClip;
class BrickMonsterView;

class BrickBallView : public BrickMissile {
 public:
  enum Blast { NO_BLAST, SMALL_BLAST, BIG_BLAST };

  // The ball starts upwards at a small random angle. If `picture` is set, it is the shot of a skill.
  BrickBallView(BrickGround& ground, Point place, std::string picture = {});

  const bool isBullet;  // true: the shot of a skill

  void step();
  void hold();  // the hero holds the ball until release() or until a time limit is reached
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
  int maxlock_ = 0;      // frames until a held ball is released automatically
  int hitherolock_ = 0;  // frames until the hero can return the ball again
};
