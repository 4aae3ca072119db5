#include "ui/controls/touch_lighter.h"

#include "framework/device/mobi_tools.h"
#include "runtime/display/input.h"

namespace {
struct Names {
  const char *over, *down, *up, *out;
};
Names names() {
  if (MobiTools::isMobi())
    return {PointerEvent::TOUCH_OVER, PointerEvent::TOUCH_BEGIN, PointerEvent::TOUCH_END, PointerEvent::TOUCH_OUT};
  return {PointerEvent::MOUSE_OVER, PointerEvent::MOUSE_DOWN, PointerEvent::MOUSE_UP, PointerEvent::MOUSE_OUT};
}

void paint(Dispatcher& display, const ColourTransform& colour) {
  auto& node = dynamic_cast<Node&>(display);
  double alpha = node.alpha;
  node.colour(colour);
  node.alpha = alpha;
}

void light(Dispatcher& display, const ColourTransform& colour) {
  auto button = dynamic_cast<IEnabled*>(&display);
  if (!button || button->enabled()) paint(display, colour);
}
}  // namespace

void TouchLighter::setDisplay(const Ref<Node>& display) {
  auto [over, down, up, out] = names();
  display->addEventListener(over, on<&TouchLighter::hover>(this));
  display->addEventListener(down, on<&TouchLighter::press>(this));
  display->addEventListener(up, on<&TouchLighter::hover>(this));
  display->addEventListener(out, on<&TouchLighter::clear>(this));
}

void TouchLighter::removeDisplay(const Ref<Node>& display) {
  auto [over, down, up, out] = names();
  display->removeEventListener(over, on<&TouchLighter::hover>(this));
  display->removeEventListener(down, on<&TouchLighter::press>(this));
  display->removeEventListener(up, on<&TouchLighter::hover>(this));
  display->removeEventListener(out, on<&TouchLighter::clear>(this));
  paint(*display, {});
}

void TouchLighter::hover(Event& event) { light(*event.currentTarget, color); }
void TouchLighter::press(Event& event) { light(*event.currentTarget, downcolor); }
void TouchLighter::clear(Event& event) { paint(*event.currentTarget, {}); }
