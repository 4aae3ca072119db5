// The caster rushes at its target and knocks aside every enemy in its path. Each enemy that is hit slows the caster
// down.
#include "battle/skills/dashes/dash.h"

namespace {
class Skill16Rush : public Dash {
  bool skillAi() override { return byChance(0.2) && hasLivingTarget(); }

  void activity() override {
    target_ = mon->targetMon;
    point_ = mon->targetPoint;
    Skill::activity();
    sound("skill_firerush");
    mon->stopTargetMove();
    movieOn(mon, "mov.skill16", {.scale = 1.6, .fps = 30, .offset = {0, 40}});
  }

  void start() override {
    struck_.clear();
    pose(1500);
    mon->buff->buff_movespd(mon->monVo->spd_mov * 0.5, 2000);
    if (startDash(target_, point_, 1500)) scope().eachFrame(on<&Skill16Rush::enterHandler>(this));
  }

  void enterHandler() {
    if (!crash(mon, struck_, attack() * para("damage"))) stop(on<&Skill16Rush::enterHandler>(this));
  }

  BattleMon* target_ = nullptr;  // the caster's target when the skill was cast
  std::optional<Point> point_;
  Mons struck_;
};

const bool known16 = Skills::add<Skill16Rush>(16);
}  // namespace
