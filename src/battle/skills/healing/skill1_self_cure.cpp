// The caster heals itself.
#include "battle/skills/healing/share_cure.h"

namespace {
// Restores a share of the missing hit points plus a fixed amount, and is considered only below 42%
// health.
class Skill1SelfCure : public ShareCure {
  bool skillAi() override { return byChance(0.25) && mon->monVo->hpPercent() < 0.42; }

  void start() override {
    cure(mon);
    mon->showFace(Face::RELIEF);
    sound("skill_cure");
  }
};

const bool known1 = Skills::add<Skill1SelfCure>(1);
}  // namespace
