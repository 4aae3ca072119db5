#pragma once
// Costumes: which a monster type has, and dressing a monster in one.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class MonsterVo;
class SkinVo;

class SkinCenter : public KeeperCenter {
 public:
  static Ref<SkinCenter> getIns();
  // The unlocked ones, the first look, then with `lockSkin` the others.
  std::vector<Ref<SkinVo>> getMonAllSkins(int monTypeId, bool includeNormal = true, bool lockSkin = true) const;
  void setSkin(int64_t monsterId, int skinTypeId, const Callback<>& done = {}, const Refused& refused = {});  // 0: none

 private:
  void dressed(const Ref<MonsterVo>& mon, int skin, const Callback<>& done, const Value& reply);
};
