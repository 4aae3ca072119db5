// Who stands where in a team.
#include "game/model/team_vo.h"
#include "game/rules/company.h"
#include "server/rules/estate.h"
#include "server/service.h"

namespace {
int teamPosition(const TeamVo& team, const Request& request) {
  return request.number("position", 0, int(team.monsters.size()) - 1);
}

Value monsterPlaceBattleTeam(Keeper& keeper, const Request& request) {
  auto& team = teamNamed(keeper, request.text("battleTeamName"));
  int position = teamPosition(team, request);
  auto& mon = keeper.monster(request.id("monsterId"));
  return done(keeper, JoinTeam{team, position, mon});
}

Value monsterWithdrawBattleTeam(Keeper& keeper, const Request& request) {
  auto& team = teamNamed(keeper, request.text("battleTeamName"));
  team.monsters[size_t(teamPosition(team, request))] = 0;
  return {};
}

const Service monsterTeamService("monsterService", {{"monsterPlaceBattleTeam", monsterPlaceBattleTeam},
                                                    {"monsterWithdrawBattleTeam", monsterWithdrawBattleTeam}});
}  // namespace
