/*
 * Lists the battles recorded in the stage, quest and boss tables, and sets one up against a
 * typical team of its level. Assembling seeds chance, replaces the global `Master` with a new
 * keeper whose team follows a small table of levels, then has BattleCenter build the fight from
 * the record and that team's name.
 */
#include "weighing/table_battles.h"

#include "framework/maths/random.h"
#include "game/centers/adventure/battle_center.h"
#include "game/centers/session/game.h"
#include "game/model/monster_vo.h"
#include "game/model/team_vo.h"
#include "game/tables/table.h"
#include "runtime/random.h"

namespace {
constexpr auto FIGHTING_TEAM = "teamA";

struct Usual {
  int fromLevel;    // of the monsters
  int keeperLevel;  // which opens the places of the team
  std::string_view stars;
};
// Must stay sorted by fromLevel and begin at 1, because the last row at or below the level is
// searched. At level 10 that is the row from 8: a keeper of level 7 with three monsters of 2, 1
// and 1 stars.
constexpr Usual USUAL_TEAMS[] = {{1, 2, "1"},       {2, 3, "11"},       {6, 6, "111"},
                                 {8, 7, "211"},     {12, 12, "2221"},   {17, 16, "3222"},
                                 {21, 18, "43222"}, {26, 22, "433322"}, {31, 26, "4433332"}};

std::vector<int> speciesOf(std::string_view stars) {
  auto left = Random::randomArr(Table::monster_infoArr);
  std::vector<int> types;
  for (char star : stars) {
    auto found = std::ranges::find_if(left, [&](auto row) { return !row->hideLib && row->star == star - '0'; });
    types.push_back((*found)->type);
    // Taken out, so that no species joins the team twice.
    left.erase(found);
  }
  return types;
}

void enterUsualKeeper(int level) {
  auto& usual = *std::prev(std::ranges::upper_bound(USUAL_TEAMS, level, {}, &Usual::fromLevel));
  Game::master = make<MasterVo>();
  Master->level = usual.keeperLevel;
  auto team = Master->teams.emplace_back(make<TeamVo>());
  team->teamName = FIGHTING_TEAM;
  team->teamType = TeamType::BATTLE_TEAM;
  for (int type : speciesOf(usual.stars)) {
    auto mon = Master->monsters.emplace_back(make<MonsterVo>(type));
    mon->buildByArea();
    mon->buildSkill();
    mon->id = int64_t(Master->monsters.size());
    mon->mode = MonsterVo::GROWN;
    mon->level = level;
    mon->process = MonsterProcess::IN_ROOM;
    team->monsters.push_back(mon->id);
  }
  team->monsters.resize(Table::team_info[team->teamType].list().size());
}
}  // namespace

std::vector<TableBattle> TableBattle::all() {
  std::vector<TableBattle> all;
  auto add = [&](const std::string& id, const std::string& part, const Value& owner, bool hunt = false) {
    if (!owner["battle"].none()) all.push_back({id, id + "/" + part, owner["battle"], hunt});
  };
  for (auto& [id, stage] : Table::stage_info)
    for (auto& [depth, row] : stage["level"].map()->rows()) add(id, depth, row);
  // Steps without a battle are counted too, so the number in the name is the step's index in the
  // quest.
  for (auto& [id, quest] : Table::task_info)
    for (int step = 0; auto& row : quest["steps"].list()) add(id, std::to_string(step++), row);
  for (auto& [id, boss] : Table::boss_info)
    for (auto& form : boss["battle"].list()) add(id, form["mode"].text(), form, true);
  return all;
}

// A record without a level counts as 1, the lowest that USUAL_TEAMS covers.
int TableBattle::level() const { return std::max(record["teams"][0]["mons"][0]["level"].whole(), 1); }

Ref<BattleVo> TableBattle::assemble(uint64_t seed) const {
  // Must come first, because the choice of species draws on chance.
  seedRandom(seed);
  enterUsualKeeper(level());
  return BattleCenter::assemble(record, FIGHTING_TEAM);
}
