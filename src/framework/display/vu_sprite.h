#pragma once
// The base of nearly everything on the stage: panels, controls, pictures, monsters. It can be moved, dragged with the
// pointer, and disposed of in one step.
#include <optional>

#include "runtime/display/node.h"

class PointerEvent;

class VuSprite : public Container, public IDispose {
 public:
  // Skins create an object of this class, or of a derived one, for each field that has this type.
  static constexpr bool madeByBinder = true;

  virtual void removeAllEventListener() { removeListeners(); }
  virtual void removeEventType(std::string_view type) { removeListeners(type); }

  virtual void move(double dx, double dy);
  virtual void moveTo(double newX, double newY);
  // Moves to this point of the stage; while off the stage, uses it as x and y.
  virtual void moveToGlobal(double stageX, double stageY);
  // Moves by `dis` towards the target's position, or onto it if it isn't farther away. A negative `dis` moves away from
  // it.
  virtual void moveToTarget(const Ref<Node>& target, double dis = 1, double floatX = 0, double floatY = 0);
  virtual void setScale(double n);
  virtual bool inStage() const { return stage() != nullptr; }

  // Follows the mouse, or the touch that was pressed or moved last, until stopMoveDrag(). The distance from the pointer
  // stays as it is, unless lockCenter sets it to 0, or lockDragX and lockDragY set it.
  // `bounds` limits x and y. A negative size in it is made positive in place.
  virtual void startMoveDrag(bool lockCenter = false, Rect* bounds = nullptr, double lockDragX = 0,
                             double lockDragY = 0);
  virtual void stopMoveDrag();

  virtual void removeFromStage();  // keeps listeners and children; the sprite can be added again
  // Removes listeners, drag and parent immediately, then disposes of all children that support it. The sprite must not
  // be used again.
  void dispose() override;

 private:
  void followPointer(PointerEvent& event);
  std::optional<Rect> dragBounds_;
  Point dragOffset_;
  int dragFinger_ = 0;
};
