#pragma once
// How monsters grow and are helped along.
#include "game/rules/rule.h"

class MonsterVo;

struct SwapGrowth {  // two of one species change their talents
  MonsterVo &first, &second;
  const char* refusal() const;
  Cost price() const;
  void apply() const;
};
