#pragma once
// An expedition team of the keeper. The server fixes reward and log seeds at the start; afterwards only the status
// goes back to 0, all else stays until the next expedition.
#include "game/model/server_record.h"

class RewardResultVo;

class ExploreTeamVo : public ServerRecord {
 public:
  FIELDS_IN_CPP

  int id = 0;
  static constexpr int IDLE = 0, AWAY = 1;  // until it is finished
  int status = IDLE;
  std::string area;
  int64_t endTime = 0;         // seconds
  Ref<RewardResultVo> reward;  // null while it never had an expedition
  std::vector<double> randoms;
  std::vector<int64_t> monsters;  // the leader first

  void comeHome();

  bool idle() const { return status == IDLE; }
  bool finished() const;  // home, and not yet claimed
  int allTime() const;    // seconds
  int64_t startTime() const { return endTime - allTime(); }
  double getSeed(int flag) const;
};
