// Brings back the ally that died last, as a weaker copy. Works three times per battle.
#include "battle/skills/summoning.h"

namespace {
// activity() checks that a use and a suitable ally are left, and otherwise refunds the cast.
// start() then spends the use, clones the ally, weakens the clone and places it in front of the
// caster. rebornMon_ links allies to their copies, and lastFallen() reads it to skip those whose
// copy is still alive.
class Skill101ThreeWonder : public Summoning {
  static constexpr double AHEAD = 100;

  bool skillAi() override { return byChance(0.3) && !fallen().empty(); }

  void activity() override {
    if (wonders_ <= 0 || !lastFallen()) return refund();
    movieOn(mon, "mon.skill101a", {.scale = 2, .fps = 30, .layer = UNDER});
    movieOn(mon, "mon.skill101Start", {.scale = {-2 * facing(), 2}, .fps = 30, .offset = forward(AHEAD)});
    sound("skill_reborn");
    Skill::activity();
  }

  void start() override {
    --wonders_;
    sound("skill_reborn2");
    // The search is repeated because the situation may have changed since activity(). The use is
    // already spent at this point.
    auto ally = lastFallen();
    if (!ally) return;
    // A later copy of the same ally replaces the earlier entry, so the map tells whether the
    // newest one lives.
    auto back = rebornMon_[ally] = ally->clone({.saveSkill1 = true, .saveSkill2 = true, .saveEquips = true});
    back->monVo->mid = ally->mid();
    back->moveTo(mon->x - AHEAD * facing(), mon->y);
    back->faceTo(-mon->curFaceto());
    // A flying copy starts at the caster's height.
    if (back->canFly()) {
      back->status(BattleMon::WALKING);
      back->container->y = mon->container->y;
    }
    back->scaleAbility(para("ability"));
    setLife(back, ally->monVo->hpMax * para("hp"));
    ground().addMonster(back);  // unlike other summoned units, it counts towards the side's limit
    movieOn(back, "mon.skill101", {.at = FEET, .scale = 2, .fps = 24, .layer = UNDER});
    movieOn(back, "mon.skill101a", {.scale = 2, .fps = 24});
    flash(back, 2000, WHITE);
  }

  const Mons& fallen() const { return ground().sideOf(*mon).deadMons; }

  BattleMon* lastFallen() const {
    // The search runs from the end of deadMons. An ally whose copy has died qualifies again, but
    // summoned units and units without a positive teamPos don't.
    auto last = std::find_if(fallen().rbegin(), fallen().rend(), [&](BattleMon* ally) {
      auto& its = *ally->monVo;
      auto back = rebornMon_.find(ally);
      return its.teamPos > 0 && its.countUnit && !its.summonUnit && (back == rebornMon_.end() || back->second->dead());
    });
    return last == fallen().rend() ? nullptr : *last;
  }

  int wonders_ = 3;
  std::map<const BattleMon*, BattleMon*> rebornMon_;  // the latest copy of each ally
};

const bool known101 = Skills::add<Skill101ThreeWonder>(101);
}  // namespace
