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
}

int64_t damageByPlayers(Database& database, const std::string& bossId) {
  return database.one("SELECT SUM(score) FROM scores WHERE board = ? AND period = ?", {bossId, ServerClock::today()})
      .big();
}

// Returns the share of the boss's hit points that players haven't taken. The rivals, which are simulated players, can
// take this share.
static double shareLeft(Database& database, const std::string& bossId) {
  return 1 - double(damageByPlayers(database, bossId)) / bossRule(bossId, "hp").num();
}

// Returns the time when the boss wakes up: when the last of today's bosses in its `linkBoss` is beaten. That time is
// calculated from the pace of the rivals. `links` limits the recursion if bosses wait for each other in a circle.
static double awakeFrom(Database& database, const std::string& bossId, size_t links = Table::boss_info.size()) {
  auto from = double(BossHours(bossId).from);
  if (links == 0) return from;
  for (auto& one : Table::boss_info[bossId].linkBoss.list()) {
    auto other = one.text();
    if (!comesToday(other)) continue;
    double begun = awakeFrom(database, other, links - 1), share = bossRule(other, "othersShare").num();
    double time = double(BossHours(other).until) - begun;
    from = std::max(from, begun + time * shareLeft(database, other) / std::max(share, 1e-9));
  }
  return from;
}

double expectedRivalsShare(Database& database, const std::string& bossId) {
  double from = awakeFrom(database, bossId), until = double(BossHours(bossId).until);
  if (from >= until) return 0;
  return std::clamp((double(ServerClock::seconds()) - from) / (until - from), 0.0, 1.0) *
         bossRule(bossId, "othersShare").num();
}

double shareOfRivals(Database& database, const std::string& bossId) {
  return std::min(expectedRivalsShare(database, bossId), shareLeft(database, bossId));
}

static void postIfUnclaimed(Keeper& keeper, const std::string& bossId) {
  auto& hunt = keeper.serverData("hunt", bossId);
  if (hunt["period"].whole() == ServerClock::today() || !hunt["huntNumCount"].flag() || hunt["getReward"].flag())
    return;
  postReward(keeper, houseRule("letters")["boss"]["title"], huntReward(hunt));
  hunt.clear();
}

ServerData& huntOf(Keeper& keeper, const std::string& bossId) {
  postIfUnclaimed(keeper, bossId);
  auto& hunt = keeper.today("hunt", bossId);
  if (hunt["bossId"].none())
    hunt.set({{"bossId", bossId}, {"huntTime", 0}, {"huntNumCount", 0}, {"damage", 0}, {"getReward", 0}});
  return hunt;
}

Value huntReward(const ServerData& hunt) {
  Value earned;
  for (auto& step : houseRule("boss")["byDamage"].list())
    if (hunt["damage"].num() >= step["damage"].num()) earned = step["reward"];
  return earned;
}

void postUnclaimedHunts(Keeper& keeper) {
  for (auto& boss : Table::boss_info) postIfUnclaimed(keeper, boss.first);
}
