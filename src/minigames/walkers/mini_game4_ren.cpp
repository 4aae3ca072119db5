/*
 * Moves a walker toward one target point at a time and enlarges it on the way, first to a random
 * point at the junction and then to one of two exits; its owner calls step once per frame.
 */
#include "minigames/walkers/mini_game4_ren.h"

#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/pointer.h"
#include "framework/maths/random.h"

namespace {
constexpr Point LEFT_EXIT{41, 775}, RIGHT_EXIT{601, 775};
constexpr double START_Y = -30, JUNCTION_Y = 650, ARRIVED = 10;
constexpr double FAR_SCALE = 0.7, GROWTH = 0.0017;  // initial scale, and its increase per frame
}  // namespace

void MiniGame4Ren::created() {
  VuSprite::created();
  addChild(image_ = FF::getBMC(sex == LEFT ? "minigame4.Blue" : "minigame4.Red", 3));
  image_->scaleX = Random::direction();
  moveTo(Random::integer(246, 425), START_Y);
  target_ = {double(Random::integer(203, 440)), JUNCTION_Y};
  setScale(FAR_SCALE);
}

bool MiniGame4Ren::step(Side junction) {
  // Measured before the move, so a walker that reaches its target is noticed only at the next
  // call.
  bool near = std::hypot(target_.x - x, target_.y - y) <= ARRIVED;
  Pointer::Display2Point(refTo(this), target_, speed);
  setScale(std::min(scaleY + GROWTH, 1.0));
  if (!near || final) return near;
  // The side is fixed here once; later taps no longer turn this walker.
  final = junction;
  target_ = junction == LEFT ? LEFT_EXIT : RIGHT_EXIT;
  image_->scaleX = junction == LEFT ? 1 : -1;
  return false;
}

void MiniGame4Ren::showOut() {
  gameover();
  make<AlphaEffect>()->startEffect(refTo(this), on<&VuSprite::dispose>(this));
}

void MiniGame4Ren::gameover() { image_->stop(); }
