#pragma once
// Expeditions.
#include "game/net/net_requests.h"

class NetExplore : public NetService<NetExplore> {
 public:
  static constexpr const char *ADD_TEAM = "exploreService/addTeam", *FINISH = "exploreService/finish",
                              *START = "exploreService/start", *BACK = "exploreService/cancelExplore";

  void addTeam(const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(ADD_TEAM, {}, give(onComplete, "exploreTeam"), onFail);
  }
  // The team, and the second in which it set out.
  void startExplore(int teamID, const Ids& monsters, const std::string& area,
                    const Callback<const Value&, double>& onComplete, const OnFail& onFail = {}) {
    post(START, {{"exploreTeamId", teamID}, {"monsters", list(monsters)}, {"area", area}},
         give(onComplete, "exploreTeam", seconds("startTime")), onFail);
  }
  void cancelExplore(int teamId, const OnReply& onComplete, const OnFail& onFail = {}) {
    post(BACK, {{"exploreTeamId", teamId}}, give(onComplete), onFail);
  }
  // rewardResult, monExp, unlockStage
  void finishExplore(int teamID, const Callback<const Value&, const Value::List&, const Value::List&>& onComplete,
                     const OnFail& onFail = {}) {
    post(FINISH, {{"exploreTeamId", teamID}}, give(onComplete, "rewardResult", "monExp", "unlockStage"), onFail);
  }
};
