#include "ui/controls/text_scroller.h"

#include "framework/device/mobi_event.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"

namespace {
constexpr double PIXELS_A_LINE = 10;
}  // namespace

void TextScroller::created() {
  Object::created();
  field_->takesTaps = field_->wheelScrolls = true;
  field_->fits(false);
  field_->addEventListener(MobiEvent::MOUSE_DOWN(), on<&TextScroller::press>(this));
}

void TextScroller::press(PointerEvent& event) {
  if (touchId_.value_or(event.touchId) != event.touchId) return;  // ignores a second touch
  touchId_ = event.touchId;
  pressY_ = event.stageY;
  pressLine_ = field_->scrollLine();
  Stage::getIns()->addEventListener(MobiEvent::MOUSE_MOVE(), on<&TextScroller::follow>(this));
  Stage::getIns()->addEventListener(MobiEvent::MOUSE_UP(), on<&TextScroller::release>(this));
}

void TextScroller::follow(PointerEvent& event) {
  if (event.touchId == touchId_) field_->scrollLine(pressLine_ - int((event.stageY - pressY_) / PIXELS_A_LINE));
}

void TextScroller::release(PointerEvent& event) {
  if (event.touchId != touchId_) return;
  touchId_.reset();
  Stage::getIns()->removeEventListener(MobiEvent::MOUSE_MOVE(), on<&TextScroller::follow>(this));
  Stage::getIns()->removeEventListener(MobiEvent::MOUSE_UP(), on<&TextScroller::release>(this));
}
