/*
 * Moves a bullet until it is caught or gets past the hero. The shooter's values are read once, at
 * construction, so the bullet doesn't depend on the piece that sent it. step() tests the edge
 * before the hero, so a bullet that has got past can't be caught in the same frame.
 */
#include "minigames/brick/match/brick_bullet_view.h"

#include "framework/frames/bit_sprite.h"
#include "framework/frames/ff.h"
#include "framework/maths/random.h"
#include "minigames/brick/brick_game_sound.h"
#include "minigames/brick/match/brick_ground.h"

namespace {
constexpr double BULLET_SIZE = 20;
constexpr double ASLANT = 0.7;  // the largest horizontal share of the speed
}  // namespace

BrickBulletView::BrickBulletView(BrickGround& ground, const BrickMonsterVo& shooter, Point place, bool aslant,
                                 int buffType)
    : BrickMissile(ground, BULLET_SIZE, place, shooter.skillspeed),
      buffType(buffType),
      atk(buffType > 0 && buffType != BrickBuffs::WEB ? 0 : shooter.atk),  // power-ups cause no damage, except for webs
      harmless(buffType > 0 && shooter.skillcd == 0),
      skill_(shooter.skill),
      aslant_(aslant) {}

void BrickBulletView::created() {
  BrickMissile::created();
  addChild(FF::getBS("mon.skill" + std::to_string(skill_)));
  double speedX = aslant_ ? Random::number(-ASLANT * speed, ASLANT * speed) : 0;
  fly({speedX, getYSpeed(speedX)});
}

void BrickBulletView::step() {
  if (!ground.running()) return;
  if (advance() == PAST_THE_HERO) {
    // An atk of 0 still costs a hit point, because hurt() takes at least 1. That is why chests,
    // whose skillcd is 0, need the separate flag `harmless` for their power-ups.
    if (!harmless) ground.hurt(atk, {x, y});
    sendHit();
    return destroy();
  }
  updateRect();
  if (hittestObj(*ground.p1)) caught();
}

void BrickBulletView::caught() {
  if (buffType > 0) {
    ground.p1->buffs->start(buffType);
  } else {
    BrickGameSound::play(BrickGameSound::gedang);
    ground.playOnce("mov.gedang", centre(), 40);
  }
  ground.p1->caught();
  destroy();
}
