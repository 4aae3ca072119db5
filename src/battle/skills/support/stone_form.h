#pragma once
// What the skills share that turn their caster to stone: hard, heavy, and unable to act.
#include "battle/skills/skill.h"

class StoneForm : public Skill {
 protected:
  Ref<BitMovieClip> turnToStone(int ms, bool holdLegs) {  // gives the stone's movie, unless the caster is immune
    flash(refTo(mon), 900, 0xFFFF99);
    mon->buff->buff_def(para("def"), ms);
    mon->buff->buff_powdef(20, ms);
    mon->buff->buff_stun(ms);
    return mon->buff->addBuffMov("mov.BuffStone", "stone", ms,
                                 {.scale = 1.3, .fps = 24, .offset = {0, 10}, .stopMove = holdLegs});
  }
};
