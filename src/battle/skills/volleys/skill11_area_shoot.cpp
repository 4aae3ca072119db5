// A quick series of attacks on random enemies around the caster's target.
#include "battle/skills/volleys/barrage.h"

namespace {
class Skill11AreaShoot : public Barrage {
  void activity() override {
    sound("skill_gunReload");
    Skill::activity();
  }

  void start() override {
    auto centre = targetOrNearest();
    if (!centre) return;
    mon->showFace(Face::SPARKLE);
    auto around = enemiesNear(centre, 150, 100, true);
    // Nothing has been fired yet, so the cast is given back.
    if (around.empty()) return refund();
    // Must be set before openFire(), whose first shot comes at once. The list stays fixed for the
    // series, so enemies that come near later aren't chosen.
    targets_ = around;
    openFire(110);
    sound(hasSkinOrType(3033011) ? "skill_machineGun2" : "skill_machineGun");
  }

  void fire(int) override {
    auto target = Random::element(targets_);
    // Turn first: the recoil and the muzzle movie below use facing(), and the recoil has to push
    // away from the target.
    mon->faceToward(target->x);
    mon->engine->speedX = 0.6 * facing();
    mon->onAttack(target, toInt(attack() * para("damage")), 1);
    movieOn(mon, "mov.hit83s",
            {.scale = {1.8 * facing(), 2},
             .fps = 30,
             .rotation = turn(-10, 10),
             .offset = {-26 * facing(), double(Random::integer(-6, 6))}});
  }

  Mons targets_;
};

const bool known11 = Skills::add<Skill11AreaShoot>(11);
}  // namespace
