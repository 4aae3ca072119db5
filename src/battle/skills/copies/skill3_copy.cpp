// A smaller copy splits off, with a share of the life that the caster has left.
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
