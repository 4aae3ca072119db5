#pragma once
// Requests to add monsters to teams and to remove them. Positions count from 0.
#include "game/net/net_service.h"

class NetTeam : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetTeam>(); }

  void monOn(int64_t monsterId, const std::string& battleTeamName, int position, const Callback<>& done,
             const Refused& refused = {}) {
    request("monsterService/monsterPlaceBattleTeam",
            {{"monsterId", monsterId}, {"battleTeamName", battleTeamName}, {"position", position}}, done, refused);
  }
  void monOff(const std::string& battleTeamName, int position, const Callback<>& done, const Refused& refused = {}) {
    request("monsterService/monsterWithdrawBattleTeam", {{"battleTeamName", battleTeamName}, {"position", position}},
            done, refused);
  }
};
