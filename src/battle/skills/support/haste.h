#pragma once
// Shared by skills that make a unit attack and walk faster for a while.
#include "battle/skills/skill.h"

class Haste : public Skill {
 protected:
  void hasten(BattleMon* unit, int ms) const {
    unit->buff->buff_atkspd(para("spdAtk"), ms);
    unit->buff->buff_movespd(unit->monVo->spd_mov * para("spdMov"), ms);
    showHaste(unit, ms);
  }
};
