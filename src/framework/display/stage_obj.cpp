/*
 * Tests collisions and distances on `hitrect`, a copy of `rect` shifted by the object's position.
 * Since updateRect() alone refreshes it, moving or reset() leaves the old rectangle in use until
 * then. Only its position is refreshed; the size stays as constructed.
 */
#include "framework/display/stage_obj.h"

#include <cmath>

#include "framework/drivers/oncer.h"

namespace {
Point centre(const Rect& r) { return {r.x + r.width / 2, r.y + r.height / 2}; }
}  // namespace

void StageObj::created() {
  VuSprite::created();
  tappable(false);
}

void StageObj::reset() { x = y = 0; }
void StageObj::updateRect() { Oncer::firstRun(on<&StageObj::updateRectBufFuntion>(this)); }

void StageObj::updateRectBufFuntion() {
  hitrect.x = rect.x + x;
  hitrect.y = rect.y + y;
}

bool StageObj::hittestRect(const Rect& other) const { return !hitrect.cut(other).empty(); }

double StageObj::getRectDis(const Rect& other) const {
  Point a = centre(hitrect), b = centre(other);
  return std::hypot(a.x - b.x, a.y - b.y);
}

void StageObj::setInCenter(Node& view) const {
  Point c = centre(hitrect);
  view.x = c.x;
  view.y = c.y;
}

// Subtracts the centre of the view's own rectangle: for a target at 100 and an own centre of 10, x
// becomes 90.
void StageObj::setStageObjInCenter(StageObj& view) const {
  Point c = centre(hitrect), own = centre(view.rect);
  view.x = c.x - own.x;
  view.y = c.y - own.y;
}
