/*
 * Follows one touch from press to release and turns it into events. A press on the node starts a
 * timer and puts the move and release listeners on the stage, so that the touch is still followed
 * after it leaves the node. The release sends a slide if one fits, then the end of the press. The
 * node is held weakly, and once it is gone, start() does nothing.
 */
#include "ui/controls/gesturer.h"

#include "framework/device/mobi_event.h"
#include "framework/display/locator.h"
#include "framework/display/stage_driver.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/oncer.h"
#include "runtime/display/input.h"
#include "runtime/time/loop.h"
#include "ui/hints/guide_driver.h"

Gesturer::Gesturer(const Ref<Node>& display, bool speedMode)
    : speedMode(speedMode), dis_(display ? display : StageDriver::stage()) {}

void Gesturer::start() {
  if (auto display = dis()) display->addEventListener(MobiEvent::MOUSE_DOWN(), on<&Gesturer::press>(this));
}

void Gesturer::press(PointerEvent& event) {
  auto stage = Stage::getIns();
  if (pressed_ && event.touchId != touchId_) return;  // ignores a second touch
  pressed_ = true;
  touchId_ = event.touchId;
  startX = event.stageX;
  startY = event.stageY;
  speed_.press({startX, startY});
  speedX = speedY = 0;
  draging = dragSent_ = longPressing_ = false;
  pressedAt_ = clockMs();
  Caller::stopCall(on<&Gesturer::longPressed>(this));
  // Movement doesn't stop this timer, so a drag that lasts 400 ms also sends LONG_PRESS.
  Caller::delayCall(on<&Gesturer::longPressed>(this), longPressTime);
  if (speedMode) stage->addEventListener(MobiEvent::MOUSE_MOVE(), on<&Gesturer::moved>(this));
  stage->addEventListener(MobiEvent::MOUSE_UP(), on<&Gesturer::released>(this), false, 1);
}

void Gesturer::longPressed() {
  longPressing_ = true;
  dispatchEvent(LONG_PRESS);
}

void Gesturer::moved(PointerEvent& event) {
  if (event.touchId != touchId_) return;
  // With the default length, a move from (100, 100) to (115, 120) is exactly 25 px and not yet a
  // drag.
  if (!dragSent_ && Locator::getLength(event.stageX, event.stageY, startX, startY) > dragLength) {
    draging = dragSent_ = true;
    PointerEvent drag(DRAG, false);
    drag.stageX = event.stageX, drag.stageY = event.stageY;
    drag.touchId = touchId_;
    dispatchEvent(drag);
  }
  speed_.move({event.stageX, event.stageY});
}

void Gesturer::released(PointerEvent& event) {
  if (event.touchId != touchId_) return;
  cancelled = event.cancelled;
  endPress();
  if (std::exchange(longPressing_, false) && passTapWhenLongPressMode) return;
  if (!cancelled && clockMs() - pressedAt_ <= uint32_t(slideTime)) {
    double dx = event.stageX - startX, dy = event.stageY - startY;
    // One axis must dominate: a move of (-120, 30) within 300 ms sends SLIDE_LEFT, while an exact
    // diagonal sends nothing. Slide listeners still read a speed of 0, because the speeds are set
    // afterwards.
    if (std::abs(dx) > std::abs(dy) && std::abs(dx) > slideLength) dispatchEvent(dx < 0 ? SLIDE_LEFT : SLIDE_RIGHT);
    if (std::abs(dy) > std::abs(dx) && std::abs(dy) > slideLength) dispatchEvent(dy < 0 ? SLIDE_UP : SLIDE_DOWN);
  }
  speedX = speed_.now().x;
  speedY = speed_.now().y;
  // The tutorial pointer can hold back only plain taps; drags and cancelled presses are reported
  // in either case.
  if (draging || cancelled || !GuideDriver::swallows(event, dis().get())) dispatchEvent(TAP_OVER);
  if (delaySendDragEvent)
    Oncer::lastRun(on<&Gesturer::endDrag>(this));  // the tap that comes right after the release still sees `draging`
  else
    draging = false;
}

void Gesturer::endDrag() {
  if (!pressed_) draging = false;  // if the next press has already begun, `draging` belongs to that press
}

void Gesturer::endPress() {
  auto stage = Stage::getIns();
  pressed_ = false;
  Caller::stopCall(on<&Gesturer::longPressed>(this));
  stage->removeEventListener(MobiEvent::MOUSE_MOVE(), on<&Gesturer::moved>(this));
  stage->removeEventListener(MobiEvent::MOUSE_UP(), on<&Gesturer::released>(this));
}

void Gesturer::dispose() {
  if (auto display = dis()) display->removeEventListener(MobiEvent::MOUSE_DOWN(), on<&Gesturer::press>(this));
  dis_.reset();
  // Also drops a press in progress, whose timer and stage listeners would otherwise stay active.
  endPress();
}
