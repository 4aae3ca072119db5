/*
 * Moves a display object by speeds that it keeps between calls. step() applies damping, motion and
 * gravity, then turns the speed at the board's edges, whereas autoSetSpeedByViewInRect() puts the
 * view back on the edge and stops it there. The object itself isn't stored, so the caller passes
 * it each time.
 */
#include "framework/maths/engine2d.h"

#include "framework/display/stage_driver.h"
#include "framework/maths/angler.h"

void Engine2D::created() {
  Object::created();
  // Set on creation, so setBoard() has to come later to have an effect.
  boardMaxX = StageDriver::stageWidth();
  boardMaxY = StageDriver::stageHeight();
}

void Engine2D::setRotationSpeed(double speed, double rotation) {
  Point end = Angler::getPointByRotation(0, 0, rotation, speed);
  speedX = end.x;
  speedY = end.y;
}

void Engine2D::setBoard(double top, double bottom, double left, double right) {
  boardMinX = left;
  boardMaxX = right;
  boardMinY = top;
  boardMaxY = bottom;
}

double Engine2D::valueRed() const { return Angler::getP2PAngle(speedX, speedY); }
double Engine2D::valueAng() const { return Angler::getP2P(speedX, speedY); }

// Sets the sign instead of flipping it, so an object that is still outside after one step isn't
// sent outwards again.
static double turned(double speed, int direction) { return direction < 0 ? -std::abs(speed) : std::abs(speed); }
void Engine2D::speedXDirection(int direction) { speedX = turned(speedX, direction); }
void Engine2D::speedYDirection(int direction) { speedY = turned(speedY, direction); }
void Engine2D::speedRotationDirection(int direction) { speedRotation = turned(speedRotation, direction); }

void Engine2D::autoSetSpeedByViewInRect(const Ref<Node>& view, const Rect& rec) {
  if (view->x < rec.x) view->x = rec.x, speedX = 0;
  if (view->x > rec.right()) view->x = rec.right(), speedX = 0;
  if (view->y < rec.y) view->y = rec.y, speedY = 0;
  if (view->y > rec.bottom()) view->y = rec.bottom(), speedY = 0;
}

bool Engine2D::step(const Ref<Node>& dis, bool hitBoardTestH, bool hitBoardTestV) {
  speedX *= k;
  speedY *= k;
  speedRotation *= k;
  dis->x += speedX;
  dis->y += speedY;
  dis->rotation += speedRotation;
  // Added after the move, so it first shows in the next step.
  speedY += gravity;
  bool low = hitBoardTestH && dis->x < boardMinX, high = hitBoardTestH && dis->x > boardMaxX;
  bool above = hitBoardTestV && dis->y < boardMinY, below = hitBoardTestV && dis->y > boardMaxY;
  // Only the speed turns; the position stays outside. With an edge at 100, x = 105 and speedX = 8,
  // the speed becomes -8 and the next undamped step reaches 97.
  if (low || high) speedXDirection(low ? 1 : -1);
  if (above || below) speedYDirection(above ? 1 : -1);
  // This also clears a gravity smaller than minSpeed, so such a gravity can't set a resting object
  // in motion.
  for (double* speed : {&speedX, &speedY, &speedRotation})
    if (std::abs(*speed) < minSpeed) *speed = 0;
  return low || high || above || below;
}
