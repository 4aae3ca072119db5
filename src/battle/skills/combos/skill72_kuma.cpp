// The caster throws its target over its shoulder. The landing hurts the target and the enemies around it.
#include "battle/skills/skill.h"

namespace {
// start() arms one strike, and useBaseDamage() turns it into a throw. toss() moves the target's
// container up and down, while carry() moves the target itself sideways, so both can run at once.
// fallDown() is timed to the end of the flight and deals the landing damage.
class Skill72Kuma : public Skill {
  static constexpr double HEIGHT = 150, DISTANCE = 350, FLIGHT = 0.8;

  bool skillAi() override { return byChance(0.2); }

  void start() override {
    armStrike();
    mon->showFace(Face::NOTE);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    disarm();
    if (enemy->dead()) return damage;
    enemy->buff->buff_stun(1000);
    // This movie is invisible. It only pauses the target's legs, which would otherwise move the body.
    enemy->buff->addBuffMov("mov.BuffStun", "stun", 2000, {.scale = 0, .stopMove = true});
    // Targets that are immune to movement or buffs skip the throw and its landing damage.
    if (enemy->monVo->moveImmune || enemy->monVo->buffImmune) return damage;
    toss(enemy);
    // A target that this blow will kill isn't carried: with 100 hit points and 120 damage it just
    // goes up and down.
    if (enemy->hp() > damage) carry(enemy);
    return damage;
  }

  void toss(BattleMon* enemy) {
    enemy->engine->speedX = enemy->engine->speedY = 0;
    movieAt(enemy, "mov.skill72Start", {.at = FEET, .fps = 30, .offset = {0, -40}});
    sound("hit_punch");
    sound("effect_maochulai");
    // The rise is relative and takes 0.4 s. The fall also takes 0.4 s but ends at exactly 0, so
    // the body is back on the ground.
    make<Sequence>()
        ->then(enemy->container, FLIGHT / 2, {To::y(-HEIGHT).by()}, {.ease = Ease::cubicOut})
        .then(enemy->container, FLIGHT / 2, {To::y(0)}, {.ease = Ease::cubicIn})
        .start();
    Caller::delayCall(on<&Skill72Kuma::fallDown>(this, enemy), toInt(FLIGHT * 1000));
  }

  void carry(BattleMon* enemy) const {
    // The clamp keeps the target on the board. From x = 900 with facing() = 1 and boardMaxX =
    // 1000, it lands at 1000 and not at 1250.
    double behind = std::clamp(enemy->x + DISTANCE * facing(), enemy->engine->boardMinX, enemy->engine->boardMaxX);
    tween(refTo(enemy), FLIGHT, {To::x(behind)}, {.ease = Ease::linear});
  }

  void fallDown(BattleMon* thrown) {
    // The target may have died during the 800 ms of flight, and then there is no landing damage.
    if (thrown->dead()) return;
    shake(thrown);
    sound("hit_rock");
    movieOn(thrown, "mov.skill9", {.scale = 2.5, .fps = 50, .layer = UNDER});
    for (auto enemy : enemiesNear(thrown, 125, 83, true))
      enemy->beHurt(DamageType::SKILL, thrown, para("damage") + attack() * para("atkAdd"), {.pow = 3});
  }
};

const bool known72 = Skills::add<Skill72Kuma>(72);
}  // namespace
