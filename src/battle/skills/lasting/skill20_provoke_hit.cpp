// A blow after which the target attacks only the caster, and more weakly.
#include "battle/skills/skill.h"

namespace {
class Skill20ProvokeHit : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    pose(500);
    Skill::activity();
    mon->showFace(Face::NOTE);
  }

  void start() override { armStrike(); }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    disarm();
    taunt(enemy, mon, seconds("time"));
    enemy->buff->buff_atk(-enemy->all_atk() * para("subatk"), seconds("time"));
    return toInt(damage * para("damage"));
  }
};

const bool known20 = Skills::add<Skill20ProvokeHit>(20);
}  // namespace
