#pragma once
// An expedition team of the keeper. The server sets the reward and the seeds of the log at the start. When the
// expedition is finished, only the status goes back to IDLE; the rest remains until the next one.
#include "game/model/server_record.h"

class RewardResultVo;

class ExploreTeamVo : public ServerRecord {
 public:
  FIELDS_IN_CPP

  int id = 0;
  static constexpr int IDLE = 0, AWAY = 1;  // AWAY lasts until the reward is claimed
  int status = IDLE;
  std::string area;
  int64_t endTime = 0;         // seconds
  Ref<RewardResultVo> reward;  // null before the first expedition
  std::vector<double> randoms;
  std::vector<int64_t> monsters;  // the leader first

  void comeHome();

  bool idle() const { return status == IDLE; }
  bool finished() const;  // the team is back, but the reward isn't claimed yet
  int allTime() const;    // seconds
  int64_t startTime() const { return endTime - allTime(); }
  double getSeed(int flag) const;
};
