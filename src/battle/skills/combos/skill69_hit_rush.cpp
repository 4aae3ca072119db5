// The caster springs at its target with a stunning blow.
#include "battle/skills/combos/charge.h"

namespace {
class Skill69HitRush : public Charge {
  void start() override {
    showHaste(mon, 1000);
    charge(220, 4, 2000);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    stun(enemy, whole("stunTime"));
    movieOn(enemy, "mov.hit21", {.scale = 2.5, .fps = 50, .layer = UNDER});
    shake(enemy);
    lunge(enemy, 20);
    finish();
    return toInt(damage * para("dmgAdd"));
  }
};

const bool known69 = Skills::add<Skill69HitRush>(69);
}  // namespace
