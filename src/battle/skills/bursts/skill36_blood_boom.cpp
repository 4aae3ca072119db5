// A blast that pulls in the enemies around the caster, and heals the caster by a share of the damage.
#include "battle/skills/skill.h"

namespace {
class Skill36BloodBoom : public Skill {
  static constexpr double REACH_X = 165, REACH_Y = 100;

  bool skillAi() override { return byCrowd(REACH_X, REACH_Y); }

  void activity() override {
    Skill::activity();
    mon->showFace(Face::NOTE);
  }

  void start() override {
    movieOn(mon, "mov.skill36start", {.scale = 2, .fps = 24});
    int dealt = 0;
    for (auto enemy : enemiesNear(mon, REACH_X, REACH_Y))
      dealt += hurt(enemy, attack() * para("damage"), {.pow = -8, .autoFixPow = false, .flashTime = 900});
    if (dealt > 0) heal(mon, dealt * para("cure"));
    sound("skill_vampier", 1.3);
  }
};

const bool known36 = Skills::add<Skill36BloodBoom>(36);
}  // namespace
