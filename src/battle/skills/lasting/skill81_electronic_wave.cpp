// The caster is electrically charged for a while. Each attacker that hits it gets a shock.
#include "battle/skills/skill.h"

namespace {
class Skill81ElectronicWave : public Skill {
  bool skillAi() override { return byCrowd(165, 100); }

  void activity() override {
    Skill::activity();
    mon->showFace(Face::HEART);
    movieOn(mon, "mov.EffectThunder", {.scale = 2, .fps = 30});
    mon->buff->addBuffMov("mov.EffectThunder", "none", 5000);
  }

  void start() override {
    sound("effect_elecstep");
    arm();
    stop(on<&Skill81ElectronicWave::disarm>(this));
    scope().after(whole("time"), on<&Skill81ElectronicWave::disarm>(this));
  }

  void useBeAttack(BattleMon* attacker) override {
    if (attacker->dead()) return;  // the attacker died before its bullet arrived
    sound("hit_thunder");
    movieOn(attacker, "mov.EffectThunder2", {.scale = 1.6, .fps = 30});
    hurt(attacker, attack() * para("atk"), {.flashColor = 0x66FFFF, .flashTime = 300});
    stun(attacker, whole("stunTime"));
  }
};

const bool known81 = Skills::add<Skill81ElectronicWave>(81);
}  // namespace
