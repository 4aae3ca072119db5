// Creates a mirror image that is as strong as the caster and has its first skill. Both keep only a share of the
// caster's hit points, permanently.
#include "battle/skills/copies/division.h"

namespace {
class Skill13PerfectCopy : public Division {
  static constexpr double LARGEST = 0.73;  // the AI doesn't cast this skill if the caster's scale is larger

  bool skillAi() override { return byChance(0.1) && mon->oscale <= LARGEST; }

  void activity() override {
    movieAt(mon, "mov.skill13", {.scale = 1.5, .fps = 24});
    Division::activity();
  }

  void divide() override {
    sound("skill_duang", 0.8);
    setLife(mon, mon->hp() * para("hp"));
    mon->updateHpBarXP();
    auto image =
        twin({.oscale = mon->oscale * 0.85, .saveSkill1 = true, .saveEquips = true}, {.apCost = mon->monVo->apCost});
    image->faceTo(mon->curFaceto());
    mon->engine->speedX = 5 * facing();
    release(image, forward(5));
  }
};

const bool known13 = Skills::add<Skill13PerfectCopy>(13);
}  // namespace
