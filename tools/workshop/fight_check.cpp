#include "workshop/fight_check.h"

#include <set>

#include "game/model/battle/battle_team_vo.h"
#include "game/model/battle/battle_vo.h"
#include "game/tables/value_path.h"
#include "runtime/core/lists.h"

namespace {
int sideOf(const Value& unit, const Value& team) { return unit["team"].whole(team["team"].whole(BattleTeamVo::ENEMY)); }
int waveOf(const Value& unit) { return unit["wave"].whole(1); }

// Units that join later must not have one of the first six positions, or they would suddenly appear on the field.
void checkReserves(const Value& team, const std::string& place, const Report& report) {
  int free = team["numMax"].whole();
  for (auto& unit : team["mons"].list()) {
    if (sideOf(unit, team) != sideOf({}, team)) continue;  // fights for the other side, and needs no place on this one
    bool counts = unit["countUnit"].flag(true);
    bool begins = unit["joinTime"].num() <= 0 && waveOf(unit) <= 1 && (free > 0 || !counts);
    if (begins)
      free -= counts;
    else if (unit["joinPoint"].text().empty() && unit["teamPos"].whole() < 6)
      return report(place, "units that join later need a teamPos of 6 or a joinPoint");
  }
}

// Hit points and other values are either derived from species and level (autoValue) or given in the record.
void checkFigures(const Value& unit, const std::string& place, const Report& report) {
  bool given = !unit["autoValue"].flag(), moves = !unit["moveImmune"].flag() && !unit["isObject"].flag();
  for (auto figure : {"hp", "atk", "def", "dex"})
    if (!given && !unit[figure].none())
      return report(place, std::string(figure) + " needs \"autoValue\": false to count");
  if (given && unit["hp"].none()) return report(place, "without autoValue it needs its hp");
  if (given && moves && unit["spd_mov"].none())
    report(place, "without autoValue it needs a spd_mov, or it walks backwards");
}

void checkEnd(const Value& fight, const Report& report) {
  auto needs = [&](const char* ends, std::initializer_list<int> types, const std::string& mark) {
    bool marked = false;
    eachAt(fight, "teams.*.mons.*." + mark, [&](Value& flag, const std::string&) { marked |= flag.flag(); });
    for (int type : types)
      if (!marked && holds(fight[ends].list(), Value(type)))
        report(ends, std::to_string(type) + " needs a unit with \"" + mark + "\": true");
  };
  needs("winType", {WinType::ANY_TARGET, WinType::ALL_TARGETS}, "destroyTarget");
  needs("loseType", {LoseType::ANY_PROTECTED, LoseType::ALL_PROTECTED}, "protectTarget");
  if (double time = fight["time"].num(); time > 0)
    eachAt(fight, "triggers.*.para.time", [&](Value& start, const std::string& place) {
      if (start.num() > time) report(place, start.text() + " s, but the fight ends after " + numberText(time));
    });
}

// Checks that scripts refer to existing units and waves. In the game, a script with a wrong name has no effect, and
// causes no error.
void checkNames(const Value& fight, const Report& report) {
  constexpr int TEMPORARY = 10000;  // units whose record has no id ("mid") get one up to this number in the battle
  std::set<std::string> mids;
  std::set<std::pair<int, int>> waves;  // side and number of each wave that has units or starts a script
  eachAt(fight, "teams.*", [&](Value& team, const std::string&) {
    for (auto& unit : team["mons"].list()) {
      mids.insert(unit["mid"].text());
      waves.emplace(sideOf(unit, team), waveOf(unit));
    }
  });
  eachAt(fight, "**", [&](Value& name, const std::string& place) {
    if (!place.ends_with(".mid") && !place.ends_with(".joinPoint")) return;
    auto mid = name.text();
    if (mid.starts_with("mon_")) mid.erase(0, 4);  // "mon_5" is a point beside unit 5
    if (Value(mid).num() > TEMPORARY && !mids.contains(mid)) report(place, "no unit in this fight has the mid " + mid);
  });
  eachAt(fight, "triggers.*.para",
         [&](Value& start, const std::string&) { waves.emplace(start["team"].whole(), start["wave"].whole()); });
  eachAt(fight, "controller.*.para", [&](Value& start, const std::string&) {
    waves.emplace(start["afterWaveTeam"].whole(BattleTeamVo::ENEMY), start["afterWave"].whole());
  });
  eachAt(fight, "triggers.*.effects.*", [&](Value& effect, const std::string& place) {
    auto& para = effect["para"];
    if (effect["type"].text() == "unlockWave" && !waves.contains({para["team"].whole(), para["wave"].whole()}))
      report(place, "no unit of team " + para["team"].text("0") + " is in wave " + para["wave"].text("0"));
  });
}

// A wave begins when all units of the previous wave are dead, so it never begins after a gap. Exceptions are waves that
// a script unlocks, units that a script calls, and objects that never join because scripts only use them as timers.
void checkWaves(const Value& fight, const Report& report) {
  std::set<std::pair<int, int>> waves, waiting, unlocked;  // side and number of each wave
  std::set<std::string> called;
  eachAt(fight, "triggers.*.effects.*", [&](Value& effect, const std::string&) {
    auto& para = effect["para"];
    if (effect["type"].text() == "monJoin") called.insert(para["mid"].text());
    if (effect["type"].text() == "unlockWave") unlocked.emplace(para["team"].whole(), para["wave"].whole());
  });
  eachAt(fight, "teams.*", [&](Value& team, const std::string&) {
    for (auto& unit : team["mons"].list()) {
      std::pair wave{sideOf(unit, team), waveOf(unit)};
      waves.insert(wave);
      if (!unit["isObject"].flag() && !called.contains(unit["mid"].text()) && !unlocked.contains(wave))
        waiting.insert(wave);
    }
  });
  waves.merge(unlocked);
  for (auto& [side, wave] : waiting)
    if (wave > 2 && !waves.contains({side, wave - 1}))
      report("teams", "wave " + std::to_string(wave) + " of team " + std::to_string(side) +
                          " never comes, because no unit is in wave " + std::to_string(wave - 1));
}
}  // namespace

void checkFights(const Value& table, const Report& report) {
  eachAt(table, "**.battle", [&](Value& fight, const std::string& place) {
    // Skips lists with the forms of a boss. Missing teams are already reported.
    if (!fight.map() || fight["teams"].none()) return;
    auto reportBelow = [&](const std::string& below, const std::string& what) { report(place + "." + below, what); };
    if (fight["teams"].list().empty())
      return reportBelow("teams", "must list at least the enemy's side: [{\"mons\": …}]");
    eachAt(fight, "teams.*", [&](Value& team, const std::string& below) { checkReserves(team, below, reportBelow); });
    eachAt(fight, "teams.*.mons.*",
           [&](Value& unit, const std::string& below) { checkFigures(unit, below, reportBelow); });
    checkEnd(fight, reportBelow);
    checkNames(fight, reportBelow);
    checkWaves(fight, reportBelow);
  });
}
