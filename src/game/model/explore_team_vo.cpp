#include "game/model/explore_team_vo.h"

#include <cmath>

#include "framework/drivers/clock_driver.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_result_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/table.h"
#include "ui/texts/paster.h"

int ExploreTeamVo::allTime() const { return Table::explore_info[area].costTime; }

double ExploreTeamVo::getSeed(int flag) const {
  size_t at = size_t(flag) % 3;
  double x = at < randoms.size() ? randoms[at] * flag : 0;
  return x - std::trunc(x);
}

static Value::List pieces(const Value& text) {
  auto all = Paster::split(text.text());
  std::erase_if(all, [](auto& piece) { return piece.text().empty(); });
  return all;
}

void ExploreTeamVo::read(const Value& row) {
  area = row["area"].text();
  id = row["id"].whole();
  status = row["status"].whole();
  auto won = row["rewardResult"].text();
  if (won.empty()) return;
  endTime = row["endTime"].big() / 1000;
  monsters.clear();
  for (auto& one : pieces(row["monsters"])) monsters.push_back(one.big());
  randoms.clear();
  for (auto& seed : pieces(row["random"])) randoms.push_back(seed.num());
  reward = RewardResultVo::ofRow(Value::parse(won, "rewardResult"));
}

void ExploreTeamVo::comeHome() {
  status = IDLE;
  for (auto monster : monsters)
    if (auto mon = Master->monster(monster)) mon->inExploreTeam = false;
}

bool ExploreTeamVo::finished() const { return !idle() && ClockDriver::timestamp() >= endTime; }
