// Three small copies rush ahead.
#include "battle/skills/summoning.h"

namespace {
// start() releases three twins at 0.7 of the caster's scale: two move diagonally, and the third
// goes straight ahead and faster.
class Skill7Copy3 : public Summoning {
  bool skillAi() override { return byChance(0.2); }

  void start() override {
    recoil();
    mon->showFace(Face::SPARKLE);
    for (Point speed : {forward(4, -4), forward(4, 4), forward(7)})
      release(twin({.oscale = mon->oscale * 0.7}, {.ability = para("ability"), .apCost = 1}), speed);
    sound("skill_slice");
  }
};

const bool known7 = Skills::add<Skill7Copy3>(7);
}  // namespace
