#pragma once
// A skill that fires its "num" shots one after the other. The caster starts no basic attack until the last; its death
// ends the series, unless the skill outlasts it.
#include "battle/skills/skill.h"

class Barrage : public Skill {
 protected:
  virtual void fire(int left) = 0;  // told how many are still to come
  virtual bool outlastsCaster() const { return false; }

  void openFire(int ms, bool firstAtOnce = true) {
    change(Trait::ATTACKABLE, false);
    int shots = std::max(whole("num"), 1);
    firstAtOnce ? volley(ms, shots, on<&Barrage::next>(this)) : repeat(ms, shots, on<&Barrage::next>(this));
  }

 private:
  void next(int left) {
    if (mon->dead() && !outlastsCaster()) return;
    if (left == 0) restore();
    fire(left);
  }
};
