// Ice spreads ahead of the caster and freezes the enemies in its path. After that, a random enemy freezes from time to
// time.
#include "battle/skills/skill.h"
#include "game/model/qel_event.h"

namespace {
class Skill107IceStorm : public Skill {
  static constexpr int PILLARS = 6, APART = 130;
  struct Ice {
    Ref<BitMovieClip> foot, crystal;
    BattleMon* prisoner;  // the frozen unit; null if the pillar of ice is empty
    int breaksAt;         // ms of the battle clock
  };

  void onInit() override { listen(mon, BattleEvent::MONSTER_DEAD, on<&Skill107IceStorm::deadHandler>(this)); }
  bool skillAi() override { return byCrowd(965, 500); }

  void activity() override {
    Skill::activity();
    mon->showFace(Face::HEART);
    movieOn(mon, "mov.skill14buff", {.scale = {3 * facing(), 3}, .fps = 24, .layer = UNDER});
  }

  void start() override {
    shakeField(0, 6);
    sound("skill_snow");
    Caller::delayCall(on<&Skill107IceStorm::addMov>(this), 100);
    auto caught = enemiesIn(boxAhead(para("w"), para("h")));
    std::ranges::stable_sort(caught, {}, [&](BattleMon* enemy) { return -facing() * enemy->x; });
    double damage = para("damage") + para("atkAdd") * attack();
    int i = 0;
    for (auto enemy : caught)
      Caller::delayCall(on<&Skill107IceStorm::skillmon>(this, enemy, whole("stunTime"), damage), APART * i++);
    while (i < PILLARS) Caller::delayCall(on<&Skill107IceStorm::showIce>(this), APART * i++);
    scope().eachFrame(on<&Skill107IceStorm::enterHandler>(this));
  }

  void addMov() { movieOn(mon, "mon.skill107End", {.scale = {2, 3}, .fps = 24, .rotation = -90 * facing()}); }

  void skillmon(BattleMon* enemy, int ms, double damage) {
    hurt(enemy, damage, {.pow = 0, .flashColor = 0x66FFFF, .flashTime = 1000});
    stun(enemy, ms, UNSEEN);
    Movie::Scale size{Random::number(0.5, 1.4), Random::number(0.8, 2.1)};
    auto crystal =
        movieOn(enemy, "mon.skill107Start", {.at = FEET, .scale = size, .fps = 60, .rotation = turn(-30, 30)});
    crystal->alpha = 0.8;
    addIce(enemy->place(), crystal, enemy, ms);
  }

  void showIce() {  // adds a pillar of ice without a unit in it
    Point at{mon->x - facing() * Random::integer(0, 500), mon->y + Random::integer(-50, 50)};
    addIce(at, movieAt(at, "mon.skill107Start", {.scale = 1.2, .fps = 60, .rotation = turn(-20, 20), .layer = AMONG}),
           nullptr, whole("stunTime"));
  }

  void addIce(Point at, const Ref<BitMovieClip>& crystal, BattleMon* prisoner, int ms) {
    sound("skill_flash");
    sound("effect_ice");
    auto foot = movieAt(at, "mon.skill107Start2", {.scale = 2, .fps = 24, .layer = UNDER});
    for (auto& piece : {foot, crystal}) piece->stopFrame = piece->totalFrames() - 1;
    ice_.push_back({foot, crystal, prisoner, ground().battleTime.passTime() + ms});
    if (mon->dead() || ground().stop) deadHandler();
  }

  void enterHandler() {
    size_t broken = std::erase_if(ice_, [&](const Ice& ice) {
      bool over = (ice.prisoner && ice.prisoner->dead()) || ice.breaksAt < ground().battleTime.passTime();
      if (over) shatter(ice);
      return over;
    });
    if (broken > 0) sound("glass_break");
    if (!frost().cooldown()) return;
    frost().activity();
    if (auto enemy = Random::element(enemies())) skillmon(enemy, whole("stunTime2"), para("atkAdd2") * attack());
  }

  void shatter(const Ice& ice) const {
    movieAt(Point{ice.foot->x, ice.foot->y}, "mon.skill107End", {.scale = 1.2, .fps = 30});
    ice.foot->dispose();
    ice.crystal->dispose();
  }

  void deadHandler() {
    for (auto& ice : std::exchange(ice_, {})) shatter(ice);
  }

  // The time between the later freezes. It starts with the first cast, or with the battle's first pause if that comes
  // earlier.
  Cooldowner& frost() {
    if (!frost_) frost_.emplace(whole("stunInternal")).activity();
    return *frost_;
  }

  void pause() override {
    frost();
    Skill::pause();
  }

  std::vector<Ice> ice_;
  std::optional<Cooldowner> frost_;
};

const bool known107 = Skills::add<Skill107IceStorm>(107);
}  // namespace
