#pragma once
// Places in the battle teams. A team goes by its TeamVo::teamName.
#include "game/net/net_requests.h"

class NetTeam : public NetService<NetTeam> {
 public:
  static constexpr const char *SET_MON = "monsterService/monsterPlaceBattleTeam",
                              *SET_EMPTY = "monsterService/monsterWithdrawBattleTeam";

  void monOn(int64_t monsterId, const std::string& battleTeamName, int position, const Callback<>& onComplete,
             const OnFail& onFail = {}) {
    post(SET_MON, {{"monsterId", monsterId}, {"battleTeamName", battleTeamName}, {"position", position}},
         give(onComplete), onFail);
  }
  void monOff(const std::string& battleTeamName, int position, const Callback<>& onComplete,
              const OnFail& onFail = {}) {
    post(SET_EMPTY, {{"battleTeamName", battleTeamName}, {"position", position}}, give(onComplete), onFail);
  }
};
