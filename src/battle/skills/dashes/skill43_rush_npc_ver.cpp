// For scripts: the caster runs until it meets enemies, and rams all of them. Its first ram is by far the strongest.
#include "battle/skills/skill.h"

namespace {
class Skill43RushNPCVer : public Skill {
  static constexpr int FIRST_RAM = 9;
  // Larger than the distance at which melee units stop, which is 120 px or more. Otherwise the caster would never ram
  // anyone.
  static constexpr double MEETS = 150;

  void onInit() override { startShow = false; }
  bool skillAi() override { return false; }

  void activity() override {
    Skill::activity();
    movieOn(mon, "mov.skill16", {.scale = 1.6, .fps = 30, .offset = {0, 40}});
  }

  void start() override {
    mon->buff->buff_movespd(mon->monVo->spd_mov * 4, 5000);
    flash(refTo(mon), 1500, 0xFFFF00, 0.4);
    scope().eachFrame(on<&Skill43RushNPCVer::enterHandler>(this));
  }

  void enterHandler() {
    auto met = enemiesNear(mon, MEETS, 80);
    if (met.empty() || mon->dead()) return;
    stop(on<&Skill43RushNPCVer::enterHandler>(this));
    double damage = attack() * para("damage") * (std::exchange(first_, false) ? FIRST_RAM : 1);
    for (auto enemy : met) {
      shake(enemy, 8);
      movieAt(enemy, "mov.hit1", {.scale = 2, .fps = 18, .rotation = turn(0, 359)});
      hurt(enemy, damage, {.isCrit = true, .pow = 25});
    }
    pose(600);
    movieOn(mon, "mov.skill9", {.scale = 2.5, .fps = 50, .layer = UNDER});
    sound("skill_crit");
    mon->buff->stop_movespd();
  }

  bool first_ = true;
};

const bool known43 = Skills::add<Skill43RushNPCVer>(43);
}  // namespace
