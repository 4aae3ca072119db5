#include "game/net/net_explore.h"

Ref<NetExplore> NetExplore::getIns() { return getInstanceOrCreate<NetExplore>(); }

void NetExplore::addTeam(const Callback<const Value&>& done, const Refused& refused) {
  ask("exploreService/addTeam", {}, done, refused, {"exploreTeam"});
}

void NetExplore::startExplore(int teamId, const std::vector<int64_t>& monsters, const std::string& area,
                              const Started& done, const Refused& refused) {
  ask("exploreService/start", {{"exploreTeamId", teamId}, {"monsters", list(monsters)}, {"area", area}}, done, refused,
      {"exploreTeam", seconds("startTime")});
}

void NetExplore::cancelExplore(int teamId, const Callback<const Value&>& done, const Refused& refused) {
  ask("exploreService/cancelExplore", {{"exploreTeamId", teamId}}, done, refused, {REPLY});
}

void NetExplore::finishExplore(int teamId, const Finished& done, const Refused& refused) {
  ask("exploreService/finish", {{"exploreTeamId", teamId}}, done, refused, {"rewardResult", "monExp", "unlockStage"});
}
