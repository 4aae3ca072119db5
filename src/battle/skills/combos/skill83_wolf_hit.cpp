// Seven attacks: a stunning leap, four quick bites and two slashes. Then a whirl drains the enemies around the caster.
#include "battle/skills/combos/charge.h"

namespace {
class Skill83WolfHit : public Charge {
  static constexpr int LAST_BITE = 4, LAST_SLASH = 6;  // the leap is attack 0
  static constexpr int LEAP_REACH = 220, BITE_REACH = 180;

  void start() override {
    step_ = 0;
    showHaste(mon, 1000);
    showWolf();
    charge(LEAP_REACH, 5, 9000);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    int step = step_++;
    if (step > LAST_SLASH) {  // the first attack after the combo does ordinary damage and ends the skill
      mon->buff->stop_movespd();
      finish();
      return damage;
    }
    if (step == 0) return toInt(damage * leap(enemy));
    return toInt(damage * (step <= LAST_BITE ? bite(enemy, step == LAST_BITE) : slash(enemy, step == LAST_SLASH)));
  }

  double usePow(double, BattleMon*) override { return 0; }

  // leap(), bite() and slash() perform one attack each. They return the factor by which its damage is multiplied.
  double leap(BattleMon* enemy) {
    change(Trait::ATTACK_WAIT, 90);
    stun(enemy, whole("stunTime"));
    for (auto movie : {"mov.hit48", "mov.hit21"}) movieOn(enemy, movie, {.scale = 2.5, .fps = 50});
    shake(enemy, 9);
    lunge(enemy, 15);
    drawBreath(0.6);
    return para("damage1");
  }

  double bite(BattleMon* enemy, bool last) {
    change(Trait::REACH, last ? LEAP_REACH : BITE_REACH);
    movieOn(enemy, "mov.hit21", {.scale = 3, .fps = 50, .rotation = turn(0, 360)});
    lunge(enemy, 2);
    last ? drawBreath(0.4) : readyStrike();
    return para("damage2");
  }

  double slash(BattleMon* enemy, bool last) {
    restore(Trait::ATTACK_WAIT);
    pose(300);
    lunge(enemy, 20);
    mon->faceToward(enemy->x);
    movieOn(enemy, "mov.skill27", {.scale = 3, .fps = 50, .rotation = last ? 90.0 : -90.0});
    for (auto other : enemiesNear(enemy, 100, 70)) hurt(other, attack() * para("damageArea"), {.pow = 2});
    for (auto name : {"hit_sword2", "hit_sword", "hit_2"}) sound(name);
    if (last) {
      restore(Trait::REACH);
      later(200, on<&Skill83WolfHit::finalSkill>(this));
    } else {
      mon->cd_atk.quickCountDown(0.2);
    }
    return para("damage3");
  }

  void drawBreath(double forSeconds) {
    mon->cd_atk.quickCountDown(forSeconds);
    later(300, on<&Skill83WolfHit::flashonce>(this));
  }

  void flashonce() {
    showWolf();
    showGleam();
  }

  void finalSkill() {
    movieOn(mon, "mov.skill36start", {.scale = 2, .fps = 24});
    int drained = 0;
    for (auto enemy : enemiesNear(mon, 165, 100))
      drained += hurt(enemy, attack() * para("damage"), {.pow = -8, .autoFixPow = false, .flashTime = 900});
    if (drained > 0) heal(mon, drained * para("cure"));
    sound("skill_vampier", 1.3);
    showWolf();
  }

  void showWolf() const { movieOn(mon, "mon.skill83Start", {.scale = {-1.5 * facing(), 1.5}}); }

  int step_ = 0;
};

const bool known83 = Skills::add<Skill83WolfHit>(83);
}  // namespace
