/*
 * Carries an attack from launch to arrival. init() stores the shooter's values and starts the
 * flight; hit() applies the effect through land(), which subclasses override, and then sends the
 * event.
 */
#include "battle/unit/bullet_view.h"

#include "battle/field/battle_ground.h"
#include "battle/unit/battle_mon.h"
#include "game/model/game_sound.h"
#include "game/model/qel_event.h"

void BulletView::init(BattleMon* at, BattleMon* shooter, const Ref<BaseAttack>& byAttack, int setatk, double pow) {
  master = shooter;
  atk = setatk == -1 ? shooter->all_atk() : setatk;
  setpow = pow;
  atime = shooter->ground.now();
  launch(refTo(at), *shooter, byAttack);
}

BattleMon* BulletView::target() const { return static_cast<BattleMon*>(aimedAt().get()); }

void BulletView::hit() {
  // If the target is lost, the effect and the event are skipped, but Bullet::hit() still runs.
  if (auto on = target()) {
    land(*on);
    dispatchEvent(QELEvent(QELEvent::BULLET_HIT, Value::object({{"target", refTo(on)}})));
  }
  Bullet::hit();
}

void BulletView::land(BattleMon& on) {
  if (!virtualBullet) on.beAttack(*master, this);
  onHit(&on);
}

// Doesn't call the inherited land(), so a cure triggers neither beAttack() nor `onHit`.
void BulletCureView::land(BattleMon& on) {
  on.beCure(DamageType::SKILL, atk);
  on.addEffectSound(GameSound::effect_skill_cure);
}
