#pragma once
// An expedition team of the keeper. The server fixes reward and log seeds at the start; afterwards only the status
// goes back to 0, all else stays until the next expedition.
#include "runtime/core/value.h"

class RewardResultVo;

class ExploreTeamVo : public Object {
 public:
  int id = 0;
  int status = 0;  // 1: out, until it is finished
  std::string area;
  int64_t endTime = 0;         // seconds
  Ref<RewardResultVo> reward;  // null while it never had an expedition
  std::vector<double> randoms;
  std::vector<int64_t> monsters;  // the leader first

  bool idle() const { return status == 0; }
  bool finished() const;  // home, and not yet claimed
  int allTime() const;    // seconds
  int64_t startTime() const { return endTime - allTime(); }
  double getSeed(int flag) const;
};
