// Rage: the caster becomes strong and fast, takes no orders, and leaves a trail. The boss's version looks different.
#include "battle/skills/skill.h"
#include "game/model/monster_vo.h"

namespace {
class Skill26Blood : public Skill {
  static constexpr int TRAIL = 300;

  // Affects only the look: the start movie and the trail. It is virtual so that the boss's version
  // is dark whatever its skin.
  virtual bool darkArt() const { return mon->vo->skin == 4012021; }
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    sound("effect_windy");
    Skill::activity();
    movieOn(mon, darkArt() ? "mov.skill71Start" : "mov.skill26start",
            {.at = FEET, .scale = {2 * facing(), 1.8}, .fps = 24});
  }

  void start() override {
    int time = seconds("time");
    auto& buff = *mon->buff;
    flash(mon, 900, 0xFF0000, 0.8);
    buff.buff_atk(attack() * para("atk"), time);
    buff.buff_def(mon->all_def() * para("def"), time);
    buff.buff_atkspd(para("atkspd"), time);
    // This speed is fixed, while the other bonuses depend on the skill's parameters.
    buff.buff_movespd(6, time);
    buff.buff_bosou(time);
    auto aura = buff.addBuffMov("mov.BuffBlood", "blood", time,
                                {.at = FEET, .scale = 1.8, .fps = 24, .offset = {0, -5}, .layer = UNDER});
    // There may be no movie, as addBuffMov() can return null.
    if (aura) aura->scaleY = 0.9;
    sound("skill_cure");
    // Schedules the whole trail in advance, up to and including the end of the buffs. A time of
    // 1000 gives shadows at 300, 600 and 900 ms, and a time below 300 gives none.
    for (int at = TRAIL; at <= time; at += TRAIL) later(at, on<&Skill26Blood::trail>(this));
  }

  void trail() {
    movieAt(mon, darkArt() ? "mov.BuffBloodShadow2" : "mov.BuffBloodShadow",
            {.at = FEET, .scale = {1.5 * facing(), 1.5}, .fps = 12, .offset = {0, -46}});
  }
};

class Skill71BossBlood : public Skill26Blood {
  bool darkArt() const override { return true; }
};

const bool known26 = Skills::add<Skill26Blood>(26) && Skills::add<Skill71BossBlood>(71);
}  // namespace
