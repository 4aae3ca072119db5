// A blow that drains the enemy and heals the most injured ally. If the skill is cast twice before the blow, both
// effects apply.
#include "battle/skills/empowered_hit.h"

namespace {
class Skill29BloodFeed : public EmpoweredHit {
  int stacks() const override { return 2; }

  bool skillAi() override { return byNeed(mon->monVo->atk / 2.0); }

  void start() override {
    pose(500);
    EmpoweredHit::start();
  }

  double empower(int damage, BattleMon* enemy, BulletView*) override {
    damage = toInt(damage * para("damage"));
    if (auto ally = getHurtestMon(damage)) {
      sendCure(enemy, ally, "21", para("cure") * damage);
      sound("skill_vambullet");
    }
    return damage;
  }

  double land(double, BattleMon* enemy) override {
    showImpact(enemy, "mov.skill29hit", {.scale = 2.5, .fps = 50, .layer = UNDER});
    enemy->givePow(-4, mon->place(), false);
    return 0;
  }
};

const bool known29 = Skills::add<Skill29BloodFeed>(29);
}  // namespace
