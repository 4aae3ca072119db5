#pragma once
// Lets a finger drag a ground or map that is larger than the screen, and lets it glide on, as the mouse wheel does. The
// ground keeps covering the screen, but can be pulled out from under the bars of the main menu.
//   glide = make<DragGlide>(refTo(this));           // the ground holds it
//   if (glide->dragging()) return;                  // first line of what a tap on the ground does
#include <optional>

#include "runtime/core/event.h"
#include "runtime/core/geometry.h"

class Engine2D;
class Gesturer;
class Node;
class PointerEvent;

class DragGlide : public Dispatcher {
 public:
  static constexpr auto START = "dragStart";          // sent when a drag begins: menus close then
  static constexpr double GROUND = 0.86, MAP = 0.85;  // what is left of the speed after a frame

  // handle: where a finger takes hold; none: anywhere on the ground.
  explicit DragGlide(const Ref<Node>& ground, const Ref<Node>& handle = nullptr, double damping = GROUND);

  std::optional<Rect> area;  // what must cover the screen, in the ground's own space; none: all that it shows
  bool sideways = true;      // false: only up and down
  bool loose = false;        // comes out from under the bars by itself, and where it is no taller than the screen
  bool locked = false;       // by the tutorial: no drag begins

  bool dragging() const;  // also during the tap that ends a drag
  void stop();            // lets go, and ends the glide
  void keepInView();
  void centreOn(Point onGround);  // brings it as near to the screen's middle as it can come

  // For things on the ground that read their own gestures and pass a drag on.
  void startDrag();
  void endDrag(Point speed);

 private:
  void created() override;
  Rect screen() const;               // in the space of the ground's parent
  Rect range(bool underBars) const;  // of the ground's places
  void pressed();
  void follow(PointerEvent& event);
  void wheel(PointerEvent& turn);
  void released();
  void step();
  Weak<Node> ground_;
  Ref<Gesturer> gesturer_;
  Ref<Engine2D> engine_;
  Rect range_;
  int finger_ = 0;
  std::optional<Point> grip_;  // from the finger to the ground's place, while it is held
};
