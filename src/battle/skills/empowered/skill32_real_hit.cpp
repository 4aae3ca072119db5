// Replaces the next attack with a falling sword, which ignores defence and heals the caster. If the sword kills the
// target, the caster is healed twice as much, and can cast both of its skills again.
#include "battle/skills/skill.h"

namespace {
class Skill32RealHit : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    movieAt(mon, "mov.skill32start", {.fps = 30});
    Skill::activity();
  }

  void start() override {
    armStrike();
    mon->showFace(Face::NOTE);
  }

  int useBaseDamage(int, BattleMon* enemy, BulletView*, BattleMon*) override {
    disarm();
    movieAt(enemy, "mov.skill32hit", {.scale = 1.3, .fps = 24});
    later(320, on<&Skill32RealHit::hit>(this, enemy));
    return 0;
  }

  void hit(BattleMon* enemy) {
    int damage = hurt(enemy, attack() * para("damage"), {.realAtk = true, .isCrit = true, .pow = 4});
    double cure = damage * para("cure") / (enemy->dead() ? 1 : 2);
    later(300, on(this, [this, cure] { heal(mon, cure); }));
    sound("skill_crit");
    shake(enemy, 15);
    if (!enemy->dead()) return;
    for (auto skill : mon->skills()) skill->qucikCD();
    movieAt(mon, "mov.skill29hit", {.scale = 1.7, .fps = 30});
  }
};

const bool known32 = Skills::add<Skill32RealHit>(32);
}  // namespace
