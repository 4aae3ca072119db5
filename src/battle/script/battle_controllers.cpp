// The controllers of a whole battle: one spawns units at points of the field, two buff chosen units.
#include "battle/field/battle_ground.h"
#include "battle/script/base_battle_controller.h"
#include "battle/script/buff_calls.h"
#include "battle/script/spawning.h"
#include "battle/unit/battle_mon.h"
#include "framework/maths/random.h"
#include "runtime/core/lists.h"
#include "runtime/core/random_source.h"
#include "ui/texts/paster.h"

namespace {
// Customises a new unit between makeSpawn() and releaseSpawn(). Settings absent from the record
// leave the unit as makeSpawn() built it.
class BattleControllerMonMaker : public BaseBattleController {
  static constexpr int BURST_PUSH = 10, HP_BUFF_TIME = 60'000;

  void activity() override {
    auto unit = makeSpawn(*ground, para, para["name"].text());
    if (!unit) return;
    if (!para["deadBoom"].none()) unit->buff->deadBoom = DeadBoom{.atk = para["deadBoom"].whole(), .pow = BURST_PUSH};
    if (!para["hpBuff"].none())
      unit->buff->buff_hps(para["hpBuff"].num(), HP_BUFF_TIME, {.loopTime = para["hpBuffInternal"].whole()});
    if (!para["canMove"].none()) unit->moveable = para["canMove"].flag();
    if (!para["isObject"].none()) unit->monVo->isObject = para["isObject"].flag();
    unit->monVo->atk_dis = para["atk_dis"].num(unit->monVo->atk_dis);
    ground->setMonToPoint(unit, point());
    releaseSpawn(*unit, para);
  }

  std::string point() const {
    auto names = para["point"].text();
    // The search starts at index 1, so a comma in front doesn't make a list: "a,b" yields one of
    // the two at random, while ",a" is taken whole as a single name.
    return names.find(',', 1) == std::string::npos ? names : Random::element(Paster::split(names)).text();
  }
};

// "targetMode" and "target" select units, "randomTarget" limits their number, and "randomChance" is the probability for
// each of them.
class ChoosingBattleController : public BaseBattleController {
  virtual void actOn(BattleMonBuff& buff) = 0;

  void activity() override {
    auto chosen = only(ground->monsters, [&](BattleMon* unit) { return !unit->dead() && matches(*unit); });
    // Zero or a negative number means no limit. The list is shuffled before it is cut, so that the
    // limit doesn't favour units at the front of the field's list.
    if (int most = para["randomTarget"].whole(); most > 0) {
      chosen = Random::randomArr(chosen);
      // Without the minimum, resize() would lengthen a short list with null pointers: 2 units and
      // a limit of 5 must stay 2.
      chosen.resize(std::min(chosen.size(), size_t(most)));
    }
    double chance = para["randomChance"].num();
    // The draw is made separately for each unit, so 0.25 affects about a quarter of them, not a
    // fixed number. Exactly 1 needs no draw, and a value above 1 affects none.
    for (auto unit : chosen)
      if (chance == 1 || (chance < 1 && uniform() < chance)) actOn(*unit->buff);
  }

  bool matches(const BattleMon& unit) const {
    auto mode = para["targetMode"].text(), target = para["target"].text();
    // Ids are compared as text, so "2" fits team 2 but "02" doesn't. An unknown mode selects
    // nobody.
    return mode == "all" || (mode == "team" && target == std::to_string(unit.team())) ||
           (mode == "mon" && target == std::to_string(unit.mid()));
  }
};

class BattleControllerMonBuff : public ChoosingBattleController {
  // The record names one operation and lists its arguments by position; callBuff() skips names it
  // doesn't know.
  void actOn(BattleMonBuff& buff) override { callBuff(buff, para["buffFunction"].text(), para["buffPara"]); }
};

class BattleControllerBuff : public ChoosingBattleController {
  // The whole "para" doubles as the description of the buff, next to the keys that choose the
  // units.
  void actOn(BattleMonBuff& buff) override { buff.activityByObjectType2(para); }
};

const bool battleControllersKnown = BattleControllers::add<BattleControllerMonMaker>("monMaker") &&
                                    BattleControllers::add<BattleControllerMonBuff>("monBuff") &&
                                    BattleControllers::add<BattleControllerBuff>("buff");
}  // namespace
