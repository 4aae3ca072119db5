#pragma once
// Detects gestures on a node: quick slides, a long press and the end of each press, and in speed mode also drags and
// the pointer's speed at the release. Call start() first. Other code reads `draging` to find out whether a tap has
// ended a drag.
#include "runtime/core/event.h"
#include "ui/controls/pointer_speed.h"

class Node;
class PointerEvent;

class Gesturer : public Dispatcher, public IDispose {
 public:
  static constexpr auto SLIDE_LEFT = "slideLeft", SLIDE_RIGHT = "slideRight", SLIDE_UP = "slideUp",
                        SLIDE_DOWN = "slideDown";
  // Sent at the end of every press. The press was a tap if both `draging` and `cancelled` are false. Taps outside the
  // target of a tutorial pointer aren't sent.
  static constexpr auto TAP_OVER = "tapover";
  static constexpr auto LONG_PRESS = "longpress";
  static constexpr auto DRAG = "drag";  // sent once per press, in speed mode, as a PointerEvent of the touch

  explicit Gesturer(const Ref<Node>& display = nullptr, bool speedMode = false);  // null: the stage
  void start();
  void dispose() override;

  Ref<Node> dis() const { return dis_.lock(); }
  double startX = 0, startY = 0;  // where the press began, in stage pixels
  double speedX = 0, speedY = 0;  // speed of the pointer at the release; see PointerSpeed
  bool draging = false;           // this press is a drag; reset in the frame after the release
  bool cancelled = false;         // the last press ended without a release, for example at a phone call

  int dragLength = 25;      // px; a press that moves further is a drag
  int slideLength = 100;    // px
  int slideTime = 300;      // ms
  int longPressTime = 400;  // ms
  bool speedMode;
  bool passTapWhenLongPressMode = false;  // if true, a release after a long press sends nothing
  bool delaySendDragEvent = true;         // false: `draging` is reset immediately at the release

 private:
  void press(PointerEvent& event);
  void moved(PointerEvent& event);
  void released(PointerEvent& event);
  void longPressed();
  void endPress();
  void endDrag();

  Weak<Node> dis_;
  PointerSpeed speed_;
  bool pressed_ = false, longPressing_ = false, dragSent_ = false;
  int touchId_ = 0;
  uint32_t pressedAt_ = 0;
};
