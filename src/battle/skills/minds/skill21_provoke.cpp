// A glare that makes the enemies around the caster attack only the caster.
#include "battle/skills/skill.h"

namespace {
class Skill21Provoke : public Skill {
  bool skillAi() override { return byChance(0.2) && mon->targetMon && mon->reaches(*mon->targetMon); }

  void activity() override {
    pose(500);
    Skill::activity();
    mon->showFace(Face::NOTE);
    sound("skill_vampier");
    movieOn(mon, "mov.skill21start", {.at = FEET, .scale = {5, 3}, .fps = 24, .layer = UNDER});
  }

  void start() override {
    for (auto enemy : enemiesNear(mon, 185, 120)) taunt(enemy, mon, seconds("time"));
  }
};

const bool known21 = Skills::add<Skill21Provoke>(21);
}  // namespace
