#pragma once
// A scripted behaviour of one unit, created from a record with "id", "type" and "para". Each kind registers itself by
// its type:
//   static const bool hpKnown = MonControllers::add<MonControllerHp>("hp");
#include <optional>

#include "battle/script/script_kinds.h"
#include "framework/makers.h"

class BattleMon;

class BaseMonController : public Object, public IDispose {
 public:
  struct DamageTaken {
    double damage = 0;
    std::optional<bool> iscount = {};  // if set, decides whether the damage is shown as a hit with an element advantage
  };

  void buildByObject(const Value& record, BattleMon& owner);  // also calls init()
  virtual void init() {}
  virtual void start() {}        // called when the unit joins, and again when the battle starts
  virtual void step() {}         // called at the beginning of each of the unit's steps
  virtual void deadHandler() {}  // called before the field handles the death
  // Called for each attack while `openHurt` is true. Returns the damage that the unit takes. `damage` is the attack
  // value, without the unit's defence.
  virtual DamageTaken onHurt(int /*damage*/, BattleMon* /*enemyOrNone*/) { return {}; }
  void dispose() override {}

  BattleMon* mon = nullptr;
  std::string id, type;
  Value para;
  bool openHurt = false;
};

struct MonControllerType {  // creates controllers; all functions return null for unknown types
  static ScriptKinds dic();
  static Ref<BaseMonController> buildByObject(const Value& record, BattleMon& unit);
  // Behaviours that equipment adds.
  static Ref<BaseMonController> buildSunFire(BattleMon& unit, int sunFire);
  static Ref<BaseMonController> buildMoonHeal(BattleMon& unit, int moonHeal);
  static Ref<BaseMonController> buildSelfCure(BattleMon& unit, double selfCure);
};

using MonControllers = Makers<BaseMonController, std::string>;
