// Each second, a wave heals and shields the allies around the caster, and flowers grow among them.
#include "battle/skills/skill.h"

namespace {
// Runs a repeating pulse around the caster. start sets wavesLeft_ and begins the pulse unless one
// is running; waveHit counts down and stops it at zero, so wavesLeft_ also tells whether a pulse
// is active. Each wave schedules five flowers, which addMov draws and then fades away.
class Skill64UnicornWave : public Skill {
  static constexpr int FESTIVE = 5057011, SHIELDED = 2000;
  static constexpr double REACH_X = 200, REACH_Y = 115;

  bool skillAi() override {
    constexpr double CHANCES[] = {0, 0.2, 0.45, 0.8};
    // Summoned units don't prompt a cast, though the waves heal them too.
    auto inNeed = std::ranges::count_if(alliesNear(165, 100), [](BattleMon* ally) {
      return !ally->monVo->summonUnit && ally->monVo->hpPercent() < 0.6;
    });
    // Two allies in need give a chance of 0.45; five are capped at three and give 0.8.
    return byChance(CHANCES[std::min(int(inNeed), 3)]);
  }

  void activity() override {
    movieOn(mon, hasSkinOrType(FESTIVE) ? "mon.skill64start2" : "mon.skill64start",
            {.at = FEET, .fps = 24, .layer = UNDER});
    sound("skill_unicorn");
    pose(700);
    Skill::activity();
  }

  void start() override {
    auto ring =
        mon->buff->addBuffMov("mov.BuffUnicorn", "none", 8000, {.at = FEET, .scale = 2.4, .fps = 24, .layer = UNDER});
    if (ring) {
      ring->alpha = 0;
      tween(ring, 1, {To::alpha(1)});
    }
    // If the waves of an earlier cast are still running, they continue at the same times, and only their number is
    // renewed.
    if (wavesLeft_ <= 0) pulse(1000, ENDLESS, on<&Skill64UnicornWave::waveHit>(this));
    // At least 1, so that the check above recognises the running pulse at the next cast.
    wavesLeft_ = std::max(whole("num"), 1);
  }

  void waveHit() {
    // Stops only later waves; this one still heals, so a count of 3 gives three full waves.
    if (--wavesLeft_ <= 0) stop(on<&Skill64UnicornWave::waveHit>(this));
    flash(refTo(mon), 300, 0x66FFFF, 0.4);
    for (auto ally : alliesNear(REACH_X, REACH_Y)) {
      heal(ally, para("cure") + para("cureAdd") * attack());
      // The shields last 2000, twice the time between waves, so they don't lapse before the next
      // one.
      ally->buff->buff_defdama(para("defdama"), SHIELDED);
      ally->buff->buff_def(para("defdama"), SHIELDED);
      ally->buff->addStandardMov("def", 1, SHIELDED);
    }
    // The places are drawn now, so later flowers still appear around where the caster stood at the
    // wave.
    for (int i = 0; i < 5; ++i) later(i * 200, on<&Skill64UnicornWave::addMov>(this, somewhereNear(REACH_X, REACH_Y)));
  }

  void resume() override {  // adds a flower after each pause
    Skill::resume();
    if (!mon->dead()) addMov(somewhereNear(120, 75));
  }

  void addMov(Point place) {  // adds a flower
    if (ground().stop) return;
    auto kind = hasSkinOrType(FESTIVE) && byChance(0.8) ? std::to_string(Random::integer(8, 10)) + "st"
                                                        : std::to_string(Random::integer(1, 7));
    auto flower = picture(place, "mon.skill64g" + kind, {.fps = 6, .layer = UNDER});
    flower->stopFrame = flower->totalFrames();
    fadeAway(flower, 3, 2);
  }

  Point somewhereNear(double w, double h) const {
    return {mon->x + Random::integer(-w, w), mon->y + Random::integer(-h, h)};
  }

  Mons alliesNear(double w, double h) const {
    return only(ground().findMonsByMonNear(mon, w, h, BattleGround::ANY_TEAM, false),
                [&](BattleMon* unit) { return unit->team() == mon->team(); });
  }

  int wavesLeft_ = 0;
};

const bool known64 = Skills::add<Skill64UnicornWave>(64);
}  // namespace
