// Switches between melee and ranged attacks. Each switch empowers the next hit.
#include "battle/skills/empowered_hit.h"

namespace {
// Toggles the caster between its own reach and a ranged stance, multiplying attack and defence in
// monVo on the way out and dividing them again on the way back. start flips far_ first, because
// the figures and traits depend on the new stance, and then arms the hit.
class Skill33SwitchHitType : public EmpoweredHit {
  int stacks() const override { return 4; }
  void onInit() override { nearReach_ = mon->monVo->atk_dis; }

  // Casts when the target's distance doesn't suit the stance. With a reach of 60 the limit is 120:
  // at 150 a near caster switches, while a far one waits until the target is within 120.
  bool skillAi() override { return mon->targetMon && (distanceTo(mon->targetMon->place()) > 2 * nearReach_) != far_; }

  void activity() override {
    movieAt(mon, far_ ? "mov.skill33start1" : "mov.skill33start2", {.scale = 1.2, .fps = 24, .offset = {0, -100}});
    Skill::activity();
  }

  void start() override {
    auto& figures = *mon->monVo;
    far_ = !far_;
    figures.atk = toInt(far_ ? figures.atk * para("atk") : figures.atk / para("atk"));
    figures.def = toInt(far_ ? figures.def * para("def") : figures.def / para("def"));
    if (far_) {
      change(Trait::REACH, 350);
      change(Trait::ATTACK_KIND, "24");
    } else {
      restore();
    }
    EmpoweredHit::start();
  }

  double empower(int damage, BattleMon*, BulletView*) override { return damage * para("damage"); }

  double land(double pow, BattleMon* enemy) override {
    showImpact(enemy, "mov.skill2", {.scale = 1.4, .fps = 30});
    return pow + para("pow") - (far_ ? 1 : 0);
  }

  double nearReach_ = 0;
  bool far_ = false;
};

const bool known33 = Skills::add<Skill33SwitchHitType>(33);
}  // namespace
