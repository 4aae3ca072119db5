#pragma once
// A scripted behaviour of the whole battle, created from a record with "id", "type" and "para". It acts once per
// "interval". The record can limit this to a part of the battle time, and to the time after a given wave. Each kind
// registers itself by its type:
//   static const bool buffKnown = BattleControllers::add<BattleControllerBuff>("buff");
#include "battle/script/script_kinds.h"
#include "framework/drivers/cooldowner.h"
#include "framework/makers.h"

class BattleGround;

class BaseBattleController : public Object {
 public:
  void buildByObject(const Value& record, BattleGround& field);
  void step();

  std::string id, type;
  Value para;
  Cooldowner timer{0};
  int afterWave = -1, afterWaveTeam = 2;
  int afterTime = 0, beforeTime = 0;  // ms of the battle clock; 0: no limit
  bool activited = true;              // triggers can switch the controller off and on

 protected:
  virtual void activity() {}
  BattleGround* ground = nullptr;
};

struct BattleControllerType {
  static ScriptKinds dic();
  // Returns null if the type is unknown.
  static Ref<BaseBattleController> buildByObject(const Value& record, BattleGround& field);
};

using BattleControllers = Makers<BaseBattleController, std::string>;
