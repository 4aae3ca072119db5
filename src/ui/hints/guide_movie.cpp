/*
 * Steps a clip forward one frame per accepted tap: checkCurrent adds the listener that suits the
 * frame, the tap removes it again, and next moves on. A tap on the last frame, or missing art at
 * the start, runs the callback and disposes of the movie.
 */
#include "ui/hints/guide_movie.h"

#include "framework/device/mobi_event.h"
#include "framework/display/stage_driver.h"
#include "framework/drivers/caller.h"
#include "framework/frames/ff.h"

void GuideMovie::created() {
  VuSprite::created();
  mv = FF::getMC(type_);
  if (mv) mv->stop();
}

void GuideMovie::start(const Callback<>& callback) {
  onCompleteFunc = callback;
  if (!mv) return onComplete();
  mv->gotoAndStop(1);
  addChild(mv);
  Caller::delayCall(on<&GuideMovie::checkCurrent>(this), 120);
}

void GuideMovie::checkCurrent() {
  if (!mv) return;
  if (mv->currentFrameLabel().starts_with("click"))
    mv->addEventListener(MobiEvent::CLICK(), on<&GuideMovie::tappedClip>(this));
  else
    StageDriver::stage()->addEventListener(MobiEvent::CLICK(), on<&GuideMovie::tappedStage>(this));
}

void GuideMovie::tappedClip(Event& event) {
  event.stopAll();
  mv->removeEventListener(MobiEvent::CLICK(), on<&GuideMovie::tappedClip>(this));
  next();
}

void GuideMovie::tappedStage(Event& event) {
  // A tap outside the movie leaves the listener in place, so the frame goes on waiting.
  if (!contains(event.targetAs<Node>().get())) return;
  StageDriver::stage()->removeEventListener(MobiEvent::CLICK(), on<&GuideMovie::tappedStage>(this));
  next();
}

void GuideMovie::next() {
  if (mv->currentFrame() >= mv->totalFrames()) return onComplete();
  mv->nextFrame();
  checkCurrent();
}

void GuideMovie::onComplete() {
  // The callback may drop the last outside reference, and dispose still needs the object.
  auto self = refTo(this);
  std::exchange(onCompleteFunc, {})();
  dispose();
}

void GuideMovie::dispose() {
  // Cancels the check that start scheduled, in case it hasn't run yet.
  Caller::stopCall(on<&GuideMovie::checkCurrent>(this));
  StageDriver::stage()->removeEventListener(MobiEvent::CLICK(), on<&GuideMovie::tappedStage>(this));
  VuSprite::dispose();
}
