#pragma once
// A monster's potential: four values that items of its element raise step by step, and the level that lifts their caps.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class ItemVo;
class MonsterVo;

class PotentialCenter : public KeeperCenter {
 public:
  static Ref<PotentialCenter> getIns();
  Ref<ItemVo> getAddPotentialItem(int element) const;  // null when the bag has none
  static int getAddPotentialCostNum() { return 1; }

  // Of "atk", "def", "hp" or "dex".
  void addPotential(int64_t mid, const std::string& ability, const Callback<>& done = {}, const Refused& refused = {});
  void potentialLevelUp(int64_t mid, const Callback<int>& done = {}, const Refused& refused = {});  // the new level

 private:
  void added(const Ref<MonsterVo>& mon, const std::string& ability, const Callback<>& done, const Value& potential);
  void raised(const Ref<MonsterVo>& mon, const Callback<int>& done, int level);
};
