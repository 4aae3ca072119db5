#pragma once
// Shared by skills that turn their caster to stone, which is hard to hurt or push and can't act.
#include "battle/skills/skill.h"

class StoneForm : public Skill {
 protected:
  // Returns the movie of the stone, or null if the caster is immune.
  Ref<BitMovieClip> turnToStone(int ms, bool holdLegs) {
    flash(refTo(mon), 900, 0xFFFF99);
    mon->buff->buff_def(para("def"), ms);
    mon->buff->buff_powdef(20, ms);
    mon->buff->buff_stun(ms);
    return mon->buff->addBuffMov("mov.BuffStone", "stone", ms,
                                 {.scale = 1.3, .fps = 24, .offset = {0, 10}, .stopMove = holdLegs});
  }
};
