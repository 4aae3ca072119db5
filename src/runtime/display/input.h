#pragma once
// Pointer, touch and keys. The window and the tests feed the same entry points; the rest of the program only hears
// events. Each touch sends touch events, and the first finger the mouse events too, each right after its touch twin:
// over, begin and down; moves; end and up, tap and click, out. A listener that stops a tap on its way to the target
// stops its click too. A desktop mouse does the same, and between its presses sends mouse events alone.
#include "runtime/display/node.h"

class PointerEvent : public Event {
 public:
  PointerEvent(std::string_view type, bool bubbles) : Event(type, bubbles, true) {}
  PointerEvent(const PointerEvent&) = default;
  double stageX = 0, stageY = 0;
  int touchId = 0;
  int delta = 0;  // of the wheel, in lines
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
  HOME = 0x0100000C,  // the device's own keys
};
}

// Device pixels, as the window tells them.
namespace Input {
constexpr int MOUSE = -1;  // the finger number of a pointer that also moves without pressing
void pointerDown(Point device, int finger = 0);
void pointerMove(Point device, int finger = 0);
void pointerUp(Point device, int finger = 0);
void cancelPointers();  // all fingers are gone without a tap, as when a call comes in
void mouseGone();       // from the window: it is over nothing
void wheel(Point device, int lines);
// False when a listener has cancelled what the system does on that key.
bool keyDown(int keyCode, bool ctrl = false, bool shift = false);
void keyUp(int keyCode, bool ctrl = false, bool shift = false);
// Both go to the field in focus.
void text(const std::string& typed);
void compose(const std::string& unfinished);  // what an input method shows before it types

struct Finger {
  int id = MOUSE;
  Point at;  // in stage pixels
};
Finger lastFinger();                   // that was pressed or moved last: drags follow it, whatever else rests there
bool pressed();                        // a finger rests on the screen, or the mouse is held down
Point pointer();                       // the last known place of the mouse, or the first finger, in stage pixels
Ref<Node> targetAt(Point stagePoint);  // the stage where nothing else is hit
Ref<Node> hovered();                   // what the mouse, or the first finger, is over
}  // namespace Input
