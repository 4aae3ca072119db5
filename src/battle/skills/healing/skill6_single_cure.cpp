// Heals the most injured ally.
#include "battle/skills/skill.h"

namespace {
// Uses the same amount, a fixed cure plus a share of attack, to judge the need, choose the ally
// and heal.
class Skill6SingleCure : public Skill {
  bool skillAi() override { return byNeed(amount()); }

  void start() override {
    pose(500);
    // Chosen anew at the cast, because the need that skillAi saw may be gone; then nobody is
    // healed.
    auto ally = getHurtestMon(amount(), false);
    if (!ally) return;
    heal(ally, amount());
    ally->showFace(Face::RELIEF);
    sound("skill_cure");
  }

  int amount() const { return toInt(para("cure") + attack() * para("cureAtkAdd")); }
};

const bool known6 = Skills::add<Skill6SingleCure>(6);
}  // namespace
