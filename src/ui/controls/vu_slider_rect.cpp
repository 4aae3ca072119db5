/*
 * Turns a touch on the track or knob into a share from 0 to 1. press() starts the drag and listens
 * on the stage, so that the touch is followed even outside the control. follow() updates the share
 * and the display, and release() sends the final value through changeValue(). The stage listeners
 * live only as long as the drag, and endDrag() removes them.
 */
#include "ui/controls/vu_slider_rect.h"

#include "framework/device/mobi_event.h"
#include "runtime/display/input.h"
#include "runtime/display/stage.h"
#include "ui/controls/ui_event.h"

FIELDS_OF(VuSliderRect, UIComponent, rare(btn_rect), rare(img_rect), img_icon, rare(btn_min), rare(btn_max))

void VuSliderRect::onSkinComplete() {
  if (btn_min) btn_min->onClick(on<&VuSliderRect::minHandler>(this));
  if (btn_max) btn_max->onClick(on<&VuSliderRect::maxHandler>(this));
  if (btn_rect) btn_rect->addEventListener(MobiEvent::MOUSE_DOWN(), on<&VuSliderRect::press>(this));
  if (img_rect) img_rect->tappable(false);  // the fill covers the track, which must get the taps
  img_icon->childrenTakeTaps = false;
  img_icon->addEventListener(MobiEvent::MOUSE_DOWN(), on<&VuSliderRect::press>(this));
}

void VuSliderRect::press(PointerEvent& event) {
  // A second finger is ignored during a drag, but a further press of the same touch is accepted.
  if (!stage() || !btn_rect || (dragging_ && event.touchId != touchId_)) return;
  dragging_ = true;
  touchId_ = event.touchId;
  stage()->addEventListener(MobiEvent::MOUSE_MOVE(), on<&VuSliderRect::follow>(this));
  stage()->addEventListener(MobiEvent::MOUSE_UP(), on<&VuSliderRect::release>(this));
  follow(event);
}

void VuSliderRect::follow(PointerEvent& event) {
  Rect track = btn_rect->bounds(btn_rect.get());
  if (track.width <= 0 || event.touchId != touchId_) return;
  // Measured in the track's own coordinates, so scaling the control doesn't matter. With a track
  // from 0 to 200, a touch at 50 gives 0.25, and one at 230 gives 1.
  value_ = dragged_ = std::clamp((event.local(btn_rect.get()).x - track.x) / track.width, 0.0, 1.0);
  show();
  dispatchEvent(UIEvent(UIEvent::SLIDE));
}

void VuSliderRect::release(PointerEvent& event) {
  if (event.touchId != touchId_) return;
  endDrag();
  changeValue(dragged_);
}

void VuSliderRect::endDrag() {
  dragging_ = false;
  auto stage = Stage::getIns();  // not stage(), because this control may have left the stage
  stage->removeEventListener(MobiEvent::MOUSE_MOVE(), on<&VuSliderRect::follow>(this));
  stage->removeEventListener(MobiEvent::MOUSE_UP(), on<&VuSliderRect::release>(this));
}

void VuSliderRect::onRemoveFromStage() {
  // The drag ends without a "vuchange" here, since no release was received.
  if (dragging_) endDrag();
}

void VuSliderRect::show() {
  if (!img_rect) return;
  img_rect->scaleX = value_;
  img_icon->x = img_rect->x + img_rect->width();
}

void VuSliderRect::setValue(double share) {
  value_ = share;
  // During a drag, the knob stays under the finger.
  if (!dragging_) show();
}

void VuSliderRect::changeValue(double share) {
  setValue(std::clamp(share, 0.0, 1.0));
  dispatchEvent(UIEvent(UIEvent::CHANGE));
}

// Rounds halves up: 0.5 in the range 1 to 10 is 5.5 and gives 6.
int VuSliderRect::getInt(double min, double max) const { return Value(std::floor(getValue(min, max) + 0.5)).whole(); }
