// Attacks random enemies ahead. Each further hit on the same enemy does more damage. The version for scripts first
// calls two companions to the caster's side.
#include "battle/skills/volleys/barrage.h"

namespace {
class LuanShoot : public Barrage {
 protected:
  void shootAhead(int apart) {
    auto ahead = enemiesAhead();
    if (ahead.empty()) return refund();
    targets_ = ahead;
    multipliers_.clear();
    openFire(apart);
  }

 private:
  void fire(int) override {
    auto target = Random::element(targets_);
    auto [entry, first] = multipliers_.try_emplace(target, para("damage"));
    double& multiplier = entry->second;
    multiplier = (first ? multiplier : std::max(multiplier - 0.2, 0.3)) + 1;
    mon->faceToward(target->x);
    recoil();
    mon->onAttack(target, toInt(attack() * multiplier), 1);
  }

  // Stretches the body by a tenth, and lets it shrink back. scaleX must not fall below 1 (or above -1 for the other
  // side), because curFaceto() reads the facing from its integer part.
  void recoil() const {
    double rest = facing();
    mon->monMov->scaleX = 1.1 * rest;
    tween(mon->monMov, 0.1, {To::scaleX(rest)});
  }

  Mons targets_;
  std::map<BattleMon*, double> multipliers_;
};

class Skill41LuanShoot : public LuanShoot {
  bool skillAi() override { return byChance(0.2); }

  void activity() override {
    sound("skill_gunReload");
    Skill::activity();
  }

  void start() override { shootAhead(220); }
};

class Skill42LuanShootNPCVer : public LuanShoot {
  static constexpr int UPPER = 10001, LOWER = 10002;  // the companions' ids in the battle record

  bool skillAi() override { return false; }

  void activity() override {
    sound("skill_speed");
    Skill::activity();
    for (auto companion : companions()) {
      companion->faceTo(-int(facing()));
      tween(refTo(companion), 1,
            {To::x(mon->x - facing() * 55), To::y(mon->y + (companion->mid() == UPPER ? -50 : 50))},
            {.onUpdate = on<&BattleGround::sortContainer>(&ground())});
    }
  }

  void start() override {
    for (auto companion : companions())
      if (companion->skill_2) companion->skill_2->activity();
    shootAhead(310);
  }

  Mons companions() const {
    Mons found;
    for (int mid : {UPPER, LOWER})
      if (auto one = ground().findMonByMid(mid); one && one != mon) found.push_back(one);
    return found;
  }
};

const bool known41 = Skills::add<Skill41LuanShoot>(41) && Skills::add<Skill42LuanShootNPCVer>(42);
}  // namespace
