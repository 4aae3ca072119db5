#pragma once
// The base of centres and caches whose data belongs to one keeper. At a logout all of them are destroyed, which also
// cancels their pending replies and timers. The next getIns() creates a new one. Keep such data here, never in static
// variables.
#include "runtime/core/object.h"

class KeeperCenter : public Singleton {
 public:
  static void forgetAll();

 protected:
  void created() override;
};
