#pragma once
// Reads gestures on a display: quick slides, a long press, the end of each press, and in speed mode drags and the
// pointer's speed at the release. After start(), those who show something ask it whether a tap ended a drag.
#include "runtime/core/event.h"
#include "ui/controls/pointer_speed.h"

class Node;
class PointerEvent;

class Gesturer : public Dispatcher, public IDispose {
 public:
  static constexpr auto SLIDE_LEFT = "slideLeft", SLIDE_RIGHT = "slideRight", SLIDE_UP = "slideUp",
                        SLIDE_DOWN = "slideDown";
  // At every release, also after a drag. What ends none is a tap, and beside a lesson's pointer nobody hears of it.
  static constexpr auto TAP_OVER = "tapover";
  static constexpr auto LONG_PRESS = "longpress";
  static constexpr auto DRAG = "drag";  // once a press, in speed mode: a PointerEvent of the finger

  explicit Gesturer(const Ref<Node>& display = nullptr, bool speedMode = false);  // none: the stage
  void start();
  void dispose() override;

  Ref<Node> dis() const { return dis_.lock(); }
  double startX = 0, startY = 0;  // of the press, in stage pixels
  double speedX = 0, speedY = 0;  // at the release, see PointerSpeed
  bool draging = false;           // this press is a drag; stays so until the frame after the release

  int dragLength = 25;      // px from the press on which it is a drag
  int slideLength = 100;    // px
  int slideTime = 300;      // ms
  int longPressTime = 400;  // ms
  bool speedMode;
  bool passTapWhenLongPressMode = false;  // a release after a long press sends nothing
  bool delaySendDragEvent = true;         // false: `draging` ends at once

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
  int finger_ = 0;
  uint32_t pressedAt_ = 0;
};
