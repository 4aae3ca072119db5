// Sound waves that hurt the enemies around the caster and pull them in.
#include "battle/skills/skill.h"

namespace {
// Sends out a series of pulses from the caster, each of which repeats the sound, the picture and
// the damage in waveHit().
class Skill59ShockWave : public Skill {
  bool skillAi() override { return byCrowd(165, 100); }

  void activity() override {
    Skill::activity();
    mon->showFace(Face::HEART);
    movieOn(mon, "mov.skill59", {.at = FEET, .scale = 2, .fps = 24, .layer = UNDER});
  }

  void start() override {
    sound("effect_sndwave");
    pulse(500, 10, on<&Skill59ShockWave::waveHit>(this));
  }

  void waveHit() const {
    sound("effect_sndwave");
    movieOn(mon, "mov.skill59", {.at = FEET, .scale = 2.3, .fps = 30, .layer = UNDER});
    // Searched anew at each wave around the caster's present place, so enemies who come near later
    // are hit too. The negative pow pulls instead of pushing.
    for (auto enemy : enemiesNear(mon, 180, 130))
      hurt(enemy, para("dmg") + attack() * para("dmgAdd"),
           {.pow = -1, .autoFixPow = false, .flashColor = 0x33FFFF, .flashTime = 800});
  }
};

const bool known59 = Skills::add<Skill59ShockWave>(59);
}  // namespace
