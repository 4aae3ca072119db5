#pragma once
// The forging stations, and checks of what a set of pieces can be forged into.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "game/rules/forge.h"
#include "runtime/core/value.h"

class EquipVo;

class AlchemyCenter : public KeeperCenter {
 public:
  static Ref<AlchemyCenter> getIns();
  static Ref<AlchemyStackVo> getAlchemyStackByAlchemyStackData(const Value& data);
  static constexpr int alchemySpeedTime = SpeedUpForge::SAVES;  // seconds that each speed-up item saves

  Ref<AlchemyStackVo> getAlchemyStackVoById(int id) const;  // null if there is no such station
  bool hasFinish() const;                                   // true if a finished piece can be collected

  int getFormulaLevel(const std::vector<int>& itemTypes) const;
  bool checkAlchemyFormula(const std::vector<int>& types) const;  // true if a recipe matches

  // `items` contains the bag entry of each piece to forge.
  void startAlchemy(int stackId, const std::vector<Ref<ItemVo>>& items, const Callback<>& done = {},
                    const Refused& refused = {});
  void speedAlchemyByItem(int alchemyStackId, int itemNum, const Callback<>& done = {}, const Refused& refused = {});
  void overAlchemy(int alchemyStackId, const Callback<const Ref<EquipVo>&>& done = {}, const Refused& refused = {});
  void addAlchemeyStack(const Callback<>& done = {}, const Refused& refused = {});

 private:
  using Station = const Ref<AlchemyStackVo>&;
  void started(Station station, const std::vector<Ref<ItemVo>>& items, const Callback<>& done, double endTime,
               int cost);
  void sped(Station station, int itemNum, const Callback<>& done, double endTime);
  void collected(Station station, const Callback<const Ref<EquipVo>&>& done, const Value& row);
  void bought(const Callback<>& done, const Value& row);
};
