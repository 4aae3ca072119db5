/*
 * Looks up a caught power-up in a table, shows its sign and applies it, either by one method call
 * or through Caller for a limited time. arm() and setSpeed() stand for the two slots: stopping the
 * pending calls of a method before scheduling new ones is what lets a power-up replace its
 * predecessor.
 */
#include "minigames/brick/match/brick_buffs.h"

#include "framework/drivers/caller.h"
#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "minigames/brick/brick_data_center.h"
#include "minigames/brick/brick_game_sound.h"
#include "minigames/brick/match/brick_ground.h"
#include "runtime/time/tween.h"

namespace {
constexpr int ARM_EVERY_MS = 200;
}

void BrickBuffs::start(int type) {
  // Fields left out of a row keep their defaults. start() tests `atOnce` first, then `blast`, and
  // treats the remaining rows as changes of speed.
  static constexpr struct {
    Type type;
    Type picture = type;
    int ms = 0;
    BrickBallView::Blast blast = BrickBallView::NO_BLAST;
    double speed = 1;
    void (BrickBuffs::*atOnce)() = nullptr;
  } BUFFS[] = {
      {.type = BIG_BLASTS, .ms = 10'000, .blast = BrickBallView::BIG_BLAST},
      {.type = SMALL_BLASTS, .ms = 10'000, .blast = BrickBallView::SMALL_BLAST},
      {.type = HASTE, .ms = 10'000, .speed = 1.4},
      {.type = SLOW, .ms = 4000, .speed = 0.6},
      {.type = WEB, .picture = SLOW, .ms = 4000, .speed = 0.8},
      {.type = COINS, .atOnce = &BrickBuffs::coins},
      {.type = HEAL, .atOnce = &BrickBuffs::heal},
      {.type = TWIN, .atOnce = &BrickBuffs::twin},
  };
  auto buff = std::ranges::find(BUFFS, type, [](auto& row) { return int(row.type); });
  if (buff == std::end(BUFFS)) return;
  show(buff->picture);
  if (buff->atOnce) {
    (this->*buff->atOnce)();
  } else if (buff->blast != BrickBallView::NO_BLAST) {
    Caller::stopCall(on<&BrickBuffs::arm>(this));
    // Arms the balls again and again, 10,000 / 200 = 50 times, so that a ball whose blast has gone
    // off soon carries the next one.
    Caller::delayCall(on<&BrickBuffs::arm>(this, buff->blast), ARM_EVERY_MS, buff->ms / ARM_EVERY_MS);
  } else {
    setSpeed(buff->speed);
    // Without this, the end of the previous power-up would also end the new one: a SLOW caught 3 s
    // after another would last only 1 s.
    Caller::stopCall(on<&BrickBuffs::setSpeed>(this));
    Caller::delayCall(on<&BrickBuffs::setSpeed>(this, 1.0), buff->ms);
  }
}

void BrickBuffs::show(int picture) {
  BrickGameSound::play(BrickGameSound::yao);
  auto sign = FF::getBS("buff.type" + std::to_string(picture));
  sign->moveTo(ground_.p1->centre().x, ground_.p1->centre().y - 10);
  ground_.layer_main->addChild(sign);
  tween(sign, 2, {To::y(-100).by(), To::alpha(0)}, {.onComplete = on<&BitSprite::dispose>(sign.get())});
}

// A ball that still carries a blast keeps it, even if the new power-up is of the other size.
void BrickBuffs::arm(BrickBallView::Blast blast) {
  for (auto& ball : ground_.balls)
    if (ball->blast() == BrickBallView::NO_BLAST) ball->installBoom(blast);
}

void BrickBuffs::coins() {
  BrickDataCenter::master().earn(Random::integer(10, 100));
  BrickDataCenter::getInstance()->keep();
}

// With 50 hpmax, this gives between 10 and 40 points; the ground limits the result to hpmax.
void BrickBuffs::heal() { ground_.heal(Random::integer(0.2 * ground_.hpmax, 0.8 * ground_.hpmax)); }

// Adds a mirror image of the oldest ball.
void BrickBuffs::twin() {
  auto oldest = std::ranges::find_if(ground_.balls, [](auto& ball) { return !ball->gone; });
  if (oldest == ground_.balls.end()) return;
  auto& model = **oldest;
  auto ball = make<BrickBallView>(ground_, Point{model.x, model.y});
  // Replaces the random direction with which a new ball starts.
  ball->fly({-model.engine->speedX, model.engine->speedY});
  ball->installBoom(model.blast());
  ground_.addBall(ball);
}
