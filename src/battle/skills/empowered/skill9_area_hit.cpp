// A blow that also hits the enemies around its target.
#include "battle/skills/empowered_hit.h"

namespace {
// Leaves the main hit's damage as it is, while enemies around the target take damage based on the
// caster's attack. One class serves both skill 9 and skill 10.
class Skill9AreaHit : public EmpoweredHit {
  bool skillAi() override { return byChance(0.2); }

  double empower(int damage, BattleMon* enemy, BulletView* bullet) override {
    // With a bullet, the push on the others starts from the target; without one, from their own
    // places.
    for (auto other : enemiesNear(enemy, 137, 91))
      hurt(other, attack() * para("areahurt"), {.pow = para("pow"), .origin = (bullet ? enemy : other)->place()});
    return damage;
  }

  double land(double pow, BattleMon* enemy) override {
    showImpact(enemy, "mov.skill9", {.scale = 2.5, .fps = 50, .layer = UNDER});
    return pow + para("pow");
  }
};

const bool known9 = Skills::add<Skill9AreaHit>(9) && Skills::add<Skill9AreaHit>(10);
}  // namespace
