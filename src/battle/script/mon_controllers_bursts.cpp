// Unit controllers that hurt the units around a unit when it dies.
#include "battle/field/battle_ground.h"
#include "battle/script/base_mon_controller.h"
#include "battle/unit/battle_mon.h"
#include "framework/frames/bit_movie_clip.h"
#include "game/model/game_sound.h"
#include "runtime/time/tween.h"

namespace {
// Shared by the bursts: both take their reach, the team to spare and the push from the record.
// They run in deadHandler(), before the field handles the death, so the dying unit can still serve
// as centre and as source of the damage.
class BurstMonController : public BaseMonController {
 protected:
  Mons inReach() const {
    return mon->ground.findMonsByMonNear(mon, para["w"].num(), para["h"].num(), para["exceptTeam"].whole());
  }
  void strike(BattleMon& victim, double atk) const {
    victim.beHurt(DamageType::DEAD_BOOM, mon, atk, {.pow = para["pow"].num()});
  }
};

class MonControllerDeadBoom : public BurstMonController {
  void deadHandler() override {
    mon->addEffectSound(GameSound::soundName("skill_boom"));
    // A record without "mov" gets the default movie.
    mon->addMovByClassInGround(para["mov"].text("mov.skill2"), {.scale = 1.8, .fps = 30});
    for (auto victim : inReach()) {
      victim->buff->buff_bosou(para["time"].num());
      strike(*victim, para["atk"].num());
    }
  }
};

// Confuses its victims: they attack their nearest ally, with half their attack value.
class MonControllerBosouBoom : public BurstMonController {
  static constexpr double USUAL_ATK = 5, FARTHEST_FRIEND = 2000;
  static constexpr const char* CLOUD = "mov.hit26";

  void deadHandler() override {
    tween(mon->addMovByClassInGround(CLOUD, {.scale = {2.4, 1.5}, .fps = 6}), 2, {To::scaleX(1.5).by()});
    // Units already dead are left out, so they get neither the buffs nor a new target.
    for (auto victim : inReach())
      if (!victim->dead()) confuse(*victim, para["time"].num());
  }

  void confuse(BattleMon& victim, double time) const {
    victim.buff->buff_bosou(time);
    // The change is relative, so half is subtracted: an attack value of 40 gets -20 for the
    // duration.
    victim.buff->buff_atk(-victim.all_atk() / 2.0, time);
    // The victim itself is excluded, as it would otherwise be its own nearest ally.
    auto ally =
        mon->ground.findNearestMon(victim.place(), FARTHEST_FRIEND, {.team = victim.team(), .exceptMon = &victim});
    // With no ally in range, the victim stays confused and weakened, but takes no damage and keeps
    // its target.
    if (!ally) return;
    // Ends the walk to the old target before the ally replaces it.
    victim.stopTargetMove();
    victim.targetMon = ally;
    victim.buff->addBuffMov("mov.BuffInsane", "bosou", time, {.scale = 1, .fps = 24, .offset = {0, -50}});
    strike(victim, para["atk"].num(USUAL_ATK));
    victim.addMovByClass(CLOUD, {.scale = 1.5, .fps = 12});
  }
};

const bool burstsKnown = MonControllers::add<MonControllerDeadBoom>("deadBoom") &&
                         MonControllers::add<MonControllerBosouBoom>("hunluanBoom");
}  // namespace
