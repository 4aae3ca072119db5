/*
 * Declares a skill, cast by chance, that changes the damage and knock-back of one hit.
 */
#pragma once
// A heavy blow.
#include "battle/skills/empowered_hit.h"

class Skill2Zhong : public EmpoweredHit {
  bool skillAi() override { return byChance(0.2); }
  double empower(int damage, BattleMon* enemy, BulletView* bullet) override;
  double land(double pow, BattleMon* enemy) override;
};
