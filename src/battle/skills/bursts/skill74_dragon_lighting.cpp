// Lightning strikes the nearest enemy several times, and jumps to the enemies next to it.
#include "battle/skills/skill.h"

namespace {
// start() schedules the strikes, and each hitStart() sends a strong bolt() to one enemy and weaker
// ones to those around it.
class Skill74DragonLighting : public Skill {
  bool skillAi() override { return byChance(0.2) && !enemies().empty(); }

  void activity() override {
    Skill::activity();
    pose(800);
    movieOn(mon, "mov.skill74Start", {.at = FEET, .scale = 1.5, .fps = 24});
  }

  void start() override {
    // With "num" 3 the strikes come after 0, 200 and 400.
    for (int i = 0; i < whole("num"); ++i) later(200 * i, on<&Skill74DragonLighting::hitStart>(this));
  }

  void hitStart() {
    // Searched anew for each strike, so later strikes can fall on another enemy when units have
    // moved or died.
    auto target = ground().findNearestMon(mon->place(), 20000, {.exceptTeam = mon->team()});
    if (!target) return;
    bolt(target, 8, 2);
    stun(target, 1000);
    movieOn(mon, "mov.skill74Start", {.at = FEET, .scale = {1.3 * Random::direction(), 1.3}, .fps = 24});
    int jumps = 0;
    for (auto beside : enemiesNear(target, 100, 80))
      later(60 * jumps++, on<&Skill74DragonLighting::bolt>(this, beside, 3.0, 1.0));
    sound("effect_thunderType" + std::to_string(Random::integer(1, 3)));
    // Longer than the 200 between strikes, so the caster is held again before the previous stun
    // ends.
    stun(mon, 300, UNSEEN);
    pose(500);
  }

  void bolt(BattleMon* enemy, double pow, double size) const {
    hurt(enemy, attack() * para("atkAdd"), {.isCrit = true, .pow = pow, .flashColor = 0xFFFF00, .flashTime = 300});
    movieOn(enemy, "mov.hit41", {.at = FEET, .scale = {size * Random::direction(), size}, .fps = 30});
  }
};

const bool known74 = Skills::add<Skill74DragonLighting>(74);
}  // namespace
