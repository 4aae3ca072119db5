#pragma once
// Shared by skills whose hits leave a poison that ignores defence.
#include "battle/skills/skill.h"

class Poison : public Skill {
 protected:
  bool skillAi() override { return byChance(0.25); }

  void poison(BattleMon* enemy, int doses = 1) const {
    enemy->buff->buff_hps(-doses * (para("atk") + attack() * para("atkAdd")), seconds("time"));
    enemy->buff->addBuffMov("mov.BuffPoi", "hps", seconds("time"), {.scale = 1.1, .fps = 24, .offset = {0, -30}});
  }
};
