#include "framework/display/vu_sprite.h"

#include "framework/maths/pointer.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/time/loop.h"

void VuSprite::move(double dx, double dy) {
  x += dx;
  y += dy;
}

void VuSprite::moveTo(double newX, double newY) {
  x = newX;
  y = newY;
}

void VuSprite::moveToGlobal(double stageX, double stageY) {
  Point to{stageX, stageY};
  if (inStage() && parent()) to = parent()->toLocal(to);
  x = to.x;
  y = to.y;
}

void VuSprite::moveToTarget(const Ref<Node>& target, double dis, double floatX, double floatY) {
  Pointer::Display2Point(refTo<Node>(this), {target->x + floatX, target->y + floatY}, dis);
}

void VuSprite::setScale(double n) { scaleX = scaleY = n; }

void VuSprite::startMoveDrag(bool lockCenter, Rect* bounds, double lockDragX, double lockDragY) {
  if (bounds && bounds->width < 0) bounds->x += bounds->width, bounds->width = -bounds->width;
  if (bounds && bounds->height < 0) bounds->y += bounds->height, bounds->height = -bounds->height;
  if (!inStage() || !parent()) return;
  auto finger = Input::lastPointer();
  Point from = parent()->toLocal(finger.at);
  dragFinger_ = finger.id;
  if (lockCenter)
    dragOffset_ = {};
  else if (lockDragX != 0 || lockDragY != 0)
    dragOffset_ = {lockDragX, lockDragY};
  else
    dragOffset_ = {x - from.x, y - from.y};
  dragBounds_ = bounds ? std::optional(*bounds) : std::nullopt;
  for (auto type : {PointerEvent::TOUCH_MOVE, PointerEvent::MOUSE_MOVE})
    stage()->addEventListener(type, on<&VuSprite::followPointer>(this));
}

void VuSprite::followPointer(PointerEvent& event) {
  if (event.touchId != dragFinger_ || !inStage() || !parent()) return;
  Point pointer = event.local(parent());
  x = pointer.x + dragOffset_.x;
  y = pointer.y + dragOffset_.y;
  if (!dragBounds_) return;
  x = std::clamp(x, dragBounds_->x, dragBounds_->right());
  y = std::clamp(y, dragBounds_->y, dragBounds_->bottom());
}

// Also removes the listeners if the sprite is off the stage. Otherwise it would follow the pointer again when it comes
// back.
void VuSprite::stopMoveDrag() {
  for (auto type : {PointerEvent::TOUCH_MOVE, PointerEvent::MOUSE_MOVE})
    Stage::getIns()->removeEventListener(type, on<&VuSprite::followPointer>(this));
}

void VuSprite::removeFromStage() {
  if (parent()) parent()->removeChild(refTo<Node>(this));
}

void VuSprite::dispose() {
  // Keeps this object alive until the end of the phase, because its code may still be running.
  Loop::release(refTo(this));
  removeAllEventListener();
  stopMoveDrag();
  if (parent()) parent()->removeChild(refTo<Node>(this));
  auto held = children();  // a copy, because children that dispose of themselves leave the list
  for (auto& child : held)
    if (auto ending = dynamic_cast<IDispose*>(child.get())) ending->dispose();
}
