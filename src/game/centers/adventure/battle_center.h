#pragma once
// Puts fights together.
#include "runtime/value.h"

class BattleCenter : public Singleton {
 public:
  static Ref<BattleCenter> getIns();

  // Another keeper's monster, as the server stores it for the arena, in the form of a battle record's unit.
  // `teamPos`: its place in that keeper's team, from 0.
  Value getBattleMonVoDataByNetUserMonData(const Value& mondata, int teamPos) const;
};
