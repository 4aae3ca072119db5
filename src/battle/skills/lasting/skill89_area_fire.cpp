// A blow that lights a fire under its target. The fire follows the target, and keeps burning where the target dies.
#include "battle/skills/skill.h"

namespace {
// The cast only arms a strike. The next blow that counts as armed hurts everyone near its victim
// and calls light(), which starts a frame handler to move the flame and a volley to deal the
// burning damage. Both work on the single pair burning_ and flame_, so a new fire first puts out
// the old one, and the last call of the volley ends it.
class Skill89AreaFire : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void start() override {
    armStrike();
    mon->showFace(Face::NOTE);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView* bullet, BattleMon*) override {
    // A blow that does not count as armed passes unchanged and leaves the strike waiting.
    if (!sinceArmed(bullet)) return damage;
    disarm();
    for (auto other : enemiesNear(enemy, 137, 91))
      hurt(other, para("damage") + attack() * para("atkAdd"), {.pow = 3, .origin = enemy->place()});
    movieOn(enemy, "mov.skill73Start", {.scale = 1.5, .fps = 12});
    fadeAway(picture(enemy->place(), "mon.skill92Dash", {.scale = 3, .layer = UNDER}), 6);
    shake(enemy);
    sound("hit_bigFireBall", 0.6);
    light(enemy);
    return damage;
  }

  void light(BattleMon* enemy) {
    // Must come before the two fields are overwritten, or the old flame would stay on the field
    // with nothing left to dispose of it.
    putOut();
    burning_ = enemy;
    flame_ = picture(enemy->place(), "mov.BuffFire", {.scale = {2.2, 1.6}, .fps = 20, .layer = AMONG});
    growIn(flame_, 0.1, 1);
    scope().eachFrame(on<&Skill89AreaFire::follow>(this));
    // The call with left == 0 puts the fire out, so there must be at least one: a fireNum of 0
    // still burns once.
    volley(1000, std::max(whole("fireNum"), 1), on<&Skill89AreaFire::fireDamage>(this));
  }

  void follow() { flame_->moveTo(burning_->x, burning_->y + 1); }  // keeps the fire just in front of the unit

  void fireDamage(int left) {
    for (auto enemy : enemiesIn(boxAround(burning_->place(), para("w"), para("h")))) {
      hurt(enemy, attack() * para("areaDamage"), {.pow = 0, .flashColor = 0xFF5500, .flashTime = 800});
      movieOn(enemy, "mov.BuffFire", {.fps = 20, .loop = 2});
    }
    movieAt(burning_->place(), "mov.BuffSunFire", {.scale = 2.2, .fps = 30, .layer = UNDER});
    sound("skill_firerush");
    if (left == 0) putOut();
  }

  void putOut() {
    // follow() uses flame_ without a check, so it has to stop before flame_ becomes null.
    stop(on<&Skill89AreaFire::follow>(this));
    if (auto flame = std::exchange(flame_, nullptr))
      tween(flame, 1, {To::scaleX(0.1), To::scaleY(0.1)}, {.onComplete = on<&BitMovieClip::dispose>(flame.get())});
  }

  BattleMon* burning_ = nullptr;
  Ref<BitMovieClip> flame_;
};

const bool known89 = Skills::add<Skill89AreaFire>(89);
}  // namespace
