#pragma once
// Shared by skills that heal more, the more hit points are missing.
#include "battle/skills/skill.h"

class ShareCure : public Skill {
 protected:
  void cure(BattleMon* ally) const { heal(ally, (ally->monVo->hpMax - ally->hp()) * para("cure") + para("cureNum")); }
};
