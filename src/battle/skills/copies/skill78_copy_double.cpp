// Two young copies appear and throw back the enemies around. They and the caster are faster for a while.
#include "battle/skills/summoning.h"
#include "ui/texts/lang.h"

namespace {
// start() creates the two copies, sends them forward on diverging paths and speeds them up. It
// then hastens the caster and hurts the enemies near it. hasten() is shared by the copies and the
// caster, which differ just in the movie type.
class Skill78CopyDouble : public Summoning {
  bool skillAi() override { return byChance(0.25); }

  void activity() override {
    Skill::activity();
    movieOn(mon, "mon.skill78Start", {.scale = 1.2, .fps = 24, .layer = UNDER});
  }

  void start() override {
    recoil();
    mon->showFace(Face::SPARKLE);
    // The two values are the vertical speeds, so one copy drifts up and the other down.
    for (double down : {-4, 4}) {
      auto young = twin({.mode = YOUNG, .saveSkill2 = true},
                        {.ability = para("ability"), .hp = lifeShare("hpScale"), .apCost = 1});
      rename(young, lang("皇家狮鹫"));
      release(young, forward(4, down));
      hasten(young, 1);
    }
    hasten(mon, 2);
    sound("effect_stars");
    pose(500);
    movieOn(mon, "mov.BuffAtk2", {.at = FEET, .scale = {3.5, 2}, .fps = 30, .layer = UNDER});
    shake(mon, 10);
    for (auto enemy : enemiesNear(mon, 115, 80)) hurt(enemy, attack() * para("areaDamage"), {.pow = 13});
  }

  void hasten(BattleMon* unit, int movType) const {
    unit->buff->buff_atkspd(para("spdAtk"), para("time"));
    // The movie gets the same duration as the two speed buffs, so that it shows how long they
    // last.
    unit->buff->addStandardMov("atkspd", movType, para("time"));
    unit->buff->buff_movespd(para("spdMov"), para("time"));
  }
};

const bool known78 = Skills::add<Skill78CopyDouble>(78);
}  // namespace
