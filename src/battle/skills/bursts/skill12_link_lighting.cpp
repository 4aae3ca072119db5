// Lightning that jumps from the nearest enemy to others close by. The lightning gets weaker with each jump, and never
// hits an enemy twice.
#include "battle/skills/skill.h"

namespace {
class Skill12LinkLighting : public Skill {
  static constexpr double WEAKEST = 0.4;

  bool skillAi() override { return byChance(0.2) && !enemies().empty(); }

  void start() override {
    strength_ = 1;
    struck_.clear();
    pose(1000);
    if (auto nearest = ground().findNearestMon(mon->place(), 1000, {.exceptTeam = mon->team()})) link(nearest);
  }

  void link(BattleMon* target) {
    struck_.push_back(target);
    movieAt(target, "mov.skill12", {.scale = 2.2 * strength_, .fps = 30});
    later(160, on<&Skill12LinkLighting::strike>(this, target));
  }

  void strike(BattleMon* target) {
    sound("effect_thunder");
    hurt(target, attack() * para("damage") * strength_, {.pow = 5});
    strength_ = std::max(strength_ * (1 - para("reduce")), WEAKEST);
    shake(target, 10);
    flash(refTo(target), 500, 0x65FAFF);
    repeat(200, 1, on<&Skill12LinkLighting::jump>(this, target));
  }

  void jump(BattleMon* from) {
    for (auto enemy : enemiesNear(from, 155, 125))
      if (!holds(struck_, enemy)) return link(enemy);
  }

  double strength_ = 1;
  Mons struck_;
};

const bool known12 = Skills::add<Skill12LinkLighting>(12);
}  // namespace
