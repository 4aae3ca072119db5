// Splits off a smaller copy, with a share of the caster's remaining hit points.
#include "battle/skills/copies/division.h"

namespace {
class Skill3Copy : public Division {
  bool skillAi() override { return byChance(0.15); }

  void divide() override {
    partVertically(twin({.oscale = mon->oscale * 0.8, .saveEquips = true},
                        {.ability = para("ability"), .hp = mon->hp() * para("ability")}));
  }
};

const bool known3 = Skills::add<Skill3Copy>(3);
}  // namespace
