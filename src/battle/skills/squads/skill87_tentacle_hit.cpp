// A splash throws the enemies back. Three tentacles rise from the puddle, and pull in and taunt the enemies that they
// hit.
#include "battle/field/ground_object.h"
#include "battle/skills/summoning.h"

namespace {
class Skill87TentacleHit : public Summoning {
  static constexpr int TENTACLE = 9999024_monster;
  // skillAi() and start() share this range, so the enemies that prompt a cast are those that the
  // splash can reach. It extends 185 to each side and 100 above and below.
  static constexpr double SPLASH_W = 185, SPLASH_H = 100;

  bool skillAi() override { return byCrowd(SPLASH_W, SPLASH_H); }

  void activity() override {
    Skill::activity();
    sound("hit_wind");
    movieOn(mon, "mov.hit51", {.scale = 4, .fps = 12});
  }

  void start() override {
    ground().addGroundObject(GroundObjectType::createGroundObjectByType(Value::object(
        {{"type", "water01"}, {"x", mon->x}, {"y", mon->y - 50}, {"scaleX", 1}, {"scaleY", 1}, {"layer", 0}})));
    sound("skill_water", 1.2);
    movieAt(mon, "mon.skill87Start", {.at = FEET, .scale = 5, .fps = 12});
    shakeField(0, 4);
    for (auto enemy : enemiesNear(mon, SPLASH_W, SPLASH_H)) hurt(enemy, attack() * para("atk"), {.pow = 13});
    // Two tentacles stand at one side, 48 above and below the caster's line, and the third at the
    // opposite side. The growing delays stagger their first strikes.
    raise(forward(62, -48), 0);
    raise(forward(62, 48), 0.4);
    raise(forward(-62), 0.8);
  }

  void raise(Point offset, double firstStrike) {
    auto tentacle = copy(
        {.oscale = 1, .type = TENTACLE},
        {.ability = para("ability"), .hp = lifeShare("ability"), .reach = 215, .apCost = 0, .controlImmune = true});
    tentacle->move(offset.x, offset.y);
    // This also makes crash() end at once for a tentacle, so it can't be sent into a charge.
    tentacle->monVo->moveImmune = true;
    tentacle->monVo->pow = -2;
    tentacle->skilling.push_back(this);
    // The amount is worked out once from the hit points at creation: 300 with hpSub = 0.1 gives
    // 30.
    drain(tentacle, tentacle->hp() * para("hpSub"), RED);
    holdFire(tentacle, firstStrike);
    release(tentacle);
  }

  // Runs for the tentacles because raise() adds this skill to their `skilling`. Each hit taunts
  // the enemy toward the tentacle that struck, and the damage passes through unchanged.
  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon* tentacle) override {
    taunt(enemy, tentacle, 2000);
    return damage;
  }
};

const bool known87 = Skills::add<Skill87TentacleHit>(87);
}  // namespace
