#pragma once
// The heroes' skills. Each sends shots up the field, which hit as hard as the hero's ball.
#include "minigames/brick/match/brick_ball_view.h"

class BrickHeroView;

class BrickBaseSkill : public Object {
 public:
  static Ref<BrickBaseSkill> getSkill(int type, BrickHeroView& hero);  // throws for a type that there isn't

  BrickBaseSkill(BrickHeroView& hero, int cd) : cd(cd), hero(hero) {}
  const int cd;  // catches between two casts
  virtual void start() = 0;

 protected:
  double shotSpeed() const;
  Point muzzle(double dx = 0, double dy = 0) const;  // from the middle of the plank's upper edge
  void flash(const std::string& movie, double dy);   // on the hero, from there
  void shoot(const std::string& picture, Point from, Point velocity,
             BrickBallView::Blast blast = BrickBallView::NO_BLAST);

  BrickHeroView& hero;
};
