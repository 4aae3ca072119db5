// A light show: all allies attack and walk faster for a while.
#include "battle/skills/support/haste.h"

namespace {
class Skill68BestStage : public Haste {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    pose(500);
    sound("skill_atkbuff");
    Skill::activity();
    movieOn(mon, "mov.skill68Start", {.at = FEET, .scale = 1.8, .fps = 20, .offset = {0, -6}, .layer = UNDER});
  }

  void start() override {
    for (auto ally : allies()) {
      flash(ally, 900, 0xFFCC00);
      hasten(ally, seconds("time"));
    }
    sound("skill_cure");
  }
};

const bool known68 = Skills::add<Skill68BestStage>(68);
}  // namespace
