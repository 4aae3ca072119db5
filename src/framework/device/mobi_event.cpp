/*
 * Chooses touch or mouse event names by device, so that callers can use one set of names for both.
 */
#include "framework/device/mobi_event.h"

#include "framework/device/mobi_tools.h"
#include "runtime/display/input.h"

// The device is checked at each call, not once at start-up.
const char* MobiEvent::CLICK() { return MobiTools::isMobi() ? PointerEvent::TOUCH_TAP : PointerEvent::CLICK; }
const char* MobiEvent::MOUSE_DOWN() {
  return MobiTools::isMobi() ? PointerEvent::TOUCH_BEGIN : PointerEvent::MOUSE_DOWN;
}
const char* MobiEvent::MOUSE_UP() { return MobiTools::isMobi() ? PointerEvent::TOUCH_END : PointerEvent::MOUSE_UP; }
const char* MobiEvent::MOUSE_MOVE() {
  return MobiTools::isMobi() ? PointerEvent::TOUCH_MOVE : PointerEvent::MOUSE_MOVE;
}

// Returns 0 for events that aren't pointer events, which looks the same as the left edge.
double MobiEvent::getStageX(const Event& event) {
  auto pointer = dynamic_cast<const PointerEvent*>(&event);
  return pointer ? pointer->stageX : 0;
}
double MobiEvent::getStageY(const Event& event) {
  auto pointer = dynamic_cast<const PointerEvent*>(&event);
  return pointer ? pointer->stageY : 0;
}
