// A blow that encloses its target in a bubble, which hurts when it bursts.
#include "battle/skills/empowered_hit.h"

namespace {
class Skill84Bubble : public EmpoweredHit {
  bool skillAi() override { return byChance(0.3); }

  double land(double pow, BattleMon* enemy) override {
    sound("skill_crit");
    sound("effect_drop2");
    stun(enemy, whole("stunTime"), BUBBLE);
    Caller::delayCall(on<&Skill84Bubble::finishBubble>(this, enemy), whole("stunTime"));
    return pow;
  }

  void finishBubble(BattleMon* enemy) {
    if (enemy->dead()) return;
    movieOn(enemy, "mov.hit42", {.scale = 2.5, .fps = 24});
    hurt(enemy, attack() * para("damage"));
  }
};

const bool known84 = Skills::add<Skill84Bubble>(84);
}  // namespace
