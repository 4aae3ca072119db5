// Violet flames, one after the other, each at a random enemy.
#include "battle/skills/volleys/aura_barrage.h"

namespace {
class Skill35DemonFire : public AuraBarrage {
  void activity() override {
    movieOn(mon, "mov.skill35start2", {.scale = 1.5, .fps = 30});
    sound("skill_summon");
    Skill::activity();
  }

  void start() override {
    showAura(30);
    // The aura needs no timing here, because fireBullet() removes it with the last shot.
    openFire(300);
  }

  void fire(int left) override {
    auto bullet = fireBullet("25", left);
    // Without enemies, only this shot is lost. The series goes on, and later shots can still find
    // a target.
    if (!bullet) return;
    movieAt(mon, "mov.skill35start3",
            {.at = FEET,
             .scale = 1.2,
             .fps = 24,
             .rotation = turn(3, 180),
             .offset = {bullet->x - mon->x, bullet->y - mon->y + mon->container->y - 60}});
  }
};

const bool known35 = Skills::add<Skill35DemonFire>(35);
}  // namespace
