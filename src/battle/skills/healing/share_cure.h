#pragma once
// What the skills share that heal the more, the more life is missing.
#include "battle/skills/skill.h"

class ShareCure : public Skill {
 protected:
  void cure(BattleMon* ally) const { heal(ally, (ally->monVo->hpMax - ally->hp()) * para("cure") + para("cureNum")); }
};
