// The caster becomes faster for a while. The more it is injured, the longer this lasts. If the AI casts the skill, the
// caster also steps back from its target.
#include "battle/skills/support/haste.h"

namespace {
class Skill46Instinct : public Haste {
  bool skillAi() override {
    if (!byChance(0.2) || mon->monVo->hpPercent() >= 0.6) return false;
    if (mon->targetMon) mon->backAwayFrom(*mon->targetMon);
    return true;
  }

  void start() override {
    flash(mon, 900, 0xFF0000, 1.4);
    hasten(mon, toInt(3 + (1 - mon->monVo->hpPercent()) * 5) * 1000);
  }
};

const bool known46 = Skills::add<Skill46Instinct>(46);
}  // namespace
