#pragma once
// An expedition team of the keeper. The server fixes reward and log seeds at the start; afterwards only the status
// goes back to 0, all else stays until the next expedition.
#include "runtime/core/value.h"

class RewardResultVo;

class ExploreTeamVo : public Object {
 public:
  int id = 0;
  static constexpr int IDLE = 0, AWAY = 1;  // until it is finished
  int status = IDLE;
  std::string area;
  int64_t endTime = 0;         // seconds
  Ref<RewardResultVo> reward;  // null while it never had an expedition
  std::vector<double> randoms;
  std::vector<int64_t> monsters;  // the leader first

  void read(const Value& row);  // as the server sends and stores it
  void comeHome();

  bool idle() const { return status == IDLE; }
  bool finished() const;  // home, and not yet claimed
  int allTime() const;    // seconds
  int64_t startTime() const { return endTime - allTime(); }
  double getSeed(int flag) const;
};
