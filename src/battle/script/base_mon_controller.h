#pragma once
// A scripted behaviour of one unit, from a record of "id", "type" and "para". Each kind enters itself by its type:
//   static const bool hpKnown = MonControllers::add<MonControllerHp>("hp");
#include <optional>

#include "battle/script/script_kinds.h"
#include "framework/makers.h"

class BattleMon;

class BaseMonController : public Object, public IDispose {
 public:
  struct Taken {
    double damage = 0;
    std::optional<bool> iscount = {};  // whether it shows as an element's counter
  };

  void buildByObject(const Value& record, BattleMon& owner);  // then init()
  virtual void init() {}
  virtual void start() {}        // when the unit joins, and again when the battle starts
  virtual void step() {}         // first in each of the unit's steps
  virtual void deadHandler() {}  // before the field learns of the death
  // While `openHurt`: what the unit takes in place of this attack, its defence left aside.
  virtual Taken onHurt(int /*damage*/, BattleMon* /*enemyOrNone*/) { return {}; }
  void dispose() override {}

  BattleMon* mon = nullptr;
  std::string id, type;
  Value para;
  bool openHurt = false;
};

struct MonControllerType {  // each builder gives none for a type that no class has
  static ScriptKinds dic();
  static Ref<BaseMonController> buildByObject(const Value& record, BattleMon& unit);
  // What equipment adds.
  static Ref<BaseMonController> buildSunFire(BattleMon& unit, int sunFire);
  static Ref<BaseMonController> buildMoonHeal(BattleMon& unit, int moonHeal);
  static Ref<BaseMonController> buildSelfCure(BattleMon& unit, double selfCure);
};

using MonControllers = Makers<BaseMonController, std::string>;
