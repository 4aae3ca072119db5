// Fires a dark bullet at every enemy. A boss's bullets also pull their victims closer and heal the boss's most injured
// ally.
#include "battle/skills/skill.h"

namespace {
class DarkBullets : public Skill {
 protected:
  int shootAll(double amount) const {  // returns the number of bullets
    auto targets = enemies();
    targets.resize(std::min(targets.size(), MOST));
    for (auto enemy : targets) shoot(enemy, "10", amount, {.pow = 4});
    sound("effect_fireShoot");
    return int(targets.size());
  }

 private:
  static constexpr size_t MOST = 8;

  bool skillAi() override { return byChance(0.3); }

  void activity() override {
    Skill::activity();
    movieOn(mon, "mov.hit18", {.scale = 1.5, .fps = 30});
  }
};

class Skill61DarkBullet : public DarkBullets {
  void start() override {
    movieAt(mon, "mov.skill15hit", {.scale = 2, .fps = 30, .offset = {0, -50 - mon->cacheHeight / 2.0}});
    shootAll(para("dmg") + para("dmgAdd") * attack());
  }
};

// If the cast has fired n bullets, the effect applies to the caster's next n hits. The hit after those removes it.
class Skill63BossDarkBullet : public DarkBullets {
  void start() override {
    vimnum_ = shootAll(para("damage") * attack());
    if (vimnum_ > 0) mon->skilling.push_back(this);  // entries of earlier casts stay in the list
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView* bullet, BattleMon*) override {
    if (!bullet) return damage;
    damage = toInt(damage * para("damage"));
    if (auto ally = getHurtestMon(damage, false)) {
      sendCure(enemy, ally, "21", para("cure") * damage);
      sound("skill_vambullet");
    }
    return damage;
  }

  double usePow(double pow, BattleMon* enemy) override {
    if (vimnum_ == 0) {
      disarm();
      return pow;
    }
    --vimnum_;
    movieOn(enemy, "mov.skill29hit", {.scale = 2.5, .fps = 50, .layer = UNDER});
    shake(enemy);
    sound("skill_crit");
    enemy->givePow(-4, mon->place(), false);
    return 0;
  }

  int vimnum_ = 0;
};

const bool known61 = Skills::add<Skill61DarkBullet>(61) && Skills::add<Skill63BossDarkBullet>(63);
}  // namespace
