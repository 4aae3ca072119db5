// A charge of several stunning blows, each with a shock wave.
#include "battle/skills/combos/charge.h"

namespace {
// start() resets the count and begins the charge. useBaseDamage() stuns the target, hurts the
// enemies near it and counts the blow, while usePow() reads that count to decide when the charge
// ends.
class Skill54HorseRush : public Charge {
  void activity() override {
    Skill::activity();
    raiseDust(18);
  }

  void start() override {
    blows_ = 0;
    showHaste(mon, 1000);
    charge(200, 4, 4000);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    stun(enemy, whole("stunTime"));
    movieOn(enemy, "mov.skill9", {.scale = 2.5, .fps = 50, .layer = UNDER});
    shake(enemy);
    for (auto near : enemiesNear(enemy, 150, 100, true))
      hurt(near, attack() * para("areaDmage"), {.pow = 8, .origin = near->place()});
    raiseDust(30);
    lunge(enemy, 30);
    ++blows_;
    return toInt(damage * para("damage"));
  }

  double usePow(double, BattleMon*) override {
    if (blows_ >= whole("num")) {
      // The count can be 1 here only if num is 1 or less, so longer charges skip this call.
      if (blows_ == 1) readyStrike();
      finish();
    }
    return 15;
  }

  void raiseDust(int fps) const {
    // The negative horizontal scale mirrors the movie, and facing() makes it follow the caster's
    // direction.
    movieOn(mon, "mov.skill54start", {.at = FEET, .scale = {-1.5 * facing(), 1.5}, .fps = fps, .layer = UNDER});
  }

  int blows_ = 0;
};

const bool known54 = Skills::add<Skill54HorseRush>(54);
}  // namespace
