/*
 * Simulates a ring's flight step by step: its place on the ground advances by fixed shares of the
 * swipe's speed, while its height follows a throw under gravity. After start, step runs once a
 * frame until the ring has landed or caught something. The owner then calls over or caught, and
 * both fade the ring and dispose of it.
 */
#include "minigames/rings/mini_game5_hole.h"

#include "framework/maths/counter.h"
#include "game/model/game_sound.h"
#include "minigames/frame/arcade_game.h"
#include "runtime/display/clip.h"
#include "runtime/time/tween.h"

FIELDS_OF(MiniGame5_Hole, UIComponent, mc_shadow, mc_hole)

namespace {
// The ring's speed in each direction, as a share of the swipe's speed.
constexpr double ACROSS = 0.05, AHEAD = 0.12, LIFT = 0.3;
constexpr double GRAVITY = 2;
constexpr double BACK_WALL = 240;  // y at which a ring bounces back
constexpr double LOWEST_CATCH = 45, HIGHEST_CATCH = 135;
}  // namespace

void MiniGame5_Hole::start(Point speed) {
  tappable(false);
  speed_ = speed;
  // An upward swipe has a negative y. With speed.y = -100 this is 30, and the ring climbs from 300
  // to 324 in 15 steps before it falls.
  speedHeight_ = -speed.y * LIFT;
  update();
}

void MiniGame5_Hole::step() {
  move(speed_.x * ACROSS, speed_.y * AHEAD);
  holeHeight_ = std::max(holeHeight_ + speedHeight_ * 0.1, 0.0);
  speedHeight_ -= GRAVITY;
  update();
  if (isOver()) ArcadeGame::sound(GameSound::soundName("effect_gachaTouch"));
}

void MiniGame5_Hole::update() {
  mc_hole->y = -holeHeight_;
  // Taking the absolute value, not the opposite, keeps a ring that is still behind the wall in the
  // next step from turning round again.
  if (y < BACK_WALL) speed_.y = std::abs(speed_.y);
  double scale =
      Counter::getAreaByArea(0.6, 1, 331, 864, y, true) * Counter::getAreaByArea(0.8, 1, 0, 200, holeHeight_, true);
  mc_hole->scaleX = mc_hole->scaleY = mc_shadow->scaleX = mc_shadow->scaleY = scale;
}

bool MiniGame5_Hole::checking() const { return holeHeight_ > LOWEST_CATCH && holeHeight_ < HIGHEST_CATCH; }

void MiniGame5_Hole::over() {
  mc_hole->stop();
  tween(refTo(this), 0.5, {To::alpha(0), To::x(speed_.x / 2).by(), To::y(speed_.y / 2).by()},
        {.onComplete = on<&VuSprite::dispose>(this)});
}

void MiniGame5_Hole::caught() {
  tween(refTo(this), 0.5, {To::scaleX(0.3), To::alpha(0)}, {.onComplete = on<&VuSprite::dispose>(this)});
}
