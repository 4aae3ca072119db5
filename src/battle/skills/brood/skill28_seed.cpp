// Each of the caster's next hits plants a seedling.
#include "battle/skills/brood/brood.h"

namespace {
// Supplies only the cast show and the seedling; BroodingHits counts the hits and ends the skill.
class Skill28Seed : public BroodingHits {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    Skill::activity();
    pose(500);
    movieOn(mon, "mov.skill28start", {.scale = 1.6, .fps = 24});
  }

  // Hit points are a share of the caster's at the moment of the hit: 500 with "hp" 0.4 gives 200.
  BattleMon* breed(const BattleMon* enemy) const override {
    return youngBeside(enemy, mon->oscale - 0.2,
                       {.ability = 0.4, .hp = mon->hp() * para("hp"), .reach = 250, .apCost = 1});
  }
};

const bool known28 = Skills::add<Skill28Seed>(28);
}  // namespace
