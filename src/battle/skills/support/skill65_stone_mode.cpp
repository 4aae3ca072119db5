// The caster turns to stone when it loses hit points quickly.
#include "battle/skills/support/stone_form.h"

namespace {
class Skill65StoneMode : public StoneForm {
  bool skillAi() override {
    auto& life = *mon->monVo;
    if (lastSeenHp_ > 0 && (lastSeenHp_ - life.hp > life.hpMax * 0.2 || (byChance(0.1) && life.hpPercent() < 0.3)))
      return true;
    lastSeenHp_ = life.hp;
    return false;
  }

  void activity() override {
    sound("effect_windy");
    Skill::activity();
    movieOn(mon, "mov.skill24start", {.scale = 2, .fps = 24, .layer = UNDER});
  }

  void start() override {
    turnToStone(seconds("time"), false);
    sound("skill_armor");
    sound("skill_cure");
  }

  int lastSeenHp_ = -1;  // hit points at the last skillAi() that returned false
};

class Skill24GetHard : public Skill65StoneMode {};

const bool known24 = Skills::add<Skill24GetHard>(24) && Skills::add<Skill65StoneMode>(65);
}  // namespace
