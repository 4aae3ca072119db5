#pragma once
// Pointer, touch and key input. The window and the tests call the same functions; all other code receives events.
//
// Each touch sends touch events. The first touch also sends mouse events, each right after its touch event: over,
// begin/down; moves; end/up, tap/click, out. If a listener stops a tap on its way to the target, there is no click
// either. A desktop mouse sends the same events, and while no button is pressed only mouse events.
#include "runtime/display/node.h"

class PointerEvent : public Event {
 public:
  PointerEvent(std::string_view type, bool bubbles) : Event(type, bubbles, true) {}
  PointerEvent(const PointerEvent&) = default;
  double stageX = 0, stageY = 0;
  int touchId = 0;
  int delta = 0;           // how far the mouse wheel was turned, in lines of text
  bool cancelled = false;  // the touch ended without a release, for example because of a phone call, so it isn't a tap
  Point local(const Node* of) const { return of->toLocal({stageX, stageY}); }

  static constexpr const char *CLICK = "click", *MOUSE_DOWN = "mouseDown", *MOUSE_UP = "mouseUp",
                              *MOUSE_MOVE = "mouseMove", *MOUSE_OVER = "mouseOver", *MOUSE_OUT = "mouseOut",
                              *MOUSE_WHEEL = "mouseWheel", *ROLL_OVER = "rollOver", *ROLL_OUT = "rollOut",
                              *TOUCH_TAP = "touchTap", *TOUCH_BEGIN = "touchBegin", *TOUCH_END = "touchEnd",
                              *TOUCH_MOVE = "touchMove", *TOUCH_OVER = "touchOver", *TOUCH_OUT = "touchOut";
};

class KeyEvent : public Event {
 public:
  explicit KeyEvent(std::string_view type, int keyCode = 0) : Event(type, true, true), keyCode(keyCode) {}
  KeyEvent(const KeyEvent&) = default;
  int keyCode;  // letters 65–90, digits 48–57, arrows 37–40; see Keys
  bool ctrlKey = false, shiftKey = false;
  static constexpr const char *KEY_DOWN = "keyDown", *KEY_UP = "keyUp";
};

namespace Keys {
enum : int {
  BACKSPACE = 8,
  TAB = 9,
  ENTER = 13,
  SHIFT = 16,
  CONTROL = 17,
  SPACE = 32,
  END = 35,
  HOME_KEY = 36,
  LEFT = 37,
  UP = 38,
  RIGHT = 39,
  DOWN = 40,
  DELETE = 46,
  BACK = 0x01000016,
  MENU = 0x01000012,
  HOME = 0x0100000C,  // BACK, MENU and HOME are keys of the device
};
}

// `device` is a position in device pixels, as the window reports it.
namespace Input {
constexpr int MOUSE = -1;  // touch number of the mouse, which also moves while no button is pressed
void pointerDown(Point device, int finger = 0);
void pointerMove(Point device, int finger = 0);
void pointerUp(Point device, int finger = 0);
void cancelPointers();  // ends all touches without a tap, for example when a call comes in
void mouseLeft();       // called when the mouse has left the window
void wheel(Point device, int lines);
// Returns false if a listener has cancelled the event. The system must then not react to the key itself.
bool keyDown(int keyCode, bool ctrl = false, bool shift = false);
void keyUp(int keyCode, bool ctrl = false, bool shift = false);
// text() and compose() send their text to the text field that has the focus.
void text(const std::string& typed);
void compose(const std::string& unfinished);  // text that an input method shows before it is confirmed

struct PointerPosition {
  int id = MOUSE;
  Point at;  // in stage pixels
};
PointerPosition lastPointer();  // the touch that was pressed or moved last; drags follow it, whatever other touches do
bool pressed();                 // true during a touch, or while a mouse button is down
Point pointer();                // last known position of the mouse or the first touch, in stage pixels
Ref<Node> targetAt(Point stagePoint);  // returns the stage if nothing else is hit
Ref<Node> hovered();                   // the node under the mouse, or under the first touch
}  // namespace Input
