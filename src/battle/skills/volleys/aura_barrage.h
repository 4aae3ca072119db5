#pragma once
// A series of glowing bullets, each at a random enemy. The caster stands in an aura meanwhile.
#include "battle/skills/volleys/barrage.h"

class AuraBarrage : public Barrage {
 protected:
  bool skillAi() override { return byChance(0.2); }

  void showAura(int fps) const {
    mon->buff->addBuffMov("mov.skill35buff", AURA, 3200, {.at = FEET, .scale = 1, .fps = fps, .layer = UNDER});
  }

  Ref<BulletView> fireBullet(const std::string& attackId, int left) const {  // null if there are no enemies
    if (left == 0) mon->buff->removeBuffMov(AURA);
    auto target = Random::element(enemies());
    if (!target) return nullptr;
    auto bullet =
        shoot(target, attackId, attack() * para("damage"), {.pow = 4, .skillBullet = true, .force_crit = true});
    sound("effect_fireShoot");
    flash(bullet, 800, 0xFF33FF);
    return bullet;
  }

 private:
  static constexpr const char* AURA = "skill35";
};
