// Who stands where in a team.
#include "game/model/team_vo.h"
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
  require(keeper->level >= team.positionUnlockLevel(position), "等级不足！");
  require(mon.process == MonsterProcess::IN_ROOM, "这只魔物还在培育槽里。");
  require(!mon.inExploreTeam, "当前魔物正在外出探索中");
  auto& allowed = Table::team_info["teamMonTypes"][team.teamName];
  require(allowed.none() || holds(allowed, mon.type), "队伍中有不符合类型规定的魔物。");

  team.monsters[size_t(position)] = 0;
  int stars = mon.star(), mostStars = Table::team_info["teamStar"][team.teamName].whole();
  for (int64_t id : team.monsters) {
    if (id == 0) continue;
    auto& member = keeper.monster(id);
    require(member.type != mon.type, "队伍中已经有同种魔物了。");
    stars += member.star();
  }
  require(mostStars == 0 || stars <= mostStars, "队伍中的魔物星级总数已超出规定。");
  team.monsters[size_t(position)] = mon.id;
  return {};
}

Value monsterWithdrawBattleTeam(Keeper& keeper, const Request& request) {
  auto& team = teamNamed(keeper, request.text("battleTeamName"));
  team.monsters[size_t(teamPosition(team, request))] = 0;
  return {};
}

const Service monsterTeamService("monsterService", {{"monsterPlaceBattleTeam", monsterPlaceBattleTeam},
                                                    {"monsterWithdrawBattleTeam", monsterWithdrawBattleTeam}});
}  // namespace
