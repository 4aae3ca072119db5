#pragma once
// Counts what the keeper has done, by monster type.
#include "runtime/core/object.h"

class StatusCenter : public Singleton {
 public:
  static Ref<StatusCenter> getIns();
  void killMonster(int type, int mode = 2);
  void monsterModeChange(int type, int mode);  // a monster counts as raised once it is adult
};
