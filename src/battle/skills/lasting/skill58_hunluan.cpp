// A blow that turns its target against its own side. A target without allies is stunned.
#include "battle/skills/empowered_hit.h"

namespace {
class Skill58Hunluan : public EmpoweredHit {
  bool skillAi() override { return byChance(0.2); }

  double empower(int damage, BattleMon* enemy, BulletView*) override {
    enemy->stopTargetMove();
    if (!turnOnFriend(enemy)) stun(enemy, seconds("time"), UNSEEN);
    enrage(enemy, seconds("time"));
    return damage;
  }

  double land(double pow, BattleMon* enemy) override {
    movieOn(enemy, "mov.skill17starteffect", {.scale = 1.9, .fps = 30});
    shake(enemy);
    sound("effect_love");
    return pow;
  }
};

const bool known58 = Skills::add<Skill58Hunluan>(58);
}  // namespace
