#include "game/centers/farm/team_center.h"

#include <algorithm>

#include "game/centers/session/game.h"
#include "game/model/team_vo.h"
#include "game/tables/table.h"

Ref<TeamCenter> TeamCenter::getIns() { return getInstanceOrCreate<TeamCenter>(); }

Ref<TeamVo> TeamCenter::getTeamVoByData(const Value& row) {
  auto team = make<TeamVo>();
  team->teamType = row["teamType"].text();
  team->teamName = row["teamName"].text();
  auto& positions = Table::team_info[team->teamType];  // those of its kind that there are
  auto& monsters = row["monsters"].list();
  for (size_t i = 0; i < monsters.size() && !positions[i].none(); ++i) team->monsters.push_back(monsters[i].big());
  return team;
}

bool TeamCenter::checkMonsterInTeam(int64_t monId) const {
  return std::ranges::any_of(
      Master->teams, [&](auto& team) { return std::ranges::find(team->monsters, monId) != team->monsters.end(); });
}

int TeamCenter::teamPos2battleTeamPos(int teamPos) {
  constexpr int places[] = {1, 4, 2, 5, 6, 7, 8, 9};
  return teamPos >= 0 && teamPos < int(std::size(places)) ? places[teamPos] : 0;
}
