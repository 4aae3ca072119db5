// The caster dashes through the enemies. Those it passes are frozen, and then hit one after the other.
#include "battle/skills/dashes/dash.h"
#include "game/model/monster_vo.h"
#include "monsters/movement/base_move.h"

namespace {
// start() begins the dash and runs enterHandler() each frame. While the caster is fast, gather()
// stuns the enemies it passes and pauses their legs. Once it slows down, boom() follows after 400
// ms and schedules one hitBoom() per enemy. passed_ lists whom to hit, while frozen_ lists whose
// legs must still be resumed.
class Skill27DragonRush : public Dash {
  bool skillAi() override { return byChance(0.1) && hasLivingTarget(); }

  void activity() override {
    Skill::activity();
    movieOn(mon, "mov.skill27start",
            {.at = FEET, .scale = {1.7 * facing(), 1.7}, .fps = 24, .offset = {34 * facing(), -60}});
  }

  void start() override {
    pose(1100);
    if (!startDash(mon->targetMon, mon->targetPoint, 500)) return;
    // A new dash may begin while the boom() of the previous one is still waiting. That call is
    // cancelled, so the enemies it would have hit are released here.
    stop(on<&Skill27DragonRush::boom>(this));
    for (auto enemy : std::exchange(passed_, {})) unfreeze(enemy);
    // The caster can't be attacked until boom() calls restore().
    change(Trait::ATTACKABLE, false);
    mon->stopTargetMove();
    scope().eachFrame(on<&Skill27DragonRush::enterHandler>(this));
  }

  void enterHandler() {
    auto& engine = *mon->engine;
    if (trailGate_.jump() && (engine.speedX > 4 || engine.speedY > 4)) leaveTrail();
    if (!gatherGate_.jump()) return;
    bool fast = std::abs(engine.speedX) > 2 || std::abs(engine.speedY) > 1;
    // The dash of an immovable caster ends at once, because such a caster would never slow down.
    if (fast && !mon->dead() && !mon->monVo->moveImmune) return gather();
    stop(on<&Skill27DragonRush::enterHandler>(this));
    later(400, on<&Skill27DragonRush::boom>(this));
  }

  void leaveTrail() const {
    bool other = mon->vo->skin == 4019011;
    double size = other ? 1.2 : 1.5;
    movieAt(mon, other ? "mov.skill27shadow2" : "mov.skill27shadow",
            {.at = FEET, .scale = {size * facing(), size}, .fps = 12, .offset = {0, -60}});
  }

  void gather() {
    for (auto enemy : enemiesNear(mon, 80, 50)) {
      // An enemy stays near for several frames but must be frozen and hit just once per dash.
      if (holds(passed_, enemy)) continue;
      passed_.push_back(enemy);
      frozen_.push_back(enemy);
      stun(enemy, 1000, UNSEEN);
      enemy->leg->pause(true);
      movieAt(enemy, "mov.BuffAtk", {.scale = 1.8, .fps = 30});
    }
  }

  void boom() {
    restore();
    // The hits come at 0, 100, 200 ms and so on, in the order of passing. The exchange empties the
    // list for the next dash.
    for (int i = 0; auto enemy : std::exchange(passed_, {}))
      later(100 * i++, on<&Skill27DragonRush::hitBoom>(this, enemy));
  }

  void hitBoom(BattleMon* enemy) {
    // This comes before the check for death, so that the legs are resumed and the entry in frozen_
    // is removed in either case.
    unfreeze(enemy);
    if (enemy->dead()) return;
    sound("hit_sword2");
    sound("hit_2");
    movieAt(enemy, "mov.skill27", {.scale = 2, .fps = 30, .rotation = turn(0, 359)});
    hurt(enemy, attack() * para("damage"), {.realAtk = true, .isCrit = true, .pow = 8});
    shake(enemy, 8);
    flash(refTo(enemy), 500, 0xFF0000, 0.8);
  }

  void unfreeze(BattleMon* enemy) {
    std::erase(frozen_, enemy);
    enemy->leg->resume(true);
  }

  // If the skill is disposed of before the hits have come, the remaining enemies would keep their
  // legs paused. unfreeze() removes the entry it is given, which ends the loop.
  void dispose() override {
    while (!frozen_.empty()) unfreeze(frozen_.back());
    Skill::dispose();
  }

  Jumper gatherGate_{1}, trailGate_{10};
  Mons passed_;  // enemies passed in this dash
  Mons frozen_;  // enemies whose legs are paused until they are hit
};

const bool known27 = Skills::add<Skill27DragonRush>(27);
}  // namespace
