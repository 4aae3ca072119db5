#pragma once
// Motion with speeds per frame, damping and gravity: the glide after a drag, a unit that is knocked back, a ball. Its
// owner calls step(), normally once per frame.
#include "runtime/display/node.h"

class Engine2D : public Object {
 public:
  explicit Engine2D(double speedX = 0, double speedY = 0, double speedRotation = 0, double gravity = 0, double k = 1)
      : speedX(speedX), speedY(speedY), speedRotation(speedRotation), gravity(gravity), k(k) {}

  double speedX, speedY;  // pixels per step
  double speedRotation;   // degrees per step
  double gravity;         // added to speedY after each move
  double k;               // factor for all speeds at the start of each step
  double minSpeed = 0.1;  // a speed below this at the end of a step becomes 0
  // The edges at which step() makes the display object turn back; initially those of the stage.
  double boardMinX = 0, boardMaxX = 0, boardMinY = 0, boardMaxY = 0;

  void setRotationSpeed(double speed, double rotation);  // `rotation`: direction of the motion, in degrees
  void setBoard(double top, double bottom, double left, double right);
  double valueRed() const;                  // direction of the motion, in radians
  double valueAng() const;                  // direction of the motion, in degrees
  void speedXDirection(int direction = 1);  // keeps the speed and sets its sign
  void speedYDirection(int direction = 1);
  void speedRotationDirection(int direction = 1);
  bool hasSpeed() const { return speedX != 0 || speedY != 0 || speedRotation != 0; }

  // Stops the view at the edges of the rectangle.
  void autoSetSpeedByViewInRect(const Ref<Node>& view, const Rect& rec);
  // Returns true if the display object was outside the board on a tested axis; its speed then points inwards.
  bool step(const Ref<Node>& dis, bool hitBoardTestH = false, bool hitBoardTestV = false);

 protected:
  void created() override;
};
