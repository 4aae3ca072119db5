#include "game/net/net_team.h"

void NetTeam::monOn(int64_t monsterId, const std::string& battleTeamName, int position, const Callback<>& done,
                    const Refused& refused) {
  ask("monsterService/monsterPlaceBattleTeam",
      {{"monsterId", monsterId}, {"battleTeamName", battleTeamName}, {"position", position}}, done, refused);
}

void NetTeam::monOff(const std::string& battleTeamName, int position, const Callback<>& done, const Refused& refused) {
  ask("monsterService/monsterWithdrawBattleTeam", {{"battleTeamName", battleTeamName}, {"position", position}}, done,
      refused);
}
