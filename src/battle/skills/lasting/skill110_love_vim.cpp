// A blow that charms its target. Each second, the target turns against its own side, and the caster drains it. If the
// target dies meanwhile, for whatever reason, half of the cooldown is skipped.
#include "battle/skills/skill.h"

namespace {
class Skill110LoveVim : public Skill {
  static constexpr int BEAT = 1000, CHARM = 1500;

  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    mon->showFace(Face::HEART);
    beatsLeft_ = whole("time");  // also extends the charm of an earlier cast if it is still active
    Skill::activity();
    movieOn(mon, "mov.hit108", {.scale = 1.5, .fps = 30, .layer = UNDER});
  }

  void start() override { armStrike(); }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView* bullet, BattleMon*) override {
    if (!sinceArmed(bullet)) return damage;
    disarm();
    movieOn(enemy, "mov.skill17", {.scale = 1.9, .fps = 30});
    shake(enemy);
    sound("effect_love");
    if (beatsLeft_ > 0 && !std::exchange(charmed_, enemy)) pulse(BEAT, ENDLESS, on<&Skill110LoveVim::activ>(this));
    return damage;
  }

  void activ() {
    if (charmed_->dead()) {
      cder.quickCountDownSubMode(cder.otime / 2);
      beatsLeft_ = 0;
    } else {
      drain(charmed_);
    }
    if (--beatsLeft_ > 0) return;
    charmed_ = nullptr;
    stop(on<&Skill110LoveVim::activ>(this));
  }

  void drain(BattleMon* enemy) const {
    enemy->stopTargetMove();
    if (!turnOnFriend(enemy)) stun(enemy, seconds("time"), UNSEEN);
    enemy->buff->buff_bosou(CHARM);
    enemy->buff->addBuffMov("mov.BuffLove", "bosou", CHARM, {.scale = 1, .fps = 24, .offset = {0, -50}});
    sendCure(enemy, mon, "68", hurt(enemy, attack() * para("atkAdd")));
    sound("skill_vambullet");
    movieOn(enemy, "mov.hit108", {.scale = 1.3, .fps = 30, .layer = UNDER});
  }

  BattleMon* charmed_ = nullptr;  // set as long as the charm lasts
  int beatsLeft_ = 0;
};

const bool known110 = Skills::add<Skill110LoveVim>(110);
}  // namespace
