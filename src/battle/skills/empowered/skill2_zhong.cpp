/*
 * Multiplies the damage of the armed hit, then adds a fixed "pow" to its knock-back.
 */
#include "battle/skills/empowered/skill2_zhong.h"

double Skill2Zhong::empower(int damage, BattleMon*, BulletView*) { return damage * para("hurt"); }

double Skill2Zhong::land(double pow, BattleMon* enemy) {
  showImpact(enemy, "mov.skill2", {.scale = 2.1, .fps = 30});
  return pow + para("pow");
}

static const bool known2 = Skills::add<Skill2Zhong>(2);
