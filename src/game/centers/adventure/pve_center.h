#pragma once
// The arena.
#include "runtime/value.h"

class PveRankVo;

class PveCenter : public Singleton {
 public:
  static Ref<PveCenter> getIns();
  Ref<PveRankVo> getRankByScore(int score) const;
};
