// A red moon rises. Some enemies, anywhere on the field, go mad and attack their own side.
#include "battle/skills/skill.h"
#include "framework/frames/director.h"

namespace {
class Skill39RedMoon : public Skill {
  bool skillAi() override { return byChance(0.1) && enemies().size() >= 2; }

  void activity() override {  // takes effect while the cast show is still playing
    sound("effect_madmoon");
    Skill::activity();
    showMoon();
    int left = whole("num");
    for (auto enemy : Random::randomArr(enemies())) {
      if (left-- <= 0 || !turnOnFriend(enemy)) continue;
      enrage(enemy, seconds("time"));
      flash(refTo(enemy), 500, 0xFF0000);
    }
  }

  void showMoon() const {
    auto moon = movieOn(mon, "mov.skill39start", {.scale = 0.8, .fps = 12, .offset = {0, -40}, .layer = UNDER});
    Director::removeOnce(moon);
    moon->alpha = 0;
    tween(moon, 0.4, {To::alpha(1), To::scaleX(1), To::scaleY(1), To::y(-30).by()});
    fadeAway(moon, 0.2, 0.6);
  }
};

const bool known39 = Skills::add<Skill39RedMoon>(39);
}  // namespace
