#pragma once
// The skills of the heroes. Each shoots upwards; a shot causes the same damage as the hero's ball.
#include "minigames/brick/match/brick_ball_view.h"

class BrickHeroView;

class BrickBaseSkill : public Object {
 public:
  static Ref<BrickBaseSkill> getSkill(int type, BrickHeroView& hero);  // throws if the type is unknown

  BrickBaseSkill(BrickHeroView& hero, int cd) : cd(cd), hero(hero) {}
  const int cd;  // how often the hero must catch a ball between two casts
  virtual void start() = 0;

 protected:
  double shotSpeed() const;
  Point muzzle(double dx = 0, double dy = 0) const;  // a point relative to the middle of the plank's upper edge
  void flash(const std::string& movie, double dy);   // plays a movie at muzzle(0, dy) that follows the hero
  void shoot(const std::string& picture, Point from, Point velocity,
             BrickBallView::Blast blast = BrickBallView::NO_BLAST);

  BrickHeroView& hero;
};
