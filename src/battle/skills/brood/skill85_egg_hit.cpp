// The caster's next hits do more damage. A duckling hatches from each of these hits except the last.
#include "battle/skills/brood/brood.h"
#include "ui/texts/lang.h"

namespace {
class Skill85EggHit : public BroodingHits {
  bool skillAi() override { return byChance(0.3); }

  BattleMon* breed(const BattleMon* enemy) const override {
    auto duckling = youngBeside(enemy, mon->oscale - 0.1,
                                {.ability = para("atk"), .hp = mon->hp() * para("hp"), .reach = 100, .apCost = 1});
    rename(duckling, lang("小鸭子"));
    return duckling;
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView* bullet, BattleMon* attacker) override {
    movieOn(enemy, "mov.hit1", {.scale = 2, .fps = 30});
    return toInt(BroodingHits::useBaseDamage(damage, enemy, bullet, attacker) * para("damage"));
  }
};

const bool known85 = Skills::add<Skill85EggHit>(85);
}  // namespace
