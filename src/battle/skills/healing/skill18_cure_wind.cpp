// A warm wind heals every ally.
#include "battle/skills/healing/share_cure.h"

namespace {
// Is cast when at least one ally has less than half of its hit points. Each ally then regains a
// share of what it is missing, plus a fixed amount.
class Skill18CureWind : public ShareCure {
  bool skillAi() override {
    return std::ranges::any_of(allies(), [](BattleMon* ally) { return ally->monVo->hpPercent() < 0.5; });
  }

  void activity() override {
    sound("effect_windy");
    Skill::activity();
    movieAt(mon, "mov.skill18start", {.scale = 4, .fps = 30});
  }

  void start() override {
    for (auto ally : allies()) {
      cure(ally);
      // Only the face depends on faceJump; the healing has already been done.
      if (ally->faceJump.jump()) ally->showFace(Face::RELIEF);
    }
    sound("skill_cure");
  }
};

const bool known18 = Skills::add<Skill18CureWind>(18);
}  // namespace
