#pragma once
// The base of centres and caches that belong to one keeper. All are forgotten when the keeper leaves, and with them the
// replies and ticks that they were waiting for; the next getIns() begins afresh. So state lives here, never in statics.
#include "runtime/core/object.h"

class KeeperCenter : public Singleton {
 public:
  static void forgetAll();

 protected:
  void created() override;
};
