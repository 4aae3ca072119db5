/*
 * Shows the tap effect, and a waiting sign in two steps: a mask at once, then an animation after a
 * delay. `connectingMovieShow_` joins repeated calls, so a single connectingComplete() ends them
 * all.
 */
#include "game/centers/display_center.h"

#include "framework/app_layer.h"
#include "framework/caller.h"
#include "framework/ff.h"
#include "framework/game_click_movie.h"
#include "framework/stage_driver.h"
#include "ui/pop_center.h"

void DisplayCenter::startUp() {
  clickMovie = make<GameClickMovie>(FF::getFC("ui.ClickMov"), 60);
  AppLayer::app()->LAYER_MOUSE->addChild(clickMovie);
}

void DisplayCenter::showConnecting(int delay) {
  if (std::exchange(connectingMovieShow_, true)) return;
  if (!shadowMask_) shadowMask_ = PopCenter::getIns()->createMaskWithNormalSet(0);
  AppLayer::app()->LAYER_AD->addChild(shadowMask_);
  Caller::delayCall(on<&DisplayCenter::showMovie>(this), delay);
}

void DisplayCenter::showMovie() {
  if (!connectingMovie_) {
    connectingMovie_ = FF::getBMC("mov.ConnectingMovie");
    connectingMovie_->setScale(0.9);
  }
  // Centred at each showing, as the stage's size may have changed since the last one.
  connectingMovie_->x = StageDriver::stageWidth() / 2;
  connectingMovie_->y = StageDriver::stageHeight() / 2;
  AppLayer::app()->LAYER_AD->addChild(connectingMovie_);
  connectingMovie_->play();
}

void DisplayCenter::connectingComplete() {
  if (!std::exchange(connectingMovieShow_, false)) return;
  // If the answer comes before the delay is over, the animation must not appear after the mask has
  // gone.
  Caller::stopCall(on<&DisplayCenter::showMovie>(this));
  AppLayer::app()->LAYER_AD->removeChild(shadowMask_);
  if (connectingMovie_) connectingMovie_->removeFromStage();
}
