#pragma once
// Where the keeper's monsters go without him.
#include "game/rules/rule.h"

class ExploreAreaVo;
class MonsterVo;

bool arenaRests();  // each night, and so over midnight

struct SetOut {  // on an expedition; the leader comes first
  static constexpr size_t TRAVELLERS = 3;
  const ExploreAreaVo& area;
  std::vector<Ref<MonsterVo>> travellers;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};
