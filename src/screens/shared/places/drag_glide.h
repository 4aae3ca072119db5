#pragma once
// Lets the player drag a ground or map that is larger than the screen. After the release it glides on; the mouse wheel
// moves it, too. The ground always covers the screen, but can be pulled out from under the bars of the main menu.
//   glide = make<DragGlide>(refTo(this));           // the ground owns it
//   if (glide->dragging()) return;                  // at the start of the ground's handler for taps
#include <optional>

#include "runtime/core/event.h"
#include "runtime/core/geometry.h"

class Engine2D;
class Gesturer;
class Node;
class PointerEvent;

class DragGlide : public Dispatcher {
 public:
  static constexpr auto START = "dragStart";          // sent when a drag begins, so that menus can close
  static constexpr double GROUND = 0.86, MAP = 0.85;  // share of the speed that is left after each frame

  // handle: the node on which a drag can begin; null: the whole ground.
  explicit DragGlide(const Ref<Node>& ground, const Ref<Node>& handle = nullptr, double damping = GROUND);

  std::optional<Rect> area;  // the part that must cover the screen, in the ground's coordinates; empty: its bounds
  bool sideways = true;      // false: moves only up and down
  // The menu's bars cover the upper and the lower edge of the ground. Usually, only a drag can move these edges into
  // view, and only if the ground is taller than the screen. If `loose` is true, centreOn() does it as well, and the
  // ground needn't be taller.
  bool loose = false;
  bool locked = false;  // set by the tutorial: no drag can begin

  bool dragging() const;  // also true during the tap event that ends a drag
  void stop();            // ends the drag and the glide
  void keepInView();
  void centreOn(Point onGround);  // moves this point as close to the middle of the screen as possible

  // For objects on the ground that handle their own gestures and pass a drag on to the ground.
  void startDrag();
  void endDrag(Point speed);

 private:
  void created() override;
  Rect screen() const;               // in the coordinates of the ground's parent
  Rect range(bool underBars) const;  // the allowed positions of the ground
  void pressed();
  void follow(PointerEvent& event);
  void wheel(PointerEvent& turn);
  void released();
  void step();
  Weak<Node> ground_;
  Ref<Gesturer> gesturer_;
  Ref<Engine2D> engine_;
  Rect range_;
  int touchId_ = 0;
  std::optional<Point> grip_;  // offset from the touch to the ground's position; empty if there is no drag
};
