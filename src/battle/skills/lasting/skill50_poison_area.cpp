// A blow that poisons its target and the enemies around it.
#include "battle/skills/lasting/poison.h"

namespace {
class Skill50PoisonArea : public Poison {
  void start() override {
    armStrike();
    mon->showFace(Face::SPARKLE);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView* bullet, BattleMon*) override {
    if (!sinceArmed(bullet)) return damage;
    disarm();
    sound("hit_wind");
    movieAt(enemy, "mov.hit26", {.scale = {3.4, 2.7}, .fps = 12});
    for (auto near : enemiesNear(enemy, 200, 130, true)) poison(near);
    return damage;
  }
};

const bool known50 = Skills::add<Skill50PoisonArea>(50);
}  // namespace
