#pragma once
// A monster's potential: four values that are raised with items of its element, and a level that raises their limits.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class ItemVo;
class MonsterVo;

class PotentialCenter : public KeeperCenter {
 public:
  static Ref<PotentialCenter> getIns();
  Ref<ItemVo> getAddPotentialItem(int element) const;  // null if there is none in the bag
  static int getAddPotentialCostNum() { return 1; }

  // `ability` is "atk", "def", "hp" or "dex".
  void addPotential(int64_t mid, const std::string& ability, const Callback<>& done = {}, const Refused& refused = {});
  // `done` gets the new level.
  void potentialLevelUp(int64_t mid, const Callback<int>& done = {}, const Refused& refused = {});

 private:
  void added(const Ref<MonsterVo>& mon, const std::string& ability, const Callback<>& done, const Value& potential);
  void raised(const Ref<MonsterVo>& mon, const Callback<int>& done, int level);
};
