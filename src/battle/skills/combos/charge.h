#pragma once
// Shared by skills whose caster runs at its target and attacks from further away than usual.
#include "battle/skills/skill.h"

class Charge : public Skill {
 protected:
  bool skillAi() override { return byChance(0.3); }

  void charge(double reach, double moreSpeed, int speedMs) {
    mon->buff->buff_movespd(moreSpeed, speedMs);
    change(Trait::REACH, reach);
    armStrike();
  }

  void lunge(const BattleMon* enemy, double speed) const { dash(mon, enemy->place(), speed); }

  void finish() {
    restore();
    disarm();
  }
};
