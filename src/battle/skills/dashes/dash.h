#pragma once
// What the skills share whose caster shoots across the field, out from under the bullets aimed at it.
#include "battle/skills/skill.h"

class Dash : public Skill {
 protected:
  // At the unit, else at the point, else at the nearest enemy; false when there is none of them.
  bool setOff(const BattleMon* target, std::optional<Point> point, int glowMs) const {
    dodgeBullets();
    if (!target && !point) target = mon->findEnemy();
    if (target) point = target->place();
    if (!point) return false;
    sound("skill_speed");
    flash(refTo(mon), glowMs, 0xFFFF00, 0.4);
    dash(mon, *point, 30);
    return true;
  }
};
