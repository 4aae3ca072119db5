#pragma once
// Where the rewards of replies enter the keeper's record.
#include "runtime/value.h"

class RewardResultVo;

class RewardCenter : public Singleton {
 public:
  static Ref<RewardCenter> getIns();
  static Ref<RewardResultVo> getRewardResultVoByData(const Value& data);  // nothing is applied
};
