/*
 * Starts a burst clip at 40 frames a second, scales it equally both ways, stops it taking taps and
 * adds it to the front layer.
 */
#include "game/centers/adventure/effect_center.h"

#include "framework/display/app_layer.h"
#include "framework/frames/bit_movie_clip.h"
#include "ui/popups/alert.h"

void EffectCenter::open_effect(double x, double y, double scale) {
  constexpr int FRAMES_A_SECOND = 40;
  auto burst = Alert::showOnceBMC("mov.SkillStartLevel3", x, y, FRAMES_A_SECOND);
  burst->scaleX = burst->scaleY = scale;
  burst->tappable(false);
  AppLayer::app()->LAYER_FRONT->addChild(burst);
}
