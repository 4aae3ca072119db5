// Each second, a wave hurts all enemies and heals all allies.
#include "battle/skills/skill.h"

namespace {
class Skill88Butterfly : public Skill {
  bool skillAi() override { return byChance(0.1) && enemies().size() >= 2; }

  void start() override {
    leftWave_ = whole("num");
    if (!std::exchange(beating_, true))
      pulse(1000, ENDLESS, on<&Skill88Butterfly::waveHit>(this));  // a new cast doesn't restart waves that still run
  }

  void waveHit() {
    beating_ = leftWave_-- > 0;
    if (!beating_) return stop(on<&Skill88Butterfly::waveHit>(this));
    movieOn(mon, "mon.skill88Start", {.scale = {2.1 * facing(), 2.1}, .fps = 30});
    movieAt(mon, "mon.skill88Start2", {.scale = 4.1, .fps = 30});
    sound("effect_windy");
    for (auto unit : ground().findMonsByExcept()) {
      if (unit->team() == mon->team())
        heal(unit, attack() * para("cureAdd"));
      else
        hurt(unit, attack() * para("poiAdd"), {.pow = 0, .flashColor = 0xFF33FF, .flashTime = 600});
    }
  }

  int leftWave_ = 0;
  bool beating_ = false;
};

const bool known88 = Skills::add<Skill88Butterfly>(88);
}  // namespace
