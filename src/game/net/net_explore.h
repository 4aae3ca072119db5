#pragma once
// Requests of the expeditions: adding a team, and starting, cancelling and finishing an expedition.
#include "game/net/net_service.h"

class NetExplore : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetExplore>(); }

  // Arguments: row of the team, start time in seconds.
  using Started = Callback<const Value&, double>;
  using Finished = Callback<const Value&, const Value&, const Value&>;  // arguments: rewardResult, monExp, unlockStage

  void addTeam(const Reply& done, const Refused& refused = {}) {
    request("exploreService/addTeam", {}, done, refused, {"exploreTeam"});
  }
  void startExplore(int teamId, const std::vector<int64_t>& monsters, const std::string& area, const Started& done,
                    const Refused& refused = {}) {
    request("exploreService/start", {{"exploreTeamId", teamId}, {"monsters", listOf(monsters)}, {"area", area}}, done,
            refused, {"exploreTeam", seconds("startTime")});
  }
  void cancelExplore(int teamId, const Reply& done, const Refused& refused = {}) {
    request("exploreService/cancelExplore", {{"exploreTeamId", teamId}}, done, refused, {REPLY});
  }
  void finishExplore(int teamId, const Finished& done, const Refused& refused = {}) {
    request("exploreService/finish", {{"exploreTeamId", teamId}}, done, refused,
            {"rewardResult", "monExp", "unlockStage"});
  }
};
