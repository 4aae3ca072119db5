// A blast that throws back the enemies around the caster and scorches the ground.
#include "battle/skills/skill.h"

namespace {
class Skill19AreaBoom : public Skill {
  Mons inReach() const { return enemiesNear(mon, 115, 80); }
  bool skillAi() override { return Skill::skillAi() && inReach().size() >= 2; }

  void activity() override {
    Skill::activity();
    mon->showFace(Face::NOTE);
  }

  void start() override {
    pose(500);
    movieOn(mon, "mov.skill9", {.at = FEET, .scale = 2.5, .fps = 50, .layer = UNDER});
    shake(mon, 10);
    for (auto enemy : inReach()) hurt(enemy, attack() * para("damage"), {.pow = 13});
    fadeAway(picture(mon->place(), "mon.skill92Dash", {.scale = 2.5, .layer = UNDER}), 5);
    sound("skill_boom");
  }
};

const bool known19 = Skills::add<Skill19AreaBoom>(19);
}  // namespace
