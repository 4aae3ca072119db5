// Attacks marked enemies in turn and drains their hit points. An enemy that dies leaves a bat. The caster itself is
// reborn once, as a young monster, even if this skill was never cast.
#include "battle/skills/summoning.h"
#include "game/model/qel_event.h"
#include "ui/texts/lang.h"

namespace {
// A cast runs in three steps: activity() marks the enemies, start() schedules one hit() for each,
// and hit() deals the damage and sends the cure. The rebirth is separate and depends only on the
// listener from onInit().
class Skill79RedLine : public Summoning {
  static constexpr int BAT = 9999018_monster, DRAINS_THE_FALLEN = 1;

  void onInit() override {
    // A summoned unit doesn't listen, so it isn't reborn.
    if (!mon->monVo->summonUnit) listen(mon, BattleEvent::MONSTER_DEAD, on<&Skill79RedLine::deadHandler>(this));
  }

  bool skillAi() override {
    if (!byChance(0.2) || mon->monVo->hpPercent() > 0.8) return false;
    size_t count = enemies().size();
    // Three enemies are enough. With one or two, a second random draw must succeed as well, which
    // makes the cast rarer.
    return count >= 3 || (count > 0 && Random::direction() == 1);
  }

  void activity() override {
    movieOn(mon, "mon.skill79Start", {.scale = 1.6, .fps = 30, .offset = {0, -20}, .layer = UNDER});
    flash(refTo(&ground()), 600, RED, 0.6);
    pose(600);
    // Must be filled before Skill::activity(), because a skill without a cast show goes on to
    // start() from there.
    enemys_ = choose();
    for (auto enemy : enemys_) movieOn(enemy, "mov.skill29hit", {.scale = 1.5, .fps = 24});
    Skill::activity();
  }

  Mons choose() const {  // chooses objects only if there are fewer than "num" creatures
    auto creatures = only(enemies(), [](BattleMon* enemy) { return !enemy->monVo->isObject; });
    // With "num" 3 and two creatures, the draw is made from all enemies, objects included; with
    // three creatures, objects are left out.
    return someOf(std::ssize(creatures) < whole("num") ? enemies() : creatures, whole("num"));
  }

  void start() override {
    sound("skill_flash");
    for (int i = 0; auto enemy : enemys_) {
      auto mark = movieOn(enemy, "mon.skill79Hit", {.at = FEET, .scale = {1.6, 0.6}, .fps = 24, .layer = UNDER});
      // The mark stands still until hit() plays it.
      mark->stop();
      keep(mark);
      flash(mark, 500, WHITE);
      // The first hit has no delay, the second comes after 500 and the third after 1000.
      later(500 * i++, on<&Skill79RedLine::hit>(this, enemy, mark));
    }
  }

  void hit(BattleMon* enemy, const Ref<BitMovieClip>& mark) {
    // The enemy may have died from something else while waiting for its turn. It then leaves no
    // bat and gives no cure.
    if (enemy->dead()) return;
    mark->play();
    int damage = hurt(enemy, attack() * para("atk"), {.isCrit = true, .pow = 6, .autoFixPow = false, .flashTime = 0});
    flash(enemy, 600, RED);
    sound("skill_flash");
    movieAt(enemy, "mov.hit44", {.scale = 1.2, .fps = 30});
    // Enemies that were already dead have returned above, so death here means that this hit
    // killed. The bat comes before the test of "mode" and so appears in both modes, while the cure
    // from a killed enemy needs DRAINS_THE_FALLEN.
    if (enemy->dead()) addBat(enemy->place());
    if (enemy->dead() && whole("mode") != DRAINS_THE_FALLEN) return;
    sendCure(enemy, mon, "68", damage * para("cure"));
    sound("skill_vambullet");
  }

  void addBat(Point place) const {
    auto bat = ground().makeBattleMon(BAT, mon->monVo->level, mon->team(), GROWN, 0, lang("蝙蝠"));
    if (!bat) return;
    auto& record = *bat->monVo;
    setLife(bat, mon->hp() * para("ability"));
    record.atk = toInt(attack() * para("abilityAtk"));
    record.def = toInt(mon->all_def() * para("ability"));
    record.dex = mon->all_dex();
    record.summonUnit = record.controlImmune = true;
    record.joinAction = "jumpOut";
    if (mon->monVo->deadBoom > 0) giveBlast(bat, para("deadBoom"), 10);
    bat->moveTo(place.x, place.y);
    ground().addSummon(bat);
    movieOn(bat, "mov.hit44", {.fps = 30});
  }

  void deadHandler() {
    // Takes half of the maximum, since the dying caster's current hit points are used up: an hpMax
    // of 2000 gives 1000.
    auto young = twin({.mode = YOUNG, .saveSkill2 = true},
                      {.ability = para("reborn"), .hp = mon->monVo->hpMax * 0.5, .apCost = 1});
    young->faceTo(mon->curFaceto());
    join(young);
  }

  Mons enemys_;  // the enemies that this cast has marked
};

const bool known79 = Skills::add<Skill79RedLine>(79);
}  // namespace
