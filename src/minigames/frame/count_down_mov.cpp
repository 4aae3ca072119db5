/*
 * Each finished tween calls step() again, which shows frames 3, 2 and 1 and then reports
 * completion.
 */
#include "minigames/frame/count_down_mov.h"

#include "framework/display/stage_locator.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "runtime/time/tween.h"

void CountDownMov::start() {
  tappable(false);
  addChild(mc_ = FF::getBMC("mov.CountDown"));
  StageLocator::setPosition(mc_);
  step();
}

void CountDownMov::step() {
  if (flag_ == 0) return std::exchange(onComplete, {})();
  mc_->gotoAndStop(flag_--);
  mc_->scaleX = 1.8;
  mc_->scaleY = 1.6;
  tween(mc_, 1, {To::scaleX(1), To::scaleY(1)},
        {.ease = Ease::elasticOut, .onComplete = on<&CountDownMov::step>(this)});
}

void CountDownMov::dispose() {
  // A tween left running would call step() on the disposed count-down and go on to onComplete.
  killTweensOf(mc_.get());
  VuSprite::dispose();
}
