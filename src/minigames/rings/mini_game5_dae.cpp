/*
 * Moves one goose about its meadow and plays its capture. A call of step either walks towards
 * targetPoint_ or, while that is empty, waits for the rest to end and then picks a new target.
 * Position, mirroring and depth scale belong to the goose itself, while the waddle and the squash
 * act on body_, so they don't overwrite each other. beCatch ends the waddle for good, so the goose
 * must not be stepped after it.
 */
#include "minigames/rings/mini_game5_dae.h"

#include "framework/effects/tween_effects.h"
#include "framework/frames/bit_movie_clip.h"
#include "framework/frames/ff.h"
#include "framework/maths/counter.h"
#include "framework/maths/pointer.h"
#include "framework/maths/random.h"
#include "game/centers/adventure/effect_center.h"
#include "game/model/game_sound.h"
#include "minigames/frame/arcade_game.h"
#include "runtime/core/random_source.h"
#include "runtime/time/tween.h"

namespace {
struct Kind {
  int idleTime;      // ms
  double movSpd;     // px per step
  double spdRandom;  // probability of a sprint per step
  int score;
};
// `type` must be 1 to 3; the index isn't checked.
const Kind& kind(int type) {
  static constexpr Kind kinds[] = {{400, 0.6, 0.005, 1}, {250, 1.2, 0.01, 2}, {100, 1.8, 0.015, 4}};
  return kinds[type - 1];
}

// A sprint fades in 3 / 0.2 = 15 walking steps and gains about 24 px.
constexpr double NEAR = 10, SPRINT = 3, TIRING = 0.2;
constexpr double BODY_X = 7;
}  // namespace

MiniGame5_Dae::MiniGame5_Dae(int type, Rect rec) : type(type), rec_(rec), idleCd_(kind(type).idleTime) {}

int MiniGame5_Dae::score() const { return kind(type).score; }

void MiniGame5_Dae::created() {
  VuSprite::created();
  addChild(FF::getBMC("mc.minigame5_shadow"))->x = BODY_X;
  addChild(body_ = make<VuSprite>())->x = BODY_X;
  auto bmc = FF::getBMC("mov.Dae");
  bmc->gotoAndStop(type);
  body_->addChild(bmc);
  x = Random::direction() > 0 ? rec_.x : rec_.right();
  y = Random::number(rec_.y, rec_.bottom());
  movet_ = tween(body_, 0.2, {To::scaleY(0.9)}, {.ease = Ease::linear, .repeat = -1, .yoyo = true});
}

void MiniGame5_Dae::step() {
  if (targetPoint_)
    walk();
  else if (idleCd_.cooldown())
    targetPoint_ = Random::pointWithRectangle(rec_);
  if (uniform() < kind(type).spdRandom) sprint();
}

void MiniGame5_Dae::walk() {
  if (std::hypot(targetPoint_->x - x, targetPoint_->y - y) < NEAR) {
    targetPoint_.reset();
    idleCd_.activity();
    return movet_->pause();
  }
  Point next = Pointer::Point2Point({x, y}, *targetPoint_, kind(type).movSpd + addSpd);
  // The extra speed is used up only here, so a goose that is startled while it rests keeps it for
  // its next walk.
  addSpd = std::max(addSpd - TIRING, 0.0);
  scaleY = Counter::getAreaByArea(0.6, 1, rec_.y, rec_.bottom(), y, true);
  // Has to be decided before moveTo, while x is still the old position.
  scaleX = next.x > x ? -scaleY : scaleY;
  moveTo(next.x, next.y);
  movet_->resume();
}

void MiniGame5_Dae::sprint() {
  addSpd = SPRINT;
  if (!fla_) addChild(fla_ = FF::getBMC("ui.Game2Flash"));
  fla_->alpha = 1;
  fla_->scaleX = -1;
  fla_->moveTo(32, -165);
  tween(fla_, 0.5, {To::x(45), To::alpha(0)});
}

void MiniGame5_Dae::stop() { movet_->kill(); }

void MiniGame5_Dae::beCatch() {
  ArcadeGame::sound(GameSound::soundName("mon_e" + std::to_string(Random::integer(1, 3))));
  // The waddle also tweens the body's scaleY and would fight the squash.
  stop();
  body_->scaleX = 1.4;
  body_->scaleY = 0.7;
  tween(body_, 1, {To::scaleX(1), To::scaleY(1)},
        {.ease = Ease::elasticOut, .onComplete = on<&VuSprite::dispose>(this)});
  make<FlashEffect>(900, 0xffcc00)->startEffect(body_);

  auto points = FF::getBMC("game3.point_" + std::to_string(score()));
  // A goose that faces right is mirrored; mirroring the points again keeps them readable.
  double facing = scaleX < 0 ? -1 : 1;
  points->moveTo(-30 * facing, -155);
  points->scaleX = 2 * facing;
  points->scaleY = 2;
  tween(addChild(points), 1, {To::y(-30).by()});

  if (type != GOLDEN) return;
  ArcadeGame::sound(GameSound::soundName("effect_stars"));
  // The tweens above are started before the guard leaves the game's loop; only the star effect is
  // opened outside it.
  InnerLoop::LeaveLoop outside;
  EffectCenter::open_effect(x, y - 70, 1);
}
