/*
 * Turns a vertical drag into line scrolling. The press listens on the stage until the release, so
 * the drag continues when the finger leaves the field.
 */
#include "screens/shared/text_scroller.h"

#include "framework/device/mobi_event.h"
#include "runtime/display/stage.h"
#include "runtime/text/text_field.h"

namespace {
constexpr double PIXELS_A_LINE = 10;
}  // namespace

void TextScroller::created() {
  Object::created();
  field_->takesTaps = field_->wheelScrolls = true;
  field_->addEventListener(MobiEvent::MOUSE_DOWN(), on<&TextScroller::press>(this));
}

void TextScroller::press(Event& event) {
  pressY_ = MobiEvent::getStageY(event);
  pressLine_ = field_->scrollLine();
  Stage::getIns()->addEventListener(MobiEvent::MOUSE_MOVE(), on<&TextScroller::follow>(this));
  Stage::getIns()->addEventListener(MobiEvent::MOUSE_UP(), on<&TextScroller::release>(this));
}

void TextScroller::follow(Event& event) {
  field_->scrollLine(pressLine_ - int((MobiEvent::getStageY(event) - pressY_) / PIXELS_A_LINE));
}

void TextScroller::release() {
  Stage::getIns()->removeEventListener(MobiEvent::MOUSE_MOVE(), on<&TextScroller::follow>(this));
  Stage::getIns()->removeEventListener(MobiEvent::MOUSE_UP(), on<&TextScroller::release>(this));
}
