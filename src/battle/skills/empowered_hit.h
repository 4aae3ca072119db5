#pragma once
// A skill that empowers the caster's next hit and then ends. Bullets that are already in flight aren't affected.
#include "battle/skills/skill.h"

class EmpoweredHit : public Skill {
 public:
  void start() override {
    armStrike(stacks());
    mon->showFace(Face::NOTE);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView* bullet, BattleMon*) final {
    if (!counts(bullet)) return damage;
    landing_ = true;
    return toInt(empower(damage, enemy, bullet));
  }

  double usePow(double pow, BattleMon* enemy) final {
    if (!std::exchange(landing_, false)) return pow;
    disarm();
    return land(pow, enemy);
  }

 protected:
  virtual int stacks() const { return 1; }  // the largest number of casts that add up before the hit
  virtual bool counts(const BulletView* orNone) const { return sinceArmed(orNone); }
  // Called once per stack. Returns the changed damage.
  virtual double empower(int damage, BattleMon* /*enemy*/, BulletView* /*orNone*/) { return damage; }
  virtual double land(double pow, BattleMon* /*enemy*/) { return pow; }  // called once; returns the knock-back

  void showImpact(BattleMon* enemy, const std::string& movie, const Movie& look) const {
    movieOn(enemy, movie, look);
    sound("skill_crit");
    shake(enemy);
  }

 private:
  bool landing_ = false;
};
