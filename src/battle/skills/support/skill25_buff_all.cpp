// A song: all allies do more damage and take less for a while.
#include "battle/skills/skill.h"

namespace {
class Skill25BuffAll : public Skill {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    pose(500);
    sound("effect_windy");
    sound("skill_sing");
    Skill::activity();
    movieOn(mon, "mov.skill25start", {.at = FEET, .scale = 1.8, .fps = 24, .offset = {0, -6}, .layer = UNDER});
  }

  void start() override {
    // Read once, so that both buffs and the notes above the ally get the same duration, in
    // milliseconds.
    int time = seconds("time");
    for (auto ally : allies()) {
      flash(ally, 900, 0xFFFF99);
      // This bonus is a share of the ally's own attack, so strong allies gain more, while
      // "defdama" below is the same for all of them.
      ally->buff->buff_atk(ally->all_atk() * para("atk"), time);
      ally->buff->buff_defdama(para("defdama"), time);
      ally->buff->addBuffMov("mov.BuffMusic", "music", time, {.at = FEET, .scale = 1.4, .fps = 24, .offset = {0, -30}});
    }
    sound("skill_cure");
  }
};

const bool known25 = Skills::add<Skill25BuffAll>(25);
}  // namespace
