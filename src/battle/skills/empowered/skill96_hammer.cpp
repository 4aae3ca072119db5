// Several swings of a long hammer, which alternately knock the enemies ahead up and down.
#include "battle/skills/skill.h"

namespace {
// Sets the caster's reach to 300 and arms it for "num" swings. Each swing multiplies the damage of
// a normal hit, deals it to the enemies in a box ahead as well, and counts swingsLeft_ down. The
// last one restores the reach and disarms the skill.
class Skill96Hammer : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    Skill::activity();
    mon->monMov->statusBeforeAtk();
    for (Movie::Scale scale : {Movie::Scale(2), {-1.3, 1.3}})
      movieOn(mon, "mon.skill96start", {.at = FEET, .scale = scale, .fps = 50, .layer = UNDER});
  }

  void start() override {
    swingsLeft_ = whole("num");
    change(Trait::REACH, 300);
    armStrike();
    mon->showFace(Face::NOTE);
  }

  int useBaseDamage(int damage, BattleMon*, BulletView*, BattleMon*) override {
    damage = toInt(damage * para("dmgAdd"));
    sound("hit_axe2");
    // The direction follows the swings left, before they are counted down: with 3 swings the
    // enemies go down, up, down.
    swing(damage, swingsLeft_ % 2 == 0 ? 1 : -1);
    if (hasSkinOrType(4083011)) scatterStars();
    later(500, on<&Skill96Hammer::readyStrike>(this));
    // Also ends the skill after one swing if "num" is zero or less.
    if (--swingsLeft_ <= 0) {
      restore();
      disarm();
    }
    return damage;
  }

  void swing(int damage, double up) const {  // up: 1 knocks the enemies up, −1 knocks them down
    for (auto enemy : enemiesIn(boxAhead(para("w"), para("h")))) {
      movieAt(mon, "mov.hit33", {.scale = {-3 * facing(), 3 * up}, .fps = 30, .offset = {-200 * facing(), 0}});
      // The push comes from 100 below the enemy on screen to knock it up, and from 100 above to
      // knock it down.
      hurt(enemy, damage, {.pow = 7, .origin = Point{mon->x, enemy->y + 100 * up}});
      shakeField(0, 6 * up);
    }
  }

  void scatterStars() const {
    for (int i = 0; i < 8; ++i)
      movieAt(mon, "mov.hit96",
              {.scale = 1.1,
               .fps = Random::integer(24, 50),
               .rotation = turn(1, 360),
               .offset = {Random::integer(-300, 50) * facing(), double(Random::integer(-90, 90))}});
  }

  int swingsLeft_ = 0;
};

const bool known96 = Skills::add<Skill96Hammer>(96);
}  // namespace
