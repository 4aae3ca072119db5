// Heals the most injured ally each second, and surrounds it with peaches that distract its attackers.
#include "battle/skills/skill.h"
#include "framework/frames/ff.h"
#include "game/model/monster_vo.h"
#include "runtime/display/art.h"
#include "ui/texts/lang.h"

namespace {
// Puts a healing buff on the most injured ally and rolls "num" peaches out around it. rollOut
// clones the caster as an egg, gives it its own hit points, switches off its movement and adds it
// to the ground. start then redirects the ally's attackers to the peaches.
class Skill82Peach : public Skill {
  static constexpr const char* PICTURE = "mon.skill82Peach";

  bool skillAi() override { return byNeed(para("cure") + wholeSeconds() * attack() * para("cureAtkAdd")); }

  void activity() override {
    movieOn(mon, "mov.skill28start", {.scale = 1.6, .fps = 24});
    Skill::activity();
  }

  void start() override {
    pose(500);
    int tick = toInt((para("cure") + attack() * para("cureAdd")) * wholeSeconds());
    auto ally = getHurtestMon(tick, false);
    if (!ally) return;
    ally->buff->standardHps(tick, whole("time"));
    ally->showFace(Face::RELIEF);
    sound("skill_cure");

    auto attackers = only(ground().monsters, [&](BattleMon* unit) { return unit->targetMon == ally; });
    for (int i = 0; i < whole("num"); ++i) {
      // Spreads the directions evenly: four peaches leave at 0, 90, 180 and 270 degrees.
      auto peach = rollOut(ally, i * 360.0 / whole("num"));
      // One attacker per peach: with 4 peaches and 2 attackers, two peaches distract nobody;
      // surplus attackers keep their target.
      if (i < std::ssize(attackers)) attackers[i]->targetMon = peach;
    }
  }

  BattleMon* rollOut(const BattleMon* from, double direction) const {
    auto peach = mon->clone({.mode = MonsterVo::EGG});
    auto& its = *peach->monVo;
    peach->scaleAbility(para("ability"));
    its.name = lang("桃子");
    its.hp = its.hpMax = whole("php");
    its.ai = its.ai_search = 0;
    its.apCost = 1;
    peach->moveable = false;
    peach->faceTo(-from->curFaceto());
    auto& engine = *peach->engine;
    engine.setRotationSpeed(5, direction);
    // Needs the speeds from setRotationSpeed, so that the peach starts 3 off the ally's centre on
    // the side it rolls towards.
    peach->moveTo(from->x + (engine.speedX > 0 ? 3 : -3), from->y + (engine.speedY > 0 ? 3 : -3));
    peach->status(BattleMon::WALKING);
    its.isObject = true;
    if (Art::has(PICTURE)) {  // without the picture, the peach looks like an egg
      peach->monMov->visible = false;
      peach->container->addChild(FF::getBMC(PICTURE, 24));
    }
    peach->updateHpBarXP();
    // The negative amount wears the peach down even if nobody attacks it.
    peach->buff->buff_hps(-1, 10'000, {.color = 0xFFFFFF});
    flash(peach, 600, 0xFFFFFF);
    ground().addSummon(peach);
    return peach;
  }

  // Drops part seconds: 3500 gives 3.
  int wholeSeconds() const { return whole("time") / 1000; }
};

const bool known82 = Skills::add<Skill82Peach>(82);
}  // namespace
