// Four quick slashes of random strength. The last one knocks the target back.
#include "battle/skills/skill.h"

namespace {
// start() arms the caster and sets the counter. For a living caster, useBaseDamage() scales the
// damage by a random factor between min and max and readies the next strike 50 ms later. usePow()
// does the counting and ends the skill.
class Skill38Miohit : public Skill {
  bool skillAi() override { return byChance(0.25); }

  void activity() override {
    Skill::activity();
    movieOn(mon, "mov.skill38", {.at = FEET, .scale = {facing(), 1}, .fps = 24, .offset = {100 * facing(), -80}});
  }

  void start() override {
    slashesLeft_ = 4;
    change(Trait::ATTACK_WAIT, 150);
    change(Trait::ATTACK_KIND, "28");
    armStrike();
    mon->showFace(Face::NOTE);
    mon->buff->buff_powdef(2, 2000);
  }

  int useBaseDamage(int damage, BattleMon* enemy, BulletView*, BattleMon*) override {
    if (hasSkinOrType(3010011)) movieOn(enemy, "mov.hit51", {.scale = 2, .fps = 12, .rotation = turn(1, 180)});
    if (mon->dead()) return damage;
    later(50, on<&Skill38Miohit::readyStrike>(this));
    return toInt(damage * Random::number(para("min"), para("max")));
  }

  double usePow(double, BattleMon*) override {
    // The counter goes from 4 to 3, 2 and 1 without any push. The fourth call reaches 0, undoes
    // the changed traits and returns 8.
    if (--slashesLeft_ > 0) return 0;
    restore();
    disarm();
    return 8;
  }

  int slashesLeft_ = 0;
};

const bool known38 = Skills::add<Skill38Miohit>(38);
}  // namespace
