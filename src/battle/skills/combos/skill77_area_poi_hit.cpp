// A few quick hits that splash poison on the enemies around their target.
#include "battle/skills/skill.h"

namespace {
// start() arms the caster, speeds up its attacks and sets a counter that useBaseDamage() decreases
// with each hit. The hit that brings it to 0 disarms the caster and stops the attack speed buff
// early. The target's own damage is returned unchanged.
class Skill77AreaPoiHit : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void start() override {
    // With num = 3 the counter starts at 4, so the fourth hit ends the skill.
    hitsLeft_ = whole("num") + 1;
    armStrike();
    mon->buff->buff_atkspd(0.8, 5000);
    mon->showFace(Face::NOTE);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView* bullet, BattleMon*) override {
    // A hit that fails this test doesn't splash, but it still uses up one of the counted hits.
    if (sinceArmed(bullet)) splash(enemy);
    if (--hitsLeft_ <= 0) {
      disarm();
      mon->buff->stop_atkspd();
    }
    return damage;
  }

  void splash(BattleMon* enemy) const {
    movieAt(enemy, "mov.hit38", {.scale = {4, 2.8}, .fps = 12});
    movieAt(enemy, "mon.skill77Hit", {.scale = {mon->x < enemy->x ? 2.0 : -2.0, 2}, .fps = 30});
    int poison = toInt(para("poi") + para("poiAdd") * attack());
    for (auto other : enemiesNear(enemy, 125, 83)) {
      hurt(other, attack(), {.pow = 4, .origin = enemy->place()});
      other->buff->standardHps(-poison, 5000, BattleMonBuff::POISON);
    }
  }

  int hitsLeft_ = 0;
};

const bool known77 = Skills::add<Skill77AreaPoiHit>(77);
}  // namespace
