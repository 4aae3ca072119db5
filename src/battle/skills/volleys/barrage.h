#pragma once
// A skill that fires "num" shots, one after the other. The caster makes no basic attacks until the last shot. Its death
// ends the series, unless outlastsCaster() returns true.
#include "battle/skills/skill.h"

class Barrage : public Skill {
 protected:
  virtual void fire(int left) = 0;  // fires one shot; `left` is the number of shots after it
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
