// A hit that bounces from its target to the next enemy behind it.
#include "battle/skills/empowered_hit.h"
#include "monsters/attacks/base_attack.h"

namespace {
class Skill31BounceHit : public EmpoweredHit {
  bool skillAi() override { return byChance(0.3); }

  double empower(int damage, BattleMon* enemy, BulletView*) override {
    movieOn(enemy, "mov.hit29", {.scale = {1.2, 0.7}, .fps = 40});
    sound("hit_slime2");
    if (auto next = beyond(enemy)) shoot(next, bulletKind(), damage * para("damage"), {.from = enemy, .pow = 4});
    return damage;
  }

  BattleMon* beyond(const BattleMon* struck) const {  // returns the enemy that is most in line with the attack
    BattleMon* next = nullptr;
    double nearest = 800;
    for (auto other : enemies()) {
      if (other == struck || (other->x > struck->x) != (struck->x > mon->x)) continue;
      if (double aside = std::abs(other->y - struck->y); aside < nearest) next = other, nearest = aside;
    }
    return next;
  }

  // Returns the bullet of the caster's attack. Melee attacks have none, so they use the bullet of a slime.
  std::string bulletKind() const {
    return mon->monVo->attack->shotter ? mon->monVo->attack->type : AttackType::WATERSLIME_SHOOTER;
  }
};

const bool known31 = Skills::add<Skill31BounceHit>(31);
}  // namespace
