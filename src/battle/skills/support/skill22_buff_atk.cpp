// All allies do more damage for a while.
#include "battle/skills/skill.h"

namespace {
class Skill22BuffAtk : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    pose(500);
    sound("skill_atkbuff");
    Skill::activity();
    movieOn(mon, "mov.skill22start", {.at = FEET, .scale = {4, 2}, .fps = 30, .layer = UNDER});
  }

  void start() override {
    for (auto ally : allies()) {
      flash(ally, 900, 0xFFCC00);
      // The bonus is an amount, not a factor, and comes from the ally's own attack: with an attack
      // of 200 and "atk" at 0.25, it is 50. seconds() gives milliseconds, as the buffs expect.
      ally->buff->buff_atk(ally->all_atk() * para("atk"), seconds("time"));
      ally->buff->addBuffMov("mov.BuffAtk", "atk", seconds("time"), {.scale = 1.8, .fps = 24, .offset = {0, 10}});
    }
    sound("skill_cure");
  }
};

const bool known22 = Skills::add<Skill22BuffAtk>(22);
}  // namespace
