// A hook, thrown from a distance, stuns the target and drags it to the caster.
#include "battle/skills/combos/charge.h"

namespace {
class Skill86Drag : public Charge {
  void start() override { charge(550, 4, 2000); }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    sound("skill_vampier", 1.3);
    stun(enemy, whole("stunTime"));
    movieOn(enemy, "mon.skill86Start", {.fps = 30});
    shake(enemy);
    later(100, on<&Skill86Drag::dragStart>(this, enemy));
    finish();
    return toInt(toInt(damage * para("dmgAdd")) * para("atk"));
  }

  void dragStart(BattleMon* enemy) {
    if (enemy->dead()) return;
    hurt(enemy, attack() * para("atk"), {.isCrit = true, .pow = -20, .autoFixPow = false});
    lunge(enemy, 15);
  }
};

const bool known86 = Skills::add<Skill86Drag>(86);
}  // namespace
