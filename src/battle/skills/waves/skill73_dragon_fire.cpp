// The caster stands still and breathes fire. The enemies ahead of it burn for some time afterwards.
#include "battle/skills/skill.h"

namespace {
// Holds the caster in a fire-breathing pose while pulse() calls waveHit(). start() changes the
// caster's traits, and the last wave schedules stopWave(), which restores them.
class Skill73DragonFire : public Skill {
  bool skillAi() override { return byCrowd(165, 100); }

  void activity() override {
    Skill::activity();
    mon->showFace(Face::HEART);
    movieOn(mon, "mov.skill73Start", {.at = FEET, .scale = {2, 1}, .fps = 12, .layer = UNDER});
  }

  void start() override {
    // An end still pending from an earlier cast would restore the traits in the middle of this
    // one.
    stop(on<&Skill73DragonFire::stopWave>(this));
    // Ten waves at intervals of 333 ms take about 3.3 s and the delay before stopWave() 0.6 s, so
    // the stun outlasts the breath.
    stun(mon, 4150, UNSEEN);
    change(Trait::MOVE_IMMUNE, true);
    change(Trait::ATTACKABLE, false);
    pose(4000, true);
    sound("skill_firerush");
    pulse(333, 10, on<&Skill73DragonFire::waveHit>(this));
  }

  void waveHit(int left) {
    sound("skill_firerush");
    movieOn(mon, "mov.skill73", {.scale = {-2 * facing(), 2.5}, .fps = 24, .offset = {-37 * facing(), -34}});
    for (auto enemy : enemiesIn(boxAhead(460, 140))) {
      // The origin has the enemy's own y, so the push is purely horizontal.
      hurt(enemy, para("damage") + attack() * para("atkAdd"),
           {.pow = 3, .origin = Point{mon->x, enemy->y}, .flashColor = 0x000320});
      // The negative amount turns the regular healing into a loss of life.
      enemy->buff->standardHps(-para("fire"), 5000, BattleMonBuff::FIRE, true);
    }
    if (left == 0) later(600, on<&Skill73DragonFire::stopWave>(this));
  }

  void stopWave() {
    restore();
    movieOn(mon, "mov.skill73End", {.scale = {-facing(), 1}, .fps = 24, .offset = {-37 * facing(), -20}});
  }
};

const bool known73 = Skills::add<Skill73DragonFire>(73);
}  // namespace
