// A boss splits off a smaller copy of fixed strength. This costs the boss hit points if it has enough of them. Only
// scripts cast this skill.
#include "battle/skills/copies/division.h"

namespace {
class Skill45ReduceCopyBOSSVer : public Division {
  bool skillAi() override { return false; }

  void divide() override {
    auto smaller = twin({.oscale = std::lerp(BattleMon::OSCALE, mon->oscale, 1 / 3.0)},
                        {.ability = para("ability"), .hp = para("hp")});
    smaller->monVo->atk = whole("atk");
    partVertically(smaller);
    if (mon->hp() > 2 * para("reduceHp"))
      mon->beHurt(DamageType::SELF_SKILL, nullptr, para("reduceHp"), {.realAtk = true, .isCrit = true, .pow = 0});
  }
};

const bool known45 = Skills::add<Skill45ReduceCopyBOSSVer>(45);
}  // namespace
