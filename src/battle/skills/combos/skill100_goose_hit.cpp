// Several quick pecks that stun, then a blow that ignores defence and throws the target back.
#include "battle/skills/combos/charge.h"
#include "game/model/game_math.h"

namespace {
// start() sets the number of pecks and begins the charge. From then on useBaseDamage() handles the
// attacks and picks peck() or finalBlow() by the counter. usePow() returns 0, so the throw comes
// solely from the givePow() call in finalBlow().
class Skill100GooseHit : public Charge {
  void activity() override {
    Skill::activity();
    movieOn(mon, "mon.skill100", {.scale = 3, .fps = 30, .rotation = turn(1, 360)});
  }

  void start() override {
    pecksLeft_ = whole("num");
    change(Trait::POWDEF, 100);
    charge(130, 5, 4000);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    // The counter is compared before it is decreased. With num = 3 it reads 3, 2 and 1 for pecks
    // and 0 for the final blow, which makes num + 1 attacks.
    damage = pecksLeft_-- > 0 ? peck(damage, enemy) : finalBlow(enemy);
    sound("hit_punch");
    movieOn(enemy, "mon.skill100", {.scale = 1.3, .fps = 40, .rotation = turn(1, 360)});
    stun(enemy, whole("stunTime"));
    return damage;
  }

  double usePow(double, BattleMon*) override { return 0; }

  int peck(int damage, BattleMon* enemy) {
    change(Trait::ATTACK_WAIT, 90);
    mon->cd_atk.quickCountDown(0.3);
    lunge(enemy, 1);
    movieOn(enemy, "mov.hit21", {.fps = 50, .rotation = turn(0, 360)});
    return toInt(damage * para("damage"));
  }

  int finalBlow(BattleMon* enemy) {
    finish();
    pose(300);
    lunge(enemy, 2);
    movieOn(enemy, "mov.hit21", {.scale = 3, .fps = 50, .rotation = turn(0, 360)});
    later(1, on<&BattleMon::givePow>(enemy, 20.0, mon->place(), true));  // applied after the attack's own knock-back
    // The final blow doesn't use the damage passed to useBaseDamage(). This part grows with the
    // target's defence.
    int guarded = toInt(enemy->all_def() * GameMath::countGuardPerDef());
    return toInt(guarded + attack() * para("damage"));
  }

  int pecksLeft_ = 0;
};

const bool known100 = Skills::add<Skill100GooseHit>(100);
}  // namespace
