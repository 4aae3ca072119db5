#include "minigames/brick/match/brick_missile.h"

#include "framework/frames/bit_movie_clip.h"
#include "minigames/brick/match/brick_ground.h"

BrickMissile::BrickMissile(BrickGround& ground, double size, Point place, double speed)
    : BrickActor(ground, {-size / 2, -size / 2, size, size}, place), speed(speed) {
  engine->setBoard(0, BrickGround::BOTTOM, 0, BrickGround::WIDTH);
}

void BrickMissile::fly(Point velocity) {
  engine->speedX = velocity.x;
  engine->speedY = velocity.y;
  faceAhead();
}

double BrickMissile::getYSpeed(double speedX) const { return std::sqrt(speed * speed - speedX * speedX); }

void BrickMissile::destroy() {
  gone = true;
  dispose();
}

BrickMissile::Edge BrickMissile::advance() {
  bool falling = engine->speedY > 0;
  if (!engine->step(refTo(this), true, true)) return NO_EDGE;
  // In a corner, the ball or bullet hits the side and the bottom one after the other. Sending it upwards after the
  // first hit makes both count as a single miss.
  bool missed = falling && y > BrickGround::BOTTOM_LINE;
  if (missed) engine->speedYDirection(-1);
  faceAhead();
  return missed ? PAST_THE_HERO : EDGE;
}

void BrickMissile::sendHit() { ground.playOnce("mov.hit", centre())->rotation = engine->valueAng(); }
