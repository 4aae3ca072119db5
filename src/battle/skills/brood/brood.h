#pragma once
// Skills whose hits leave young copies of the caster next to the enemies that were hit.
#include "battle/skills/summoning.h"

class Brood : public Summoning {
 protected:
  void setOn(BattleMon* young, BattleMon* enemy) const {
    young->targetMon = enemy;
    flash(young, 600, 0xCC33FF, 0.6);
    join(young);
  }

  BattleMon* youngBeside(const BattleMon* enemy, double scale, const CopyAttributes& attributes) const {
    auto young = copy({.oscale = scale, .mode = YOUNG}, attributes);
    scatter(young, enemy->place(), 40);
    young->faceTo(enemy->curFaceto());
    return young;
  }
};

// The caster's next "num" hits leave one young copy each. The hit after those ends the skill.
class BroodingHits : public Brood {
 protected:
  virtual BattleMon* breed(const BattleMon* enemy) const = 0;

  int useBaseDamage(int damage, BattleMon* enemy, BulletView* bullet, BattleMon*) override {
    if (!sinceArmed(bullet)) return damage;
    if (cishu_++ < whole("num"))
      setOn(breed(enemy), enemy);
    else
      disarm();
    return damage;
  }

 private:
  void start() override {
    cishu_ = 0;
    armStrike();
    mon->showFace(Face::NOTE);
  }

  int cishu_ = 0;  // hits since the cast
};
