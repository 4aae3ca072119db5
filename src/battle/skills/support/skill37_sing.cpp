// Heals the most injured ally, and shields it for a while.
#include "battle/skills/skill.h"

namespace {
class Skill37Sing : public Skill {
  // The AI casts this skill if an ally has lost more than the share "cure" of its hit points. "cure" is also the fixed
  // part of the healing.
  bool skillAi() override {
    return std::ranges::any_of(allies(), [&](BattleMon* ally) {
      return !ally->monVo->summonUnit && ally->monVo->hpPercent() < 1 - para("cure");
    });
  }

  void activity() override {
    pose(500);
    movieOn(mon, "mov.skill37", {.scale = 1.5, .fps = 24});
    Skill::activity();
  }

  void start() override {
    int cure = toInt(para("cure") + attack() * para("cureAtkAdd"));
    auto ally = getHurtestMon(cure);
    if (!ally) return;
    heal(ally, cure);
    ally->showFace(Face::RELIEF);
    sound("skill_cure");
    shield(ally, para("defdama"), seconds("time"));
  }
};

const bool known37 = Skills::add<Skill37Sing>(37);
}  // namespace
