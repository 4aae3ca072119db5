#pragma once
// What balls and bullets share: they fly straight at a steady speed, in pixels a frame, and bounce off the field's
// edges. Their place is their middle.
#include "framework/maths/engine2d.h"
#include "minigames/brick/match/brick_actor.h"

class BrickMissile : public BrickActor {
 public:
  BrickMissile(BrickGround& ground, double size, Point place, double speed);

  const double speed;
  const Ref<Engine2D> engine = make<Engine2D>();

  void fly(Point velocity);  // and faces that way
  void destroy();

 protected:
  enum Edge { NO_EDGE, EDGE, PAST_THE_HERO };
  Edge advance();
  double getYSpeed(double speedX) const;  // what that leaves of its speed
  void faceAhead() { rotation = engine->valueAng(); }
  void sendHit();
};
