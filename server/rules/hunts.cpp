#include "server/rules/hunts.h"

#include "game/tables/adventure_rows.h"
#include "runtime/core/lists.h"
#include "server/rules/estate.h"
#include "server/service.h"

const Value& bossRule(const std::string& bossId, const char* key) {
  auto& rules = houseRule("boss");
  auto& own = rules["each"][bossId][key];
  return own.none() ? rules[key] : own;
}

bool comesToday(const std::string& bossId) {
  auto& days = bossRule(bossId, "days").list();
  return days.empty() || holds(days, Value(ServerClock::weekday()));
}

BossHours::BossHours(const std::string& bossId) {
  from = ServerClock::todayAt(bossRule(bossId, "from").text());
  until = ServerClock::todayAt(bossRule(bossId, "until").text());
  double passed = std::clamp(double(ServerClock::seconds() - from) / double(until - from), 0.0, 1.0);
  byRivals = passed * bossRule(bossId, "othersShare").num();
}

int64_t wornByKeepers(Database& database, const std::string& bossId) {
  return database.one("SELECT SUM(score) FROM scores WHERE board = ? AND period = ?", {bossId, ServerClock::today()})
      .big();
}

double shareOfRivals(Database& database, const std::string& bossId) {
  double left = 1 - double(wornByKeepers(database, bossId)) / bossRule(bossId, "hp").num();
  return std::min(BossHours(bossId).byRivals, left);
}

static void postIfUnclaimed(Keeper& keeper, const std::string& bossId) {
  auto& hunt = keeper.sheet("hunt", bossId);
  if (hunt["period"].whole() == ServerClock::today() || !hunt["huntNumCount"].flag() || hunt["getReward"].flag())
    return;
  postReward(keeper, houseRule("letters")["boss"]["title"], huntReward(hunt));
  hunt.clear();
}

Sheet& huntOf(Keeper& keeper, const std::string& bossId) {
  postIfUnclaimed(keeper, bossId);
  auto& hunt = keeper.today("hunt", bossId);
  if (hunt["bossId"].none())
    hunt.set({{"bossId", bossId}, {"huntTime", 0}, {"huntNumCount", 0}, {"damage", 0}, {"getReward", 0}});
  return hunt;
}

Value huntReward(const Sheet& hunt) {
  Value earned;
  for (auto& step : houseRule("boss")["byDamage"].list())
    if (hunt["damage"].num() >= step["damage"].num()) earned = step["reward"];
  return earned;
}

void postUnclaimedHunts(Keeper& keeper) {
  for (auto& boss : Table::boss_info) postIfUnclaimed(keeper, boss.first);
}
