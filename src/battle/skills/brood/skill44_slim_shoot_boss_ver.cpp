// A boss fires "time" volleys of slime. Each lump that hits becomes a small slime.
#include "battle/skills/brood/brood.h"

namespace {
// Unlike BroodingHits, this skill breeds from its own bullets: start() spaces the volleys,
// shootFire() sends a lump at up to "num" enemies, and hitHandler() deals the damage and leaves
// the slime.
class Skill44SlimShootBOSSVer : public Brood {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    sound("hit_slime3");
    Skill::activity();
  }

  void start() override { volley(1000, whole("time"), on<&Skill44SlimShootBOSSVer::shootFire>(this)); }

  void shootFire(int) {
    // The caster can die between two volleys.
    if (mon->dead()) return;
    sound("hit_slimeshooter");
    for (auto target : someOf(enemies(), whole("num")))
      shoot(target, "42", 0,
            {.pow = 2,
             .skillBullet = true,
             .virtualBullet = true,
             .onHit = on<&Skill44SlimShootBOSSVer::hitHandler>(this)});
  }

  void hitHandler(BattleMon* target) {
    sound("hit_slime1");
    hurt(target, attack() * para("damage"), {.isCrit = true, .pow = 6});
    movieAt(target, "mov.hit27", {.fps = 40});
    auto slime = youngBeside(target, BattleMon::OSCALE, {.ability = 0.6, .apCost = 1});
    // Replaces what youngBeside() derived from the caster with fixed values from the skill's
    // table, so this must come after that call.
    slime->monVo->hp = whole("hp");
    slime->monVo->atk = whole("atk");
    slime->faceTo(target->x < slime->x ? 1 : -1);
    setOn(slime, target);
  }
};

const bool known44 = Skills::add<Skill44SlimShootBOSSVer>(44);
}  // namespace
