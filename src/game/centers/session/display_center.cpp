/*
 * Builds the touch spark, the connecting animation and the touch mask once in startUp(), then puts
 * mask and animation on the LAYER_AD layer around a request. showConnecting() adds the mask at
 * once and schedules showMovie(); connectingComplete() cancels the schedule and removes both.
 * connectingMovieShow links the two calls.
 */
#include "game/centers/session/display_center.h"

#include "framework/display/app_layer.h"
#include "framework/display/stage_locator.h"
#include "framework/drivers/caller.h"
#include "framework/effects/game_click_movie.h"
#include "framework/frames/ff.h"
#include "ui/popups/pop_center.h"

Ref<DisplayCenter> DisplayCenter::getIns() { return getInstanceOrCreate<DisplayCenter>(); }

void DisplayCenter::startUp() {
  clickMovie = make<GameClickMovie>(FF::getFC("ui.ClickMov"), 60);
  AppLayer::app()->LAYER_MOUSE->addChild(clickMovie);
  connectingMovie = FF::getBMC("mov.ConnectingMovie");
  connectingMovie->stop();
  StageLocator::setSide(connectingMovie);  // must come before the scaling, because setSide() expects an unscaled node
  connectingMovie->scaleX = connectingMovie->scaleY = 0.9;
  shadowMask = PopCenter::getIns()->createMaskWithNormalSet();
  shadowMask->alpha = 0;
}

void DisplayCenter::showConnecting(int delay) {
  if (std::exchange(connectingMovieShow, true) || !shadowMask) return;
  AppLayer::app()->LAYER_AD->addChild(shadowMask);
  Caller::delayCall(on<&DisplayCenter::showMovie>(this), delay);
}

void DisplayCenter::showMovie() {
  AppLayer::app()->LAYER_AD->addChild(connectingMovie);
  connectingMovie->play();
}

void DisplayCenter::connectingComplete() {
  // The flag is no counter: after three showConnecting() calls, the first connectingComplete()
  // already removes the mask, and the other two return here.
  if (!std::exchange(connectingMovieShow, false) || !shadowMask) return;
  // Without this, a reply that arrives before the delay is over would be followed by an animation
  // that nothing removes.
  Caller::stopCall(on<&DisplayCenter::showMovie>(this));
  connectingMovie->stop();
  AppLayer::app()->LAYER_AD->removeChild(connectingMovie);
  AppLayer::app()->LAYER_AD->removeChild(shadowMask);
}
