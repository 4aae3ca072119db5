// A gaze that turns the enemies around the caster against their own side, and drains them.
#include "battle/skills/skill.h"

namespace {
// Each enemy near the caster is charmed and hurt, and the caster is healed by a share of the sum
// that hurt() returns. The charm lasts equally long whether the enemy changes sides or is merely
// stunned.
class Skill17LoveHit : public Skill {
  bool skillAi() override {
    size_t near = enemiesNear(mon, 140, 85).size();
    // The chances multiply: 0.3 * 0.5 = 15% with three or more enemies near, 0.3 * 0.3 = 9% with
    // one or two.
    return near > 0 && byChance(0.3) && byChance(near > 2 ? 0.5 : 0.3);
  }

  void activity() override {
    pose(1000);
    Skill::activity();
    movieAt(mon, "mov.skill17starteffect", {.scale = 1.6, .fps = 24});
    movieAt(mon, "mov.skill17start", {.scale = 1.3, .fps = 24});
    sound("effect_love");
  }

  void start() override {
    int drained = 0;
    for (auto enemy : enemiesNear(mon, 180, 90)) {
      charm(enemy, seconds("time"));
      drained += hurt(enemy, attack() * para("damage"), {.pow = 3});
      movieAt(enemy, "mov.skill17", {.scale = 1.2, .fps = 24});
    }
    if (drained > 0) heal(mon, drained * para("cure"));
    movieOn(mon, "mov.skill36start", {.scale = 2, .fps = 24});
    sound("skill_vampier");
    sound("effect_heartjump", 1.3);
  }

  void charm(BattleMon* enemy, int ms) const {
    enemy->buff->addBuffMov("mov.BuffLove", "bosou", ms, {.at = ABOVE, .scale = 1, .stopMove = true});
    // An enemy that cannot be turned against its own side is stunned for the same time instead.
    turnOnFriend(enemy) ? enemy->buff->buff_bosou(ms) : enemy->buff->buff_stun(ms);
  }
};

const bool known17 = Skills::add<Skill17LoveHit>(17);
}  // namespace
