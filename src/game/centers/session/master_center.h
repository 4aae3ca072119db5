#pragma once
// Turns the login reply into the keeper's record and keeps the keeper's own values.
#include "game/centers/session/game.h"

class MasterCenter : public Singleton {
 public:
  static Ref<MasterCenter> getIns();
  void loadMasterData(const Value& payload);

  MasterInfoVo masterInfo;  // shown on the character screen
};
