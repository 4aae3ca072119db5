#pragma once
// The world bosses.
#include "runtime/value.h"

class BossVo;

class BossCenter : public Singleton {
 public:
  static Ref<BossCenter> getIns();
  Ref<BossVo> getBossByBossId(const std::string& bossId) const;  // null when the server doesn't name it

  std::vector<Ref<BossVo>> bossData;
};
