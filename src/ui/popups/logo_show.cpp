/*
 * Runs a clip's frames as a chain of callbacks: next() selects a frame, fadeIn() shows it, hold()
 * waits, and fadeOut() leads back to next(). When no frame is left, or there is no clip, the chain
 * ends in onComplete(). stop() cuts the chain at the link that is pending, and flag keeps the
 * place for start().
 */
#include "ui/popups/logo_show.h"

#include "framework/display/stage_driver.h"
#include "framework/drivers/caller.h"
#include "framework/frames/ff.h"
#include "runtime/display/input.h"

LogoShow::LogoShow(const Callback<>& complete, std::string logoMc, bool quick)
    : complete(complete), onceClick(quick), art_(std::move(logoMc)) {}

void LogoShow::created() {
  VuSprite::created();
  logos = FF::getMC(art_);
  if (!logos) return;
  logos->stop();
  logos->alpha = 0;
  addChild(logos);
}

Ref<LogoShow> LogoShow::start() {
  auto self = refTo(this);
  flag == 0 ? next() : fadeIn();
  return self;
}

void LogoShow::stop() {
  StageDriver::stage()->removeEventListener(PointerEvent::CLICK, on<&LogoShow::clicked>(this));
  if (effect) effect->stopEffect();
  Caller::stopCall(on<&LogoShow::fadeOut>(this));
}

void LogoShow::next() {
  // With 3 frames, the fourth call raises flag to 4 and completes.
  if (!logos || ++flag > logos->totalFrames()) return onComplete();
  logos->alpha = 0;
  logos->gotoAndStop(flag);
  fadeIn();
}

void LogoShow::fadeIn() {
  StageDriver::stage()->addEventListener(PointerEvent::CLICK, on<&LogoShow::clicked>(this));
  effect = make<AlphaEffect>(time_in, 1);
  effect->startEffect(logos, on<&LogoShow::hold>(this));
}

void LogoShow::hold() { Caller::delayCall(on<&LogoShow::fadeOut>(this), time_wait); }

void LogoShow::fadeOut() {
  effect = make<AlphaEffect>(time_out, 0);
  effect->startEffect(logos, on<&LogoShow::next>(this));
}

void LogoShow::clicked() {
  stop();
  onceClick ? onComplete() : next();
}

void LogoShow::onComplete() {
  auto self = refTo(this);
  stop();
  // Taken out of the field first, so that a nested onComplete() can't run it twice.
  std::exchange(complete, {})();
  dispose();
  logos = nullptr;
}
