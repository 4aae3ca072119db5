#pragma once
// Shared by skills whose caster dashes across the field. Bullets that are flying at it miss.
#include "battle/skills/skill.h"

class Dash : public Skill {
 protected:
  // Dashes towards the target, or towards the point if `target` is null, or else towards the nearest enemy. Returns
  // false if `target` and `point` are empty and there is no enemy.
  bool startDash(const BattleMon* target, std::optional<Point> point, int glowMs) const {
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
