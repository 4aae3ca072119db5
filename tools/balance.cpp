// Weighs the battles of stages and quests: tool_balance CONTENT [ID…]
// Lets a team of the enemies' own level, as rare as players have it by then, fight each of them many times by the
// game's formulas, without skills, equipment or orders. Tells how often it wins, how long that takes, and the `scaleHp`
// at which it would win nine times in ten.
#include <algorithm>
#include <cstdio>
#include <deque>
#include <iostream>

#include "game/model/game_math.h"
#include "game/model/monster_vo.h"
#include "game/tables/table.h"
#include "runtime/random.h"

namespace {
constexpr int FIGHTS = 200, ON_THE_FIELD = 4, FAR = 200;
constexpr double FAIR = 0.9, WALK = 900;  // ms until somebody who strikes from near is there

struct Fighter {
  Fighter(int type, int level, double life = 1) {
    MonsterVo mon(type);
    mon.buildByArea();
    mon.mode = 2;
    mon.level = level;
    hp = int(mon.hp() * life);
    atk = mon.atk(), def = mon.def(), dex = mon.dex(), element = mon.element(), reach = mon.atk_dis();
    pause = mon.spd_atk() + GameMath::addAtkSpdByDex(dex);
  }
  int hp, atk, def, dex, element, reach, pause;
  double next = 0;  // when it strikes
};
using Team = std::deque<Fighter>;

int damage(const Fighter& from, const Fighter& to) {
  double atk = from.atk;
  if (Table::monster_element[from.element]["counter"].whole() == to.element) atk *= GameMath::counterAdd();
  if (uniform() < GameMath::critByDex(0, from.dex, to.dex)) atk *= GameMath::critAdd();
  return GameMath::damage(int(atk), from.dex, to.dex, to.def, 0);
}

// Who has room steps onto the field, who is ready strikes. The seconds it took, below 0 when `mine` lost.
double fight(Team mine, Team theirs, int mineAtOnce, int theirsAtOnce) {
  Team waiting[] = {std::move(mine), std::move(theirs)}, field[2];
  const int atOnce[] = {mineAtOnce, theirsAtOnce};
  for (double now = 0;;) {
    for (int side : {0, 1}) {
      for (; !waiting[side].empty() && int(field[side].size()) < atOnce[side]; waiting[side].pop_front()) {
        field[side].push_back(waiting[side].front());
        auto& one = field[side].back();
        one.next = now + uniform() * one.pause + (one.reach > FAR ? 0 : WALK);
      }
      if (field[side].empty()) return (side ? now : -now - 1) / 1000;
    }
    auto first = [&](int side) { return std::ranges::min_element(field[side], {}, &Fighter::next); };
    int side = first(1)->next < first(0)->next;
    auto& striker = *first(side);
    auto& foes = field[!side];
    now = striker.next;
    striker.next += striker.pause;
    auto target = foes.begin() + (striker.reach > FAR ? int(uniform() * double(foes.size())) : 0);
    target->hp -= damage(striker, *target);
    if (target->hp <= 0) foes.erase(target);
  }
}

// Rarer species come with the levels; which of them, is luck.
Team usualTeam(int level) {
  static std::vector<const MonsterRow*> all;
  if (all.empty())
    for (auto row : Table::monster_infoArr)
      if (!row->hideLib) all.push_back(row);
  for (size_t i = all.size(); i > 1; --i) std::swap(all[i - 1], all[size_t(uniform() * double(i))]);

  Team team;
  size_t positions = 0;
  for (auto& position : Table::team_info["battleTeam"].list()) positions += position["level"].whole() <= level;
  const int atMost[] = {99, (level - 4) / 2, (level - 8) / 4, (level - 20) / 5};
  for (int star = 4; star >= 1; --star) {
    int taken = 0;
    for (auto row : all)
      if (row->star == star && taken < atMost[star - 1] && team.size() < positions)
        team.emplace_back(row->type, level), ++taken;
  }
  return team;
}

struct Odds {
  double wins, seconds;
};
Odds odds(const Value& battle, int level, double life) {
  auto& enemy = battle["teams"][0];
  Team theirs;
  for (auto& mon : enemy["mons"].list()) theirs.emplace_back(mon["type"].whole(), mon["level"].whole(), life);
  int wins = 0, atOnce = std::min(GameMath::getStageNumByLevel(level), ON_THE_FIELD);
  double seconds = 0;
  for (int i = 0; i < FIGHTS; ++i) {
    double took = fight(usualTeam(level), theirs, atOnce, enemy["numMax"].whole(ON_THE_FIELD));
    wins += took >= 0;
    seconds += std::abs(took);
  }
  return {double(wins) / FIGHTS, seconds / FIGHTS};
}

double fairLife(const Value& battle, int level) {
  double low = 0.1, high = 4;
  for (int i = 0; i < 8; ++i) {
    double middle = (low + high) / 2;
    (odds(battle, level, middle).wins < FAIR ? high : low) = middle;
  }
  return low;
}
void weigh(const std::string& name, const Value& battle) {
  int level = battle["teams"][0]["mons"][0]["level"].whole();
  double life = battle["scaleHp"].num(1);
  auto [wins, seconds] = odds(battle, level, life);
  std::printf("%s: level %d, wins %.0f%%, %.0f s, scaleHp %.2f, fair %.2f\n", name.c_str(), level, wins * 100, seconds,
              life, fairLife(battle, level));
}
}  // namespace

int main(int argc, char** argv) {
  if (argc < 2) {
    std::cerr << "tool_balance CONTENT [ID…]\n";
    return 2;
  }
  if (!Table::startUp(tableFolder(std::string(argv[1]) + "/tables"))) return 1;
  auto wanted = [&](const std::string& id) { return argc == 2 || std::find(argv + 2, argv + argc, id) != argv + argc; };
  for (auto& [id, stage] : Table::stage_info)
    if (wanted(id))
      for (auto& [depth, row] : stage["level"].map()->rows())
        weigh(id + " " + stage["name"].text() + " " + depth, row["battle"]);
  for (auto& [id, quest] : Table::task_info)
    for (auto& step : quest["steps"].list())
      if (wanted(id) && !step["battle"].none()) weigh(id + " " + step["name"].text(), step["battle"]);
}
