#pragma once
// A skill whose caster turns white during the cast and then splits.
#include "battle/skills/summoning.h"

class Division : public Summoning {
 protected:
  void activity() override {
    // This tween must start before Skill::activity() is called, because activity() may already call start(), which
    // removes the white colour again.
    tween(mon->container, 0.4, {To::tint(WHITE, 1)});
    Skill::activity();
  }

  virtual void divide() = 0;

  void partVertically(BattleMon* half) const {
    mon->engine->speedY = 7 * facing();
    release(half, {0, -7 * facing()});
  }

 private:
  void start() final {
    tween(mon->container, 0.6, {To::noColour()});
    divide();
    sound("skill_slice");
  }
};
