#pragma once
// The base of nearly everything on the stage: panels, controls, pictures, monsters. It ends in one step, moves, and can
// be dragged with the pointer.
#include <optional>

#include "runtime/display/node.h"

class PointerEvent;

class VuSprite : public Container, public IDispose {
 public:
  static constexpr bool madeByBinder = true;  // fields of this and every derived class; see runtime/core/fields.h

  virtual void removeAllEventListener() { removeListeners(); }
  virtual void removeEventType(std::string_view type) { removeListeners(type); }

  virtual void move(double dx, double dy);
  virtual void moveTo(double newX, double newY);
  virtual void moveToGlobal(double stageX, double stageY);  // off the stage: the values as they are
  // By `dis` toward the target's place, and onto it when it is no farther away. A negative one moves away.
  virtual void moveToTarget(const Ref<Node>& target, double dis = 1, double floatX = 0, double floatY = 0);
  virtual void setScale(double n);
  virtual bool inStage() const { return stage() != nullptr; }

  // Follows the mouse, or the finger that moved last, until stopMoveDrag(): keeps its distance from it, or with
  // lockCenter none, or the one given.
  // `bounds` limits x and y; a negative size in it is turned right side out in place.
  virtual void startMoveDrag(bool lockCenter = false, Rect* bounds = nullptr, double lockDragX = 0,
                             double lockDragY = 0);
  virtual void stopMoveDrag();

  virtual void removeFromStage();  // keeps listeners and children, and may be added again
  // Listeners, drag and parent are gone at once, then the children that can dispose() themselves. Not used again.
  void dispose() override;

 private:
  void followPointer(PointerEvent& event);
  std::optional<Rect> dragBounds_;
  Point dragOffset_;
  int dragFinger_ = 0;
};
