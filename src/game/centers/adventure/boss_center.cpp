#include "game/centers/adventure/boss_center.h"

#include <algorithm>

#include "game/model/boss_vo.h"

Ref<BossCenter> BossCenter::getIns() { return getInstanceOrCreate<BossCenter>(); }

Ref<BossVo> BossCenter::getBossByBossId(const std::string& bossId) const {
  auto at = std::ranges::find_if(bossData, [&](auto& boss) { return boss->bossId == bossId; });
  return at == bossData.end() ? nullptr : *at;
}
