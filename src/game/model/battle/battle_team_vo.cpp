/*
 * Reads one side of a battle from its record, makes empty sides for units that need one, and names
 * the points where units enter.
 */
#include "game/model/battle/battle_team_vo.h"

#include "runtime/core/mapper.h"

void BattleTeamVo::buildByObject(const Value& record, double scaleAbility, double scaleHp) {
  Mapper::fillVariables(*this, record);
  // The record only gives the starting points: 10 at the start allow up to 20.
  apMax = 2 * ap;
  if (auto waves = record["waveUnlock"].map()) {
    // A "waveUnlock" in the record replaces the default, in which waves 0 and 1 are open.
    waveUnlock.clear();
    for (auto& [number, open] : waves->rows()) waveUnlock[Value(number).whole()] = open.flag();
  }
  for (auto& unit : record["mons"].list()) {
    // Entries that aren't records are skipped and create no unit.
    if (!unit.map()) continue;
    mons.push_back(make<BattleMonVo>());
    mons.back()->buildByObject(unit, scaleAbility, scaleHp);
  }
}

Ref<BattleTeamVo> BattleTeamVo::cloneEmptyTeam() const {
  auto empty = make<BattleTeamVo>();
  empty->name = "？？？";
  empty->team = team, empty->numMax = numMax;
  empty->ai = ai, empty->ai_search = ai_search;
  empty->ap = ap, empty->apMax = apMax;
  return empty;
}

std::string BattleTeamVo::enemyNormalPointByTeamPos(int teamPos, int team) {
  constexpr int IN_A_ROW = 3;
  if (teamPos < 0 || teamPos >= 2 * IN_A_ROW) return {};
  // Position 4 of side 2 is in the back row, and 4 % 3 + 1 = 2, which gives "point_team2_back2".
  return "point_team" + std::to_string(team) + (teamPos < IN_A_ROW ? "_fore" : "_back") +
         std::to_string(teamPos % IN_A_ROW + 1);
}
