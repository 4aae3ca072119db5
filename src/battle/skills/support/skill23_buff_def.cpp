// All allies take less damage for a while.
#include "battle/skills/skill.h"

namespace {
class Skill23BuffDef : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    sound("skill_atkbuff");
    Skill::activity();
    movieOn(mon, "mov.skill23start", {.at = FEET, .scale = {4, 2}, .fps = 30, .layer = UNDER});
  }

  void start() override {
    // Unlike the attack bonus of skill 22, which grows with the ally's own attack, the same
    // "defdama" goes to each ally, however strong it is.
    for (auto ally : allies()) shield(ally, para("defdama"), seconds("time"));
    sound("skill_cure");
  }
};

const bool known23 = Skills::add<Skill23BuffDef>(23);
}  // namespace
