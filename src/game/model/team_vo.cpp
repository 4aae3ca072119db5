/*
 * Fits a team's list of monster ids to the positions of its type and tells which positions are
 * empty, locked or open to a species. The rules come from Table::team_info, the keeper's level and
 * monsters from Master. wasRead() sets the length of the list, which the other methods use as
 * their limit.
 */
#include "game/model/team_vo.h"

#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

int TeamVo::fieldPosition(int teamPos) {
  constexpr int places[] = {1, 4, 2, 5, 6, 7, 8, 9};
  return teamPos >= 0 && teamPos < int(std::size(places)) ? places[teamPos] : 0;
}

void TeamVo::wasRead() {
  auto& positions = Table::team_info.positions(teamType);
  size_t count = 0;
  while (!positions[count].none()) ++count;
  // This also fills up a list that is too short, with 0 for empty positions.
  monsters.resize(count);
}

int TeamVo::positionUnlockLevel(int position) const { return Table::team_info.battleTeam[position]["level"].whole(); }

bool TeamVo::takes(int monType) const {
  auto& allowed = Table::team_info.teamMonTypes[teamName];
  // A team name without a rule accepts every species.
  return allowed.none() || holds(allowed.list(), Value(monType));
}

int TeamVo::hasEmpty() const {
  int count = 0;
  for (size_t i = 0; i < monsters.size(); ++i)
    count += monsters[i] <= 0 && !Table::team_info.battleTeam[i].none() && positionUnlockLevel(int(i)) <= Master->level;
  return count;
}

void TeamVo::setMon(int64_t monId, int position) {
  // Position 1 is index 0; positions outside the list are ignored.
  if (position >= 1 && position <= int(monsters.size())) monsters[size_t(position - 1)] = monId;
}

int64_t TeamPositionVo::monsterId() const {
  return position >= 0 && position < int(team->monsters.size()) ? team->monsters[size_t(position)] : 0;
}
Ref<MonsterVo> TeamPositionVo::monster() const { return hasMonster() ? Master->monster(monsterId()) : nullptr; }
