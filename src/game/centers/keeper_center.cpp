/*
 * Records every keeper centre by weak reference when it is created, so that forgetAll() can
 * destroy those that still exist.
 */
#include "game/centers/keeper_center.h"

#include <vector>

namespace {
struct KeeperCenters : Singleton {
  std::vector<Weak<KeeperCenter>> all;
};
}  // namespace

void KeeperCenter::created() {
  Singleton::created();
  getInstanceOrCreate<KeeperCenters>()->all.push_back(refTo(this));
}

void KeeperCenter::forgetAll() {
  // The list is emptied before the loop, so a centre created meanwhile can't disturb the
  // iteration.
  for (auto& one : std::exchange(getInstanceOrCreate<KeeperCenters>()->all, {}))
    if (auto center = one.lock()) center->destory();
}
