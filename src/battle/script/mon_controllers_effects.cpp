// Unit controllers that change hit points, buffs and the damage that a unit takes.
#include "battle/field/battle_ground.h"
#include "battle/script/buff_calls.h"
#include "battle/script/timed_mon_controller.h"
#include "battle/unit/battle_mon.h"
#include "game/model/monster_vo.h"

namespace {
// Acts on the unit with the id "mid", or on its owner if the record has no "mid".
class AimedMonController : public TimedMonController {
  virtual void actOn(BattleMon& target) = 0;
  void act() override {
    int64_t mid = para["mid"].big(-1);
    if (auto target = mid == -1 ? mon : mon->ground.findMonByMid(mid)) actOn(*target);
  }
};

class MonControllerHp : public AimedMonController {
  void actOn(BattleMon& target) override {
    double hp = para["hp"].num();
    if (hp >= 0) return target.beCure(DamageType::CONTROLLER_CURE, hp);
    bool real = para["realAtk"].flag(true);
    target.beHurt(DamageType::CONTROLLER_POI, nullptr, -hp, {.realAtk = real, .pow = 0});
  }
};

class MonControllerBuff : public AimedMonController {
  void actOn(BattleMon& target) override { target.buff->activityByObjectType2(para); }
};

class MonControllerBuffMon : public AimedMonController {
  void actOn(BattleMon& target) override {
    callBuff(*target.buff, para["func"].text(), para["para"]);
    if (!para["mov"].list().empty()) callAddBuffMov(*target.buff, para["mov"]);
  }
};

// An aura that burns the enemies around its owner, or heals its allies.
class MonControllerHpArea : public TimedMonController {
  static constexpr double BURN_DEPTH = 0.6;

  void act() override {
    double hp = para["hp"].num(), reach = para["area"].num();
    mon->addMovByClass(hp < 0 ? "mov.BuffSunFire" : "mov.BuffMoonHeal",
                       {.at = Movie::FEET, .scale = 1.5, .fps = 30, .layer = Movie::UNDER});
    if (hp < 0) {
      for (auto enemy : mon->ground.findMonsByMonNear(mon, reach, reach * BURN_DEPTH, mon->team()))
        enemy->beHurt(DamageType::SUN_FIRE, mon, -hp, {.realAtk = true, .pow = 0});
    } else {
      for (auto ally : mon->ground.findMonsByMonNear(mon, reach, reach, mon->opposingTeam()))
        ally->beCure(DamageType::MOON_HEAL, hp, false);
    }
  }
};

// Multiplies the damage that its owner takes from attackers of one "element" or, if the record has none, of one "type".
class MonControllerFixHurt : public BaseMonController {
  void start() override { openHurt = true; }
  DamageTaken onHurt(int damage, BattleMon* enemy) override {
    if (!enemy) return {double(damage)};
    auto& byElement = para["element"][enemy->vo->element()];
    auto& factor = byElement.none() ? para["type"][enemy->monVo->type] : byElement;
    return factor.none() ? DamageTaken{double(damage)} : DamageTaken{damage * factor.num(), true};
  }
};

const bool effectsKnown =
    MonControllers::add<MonControllerHp>("hp") && MonControllers::add<MonControllerBuff>("buff") &&
    MonControllers::add<MonControllerBuffMon>("buffMon") && MonControllers::add<MonControllerHpArea>("hpArea") &&
    MonControllers::add<MonControllerFixHurt>("fixHurt");
}  // namespace
