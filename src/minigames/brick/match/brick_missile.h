#pragma once
// The base of balls and bullets. They fly in a straight line with a constant speed in px per frame, and bounce off the
// edges of the field. Their position is their centre.
#include "framework/maths/engine2d.h"
#include "minigames/brick/match/brick_actor.h"

class BrickMissile : public BrickActor {
 public:
  BrickMissile(BrickGround& ground, double size, Point place, double speed);

  const double speed;
  const Ref<Engine2D> engine = make<Engine2D>();

  void fly(Point velocity);  // also turns the picture in that direction
  void destroy();

 protected:
  enum Edge { NO_EDGE, EDGE, PAST_THE_HERO };
  Edge advance();
  double getYSpeed(double speedX) const;  // the vertical speed if the horizontal speed is speedX
  void faceAhead() { rotation = engine->valueAng(); }
  void sendHit();
};
