// A stare that hurts and stuns those enemies ahead that are looking at the caster.
#include "battle/skills/skill.h"

namespace {
class Skill15DeathEye : public Skill {
  bool skillAi() override { return Skill::skillAi() && !enemiesAhead().empty(); }

  void activity() override {
    pose(1500);
    // The targets are fixed when the cast begins, so an enemy that turns away during the show is
    // still hit. One at exactly the caster's x is left out, as it stands on neither side.
    targets_ =
        only(enemiesAhead(), [&](BattleMon* enemy) { return enemy->curFaceto() != facing() && enemy->x != mon->x; });
    for (auto target : targets_) movieOn(target, "mov.skill15hit", {.scale = 1.5, .fps = 24});
    sound("skill_demonEye");
    movieAt(mon, "mov.skill15", {.scale = 2, .fps = 20, .rotation = turn(0, 359)});
    Skill::activity();
  }

  void start() override {
    mon->showFace(Face::NOTE);
    // Empties the list while reading it, so no pointers to units stay behind after the cast.
    for (auto target : std::exchange(targets_, {})) {
      hurt(target, attack() * para("damage"), {.pow = 3});
      stun(target, seconds("time"));
      shake(target);
    }
  }

  Mons targets_;
};

const bool known15 = Skills::add<Skill15DeathEye>(15);
}  // namespace
