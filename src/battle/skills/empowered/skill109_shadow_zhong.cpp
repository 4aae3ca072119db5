// The caster vanishes, reappears behind its target, and deals a heavy blow.
#include "battle/skills/empowered/skill2_zhong.h"

namespace {
class Skill109ShadowZhong : public Skill2Zhong {
  void activity() override {
    sound("skill_vampier");
    movieAt(mon, "mov.skill15hit", {.scale = 2.5, .fps = 30});
    pose(100, true);
    later(100, on<&Skill109ShadowZhong::hide>(this));
    Skill::activity();
  }

  void hide() {
    if (mon->dead()) return;
    mon->visible = false;
    auto target = mon->targetMon;
    if (!target) return;
    mon->moveTo(target->x + 90 * target->curFaceto(), target->y);
    mon->faceToward(target->x);
  }

  void start() override {
    stop(on<&Skill109ShadowZhong::hide>(this));
    if (mon->visible) hide();  // without a cast show, the timer for hide() hasn't run yet
    dodgeBullets();
    mon->visible = true;
    tween(refTo(mon), 0.2, {To::tint(0x000000, 1), To::alpha(0)}, {.from = true});
    movieOn(mon, "mon.skill102SkillStart", {.at = FEET, .scale = 1.2, .fps = 30});
    EmpoweredHit::start();
  }

  void dispose() override {
    mon->visible = true;
    Skill::dispose();
  }
};

const bool known109 = Skills::add<Skill109ShadowZhong>(109);
}  // namespace
