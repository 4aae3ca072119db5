// A blow that throws its target back into its own side.
#include "battle/skills/empowered_hit.h"

namespace {
// Multiplies the hit's damage and, once it lands, follows the thrown target frame by frame. land
// sets flier_ and starts enterHandler, which calls crash each frame and removes itself as soon as
// crash returns false.
class Skill76DragonHit : public EmpoweredHit {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    Skill::activity();
    movieOn(mon, "mon.skill76Start", {.scale = 2, .fps = 30, .offset = {-14 * facing(), -35}});
  }

  double empower(int damage, BattleMon*, BulletView*) override { return damage * para("hurt"); }

  double land(double pow, BattleMon* enemy) override {
    showImpact(enemy, "mov.hit16", {.scale = 2.2, .fps = 30});
    flier_ = enemy;
    // Each throw starts with an empty list, so nothing from the previous flight carries over.
    struck_.clear();
    scope().eachFrame(on<&Skill76DragonHit::enterHandler>(this));
    return pow + 30;
  }

  void enterHandler() {
    if (!crash(flier_, struck_, attack() * para("hit"))) stop(on<&Skill76DragonHit::enterHandler>(this));
  }

  BattleMon* flier_ = nullptr;
  Mons struck_;
};

const bool known76 = Skills::add<Skill76DragonHit>(76);
}  // namespace
