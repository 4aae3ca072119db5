// The caster dashes towards its destination. Bullets that are flying at it miss.
#include "battle/skills/skill.h"

namespace {
class Skill5FlashMove : public Skill {
  bool skillAi() override { return mon->targetMon && distanceTo(mon->targetMon->place()) > 2 * mon->monVo->atk_dis; }

  void start() override {
    dodgeBullets();
    mon->buff->buff_powdef(3, 1000);
    Point home{mon->x + (mon->team() == BattleTeamVo::PLAYER ? -10 : 10), mon->y};
    Point goal = mon->targetPoint.value_or(mon->targetMon ? mon->targetMon->place() : home);
    sound("skill_speed");
    flash(refTo(mon), 500, 0xFFFF00, 0.4);
    dash(mon, goal, para("speed"));
    if (distanceTo(goal) < 100) mon->stopTargetMove();
  }
};

const bool known5 = Skills::add<Skill5FlashMove>(5);
}  // namespace
