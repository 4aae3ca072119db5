#pragma once
// Costumes: which ones a monster type has, and putting them on monsters.
#include "game/centers/keeper_center.h"
#include "game/net/refused.h"
#include "runtime/core/value.h"

class MonsterVo;
class SkinVo;

class SkinCenter : public KeeperCenter {
 public:
  static Ref<SkinCenter> getIns();
  // Unlocked costumes first, then the original look and, with `lockSkin`, the locked costumes.
  std::vector<Ref<SkinVo>> getMonAllSkins(int monTypeId, bool includeNormal = true, bool lockSkin = true) const;
  // With a skinTypeId of 0, the monster gets its original look back.
  void setSkin(int64_t monsterId, int skinTypeId, const Callback<>& done = {}, const Refused& refused = {});

 private:
  void dressed(const Ref<MonsterVo>& mon, int skin, const Callback<>& done, const Value& reply);
};
