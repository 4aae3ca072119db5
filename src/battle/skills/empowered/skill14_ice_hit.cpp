// A blow that freezes its target.
#include "battle/skills/empowered_hit.h"

namespace {
// Multiplies the damage of the next counted hit and, once it lands, holds the target still with an
// ice effect and a stun that both last for "time".
class Skill14IceHit : public EmpoweredHit {
  bool skillAi() override { return byChance(0.3); }

  void activity() override {
    movieAt(mon, "mov.skill14", {.scale = 1.8, .fps = 24});
    Skill::activity();
  }

  double empower(int damage, BattleMon*, BulletView*) override { return damage * para("damage"); }

  // Returns the knock-back unchanged; EmpoweredHit has already disarmed the skill by now.
  double land(double pow, BattleMon* enemy) override {
    sound("skill_crit");
    enemy->buff->addStunMovByType(ICE, seconds("time"));
    movieOn(enemy, "mov.skill14buff", {.scale = 2.2, .fps = 30});
    enemy->buff->buff_stun(seconds("time"));
    return pow;
  }
};

const bool known14 = Skills::add<Skill14IceHit>(14);
}  // namespace
