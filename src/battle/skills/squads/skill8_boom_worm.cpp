// A young monster runs ahead, and explodes when it dies.
#include "battle/skills/summoning.h"

namespace {
class Skill8BoomWorm : public Summoning {
  bool skillAi() override { return byChance(0.4); }

  void activity() override {
    Skill::activity();
    sound("skill_flash");
    movieOn(mon, "mov.skill28start", {.scale = 1.6, .fps = 24});
  }

  void start() override {
    pose(500);
    recoil();
    // The worm is slightly smaller than its caster: a scale of 1 becomes 0.88.
    auto worm = copy({.oscale = mon->oscale - 0.12, .mode = YOUNG},
                     {.ability = para("ability"), .hp = lifeShare("ability"), .reach = 100, .apCost = 1});
    // The blast is worked out from the caster's attack at this moment, not at the worm's death:
    // attack 100 with atkper 1.5 gives 150.
    giveBlast(worm, attack() * para("atkper"), 12);
    release(worm, forward(4, 4));
    sound("skill_slice");
  }
};

const bool known8 = Skills::add<Skill8BoomWorm>(8);
}  // namespace
