#pragma once
// Motion with speeds per frame, damping and gravity: the glide after a drag, a unit that is knocked back, a ball. Its
// owner steps it, normally once a frame.
#include "runtime/display/node.h"

class Engine2D : public Object {
 public:
  explicit Engine2D(double speedX = 0, double speedY = 0, double speedRotation = 0, double gravity = 0, double k = 1)
      : speedX(speedX), speedY(speedY), speedRotation(speedRotation), gravity(gravity), k(k) {}

  double speedX, speedY;                                              // pixels a step
  double speedRotation;                                               // degrees a step
  double gravity;                                                     // added to speedY after each move
  double k;                                                           // factor on all speeds at the start of each step
  double minSpeed = 0.1;                                              // what ends a step below it stands still
  double boardMinX = 0, boardMaxX = 0, boardMinY = 0, boardMaxY = 0;  // the stage, when made

  void setRotationSpeed(double speed, double rotation);  // degrees
  void setBoard(double top, double bottom, double left, double right);
  double valueRed() const;                  // where it is heading, in radians
  double valueAng() const;                  // the same in degrees
  void speedXDirection(int direction = 1);  // keeps the speed, sets its sign
  void speedYDirection(int direction = 1);
  void speedRotationDirection(int direction = 1);
  bool hasSpeed() const { return speedX != 0 || speedY != 0 || speedRotation != 0; }

  // Stops the view at the sides of the rectangle.
  void autoSetSpeedByViewInRect(const Ref<Node>& view, const Rect& rec);
  // True when the display was outside the board on a tested axis; its speed then points inwards.
  bool step(const Ref<Node>& dis, bool hitBoardTestH = false, bool hitBoardTestV = false);

 protected:
  void created() override;
};
