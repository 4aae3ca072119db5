// Leaderboards of players and simulated rivals.
#include "game/tables/adventure_rows.h"
#include "server/rules/hunts.h"
#include "server/rules/rivals.h"
#include "server/service.h"

namespace {
struct Standing {
  int keeper;  // 0 for a rival
  Rival who;
  double points;
};

Value standingRow(const Standing& standing) {
  // The game divides scores by 1e14 and drops the fraction. They are sent as real numbers, because the damage to a boss
  // would exceed an int64 in this form.
  return Value::object({{"score", (std::ceil(standing.points) + 0.5) * 1e14},
                        {"roleName", standing.who.name},
                        {"level", standing.who.level},
                        {"avatar", standing.who.avatar}});
}

// Returns which share of their final points the rivals have earned by now. Points for the arena grow during the whole
// week, and points for a boss while the rivals fight it.
double earned(Database& database, const std::string& kind, const std::string& board) {
  double today = double(ServerClock::seconds() - ServerClock::midnight()) / ServerClock::DAY;
  if (kind == "rank_pve") return (ServerClock::weekday() - 1 + today) / 7;
  for (auto& [id, boss] : Table::boss_info)
    if (boss.rankId == board) return shareOfRivals(database, id);
  return 1;
}

Value queryRank(Keeper& keeper, const Request& request) {
  constexpr size_t SHOWN = 50;
  auto board = request.text("rankName");
  auto& kinds = houseRule("rivals")["best"].map()->rows();
  auto kind = std::ranges::find_if(kinds, [&](auto& one) { return board.starts_with(one.first); });
  require(kind != kinds.end(), "没有这个排行榜。");
  int period = kind->first == "rank_boss" ? ServerClock::today() : kind->first == "rank_pve" ? ServerClock::week() : 0;

  std::vector<Standing> all;
  request.database.each(
      "SELECT id, name, level, avatar, score FROM scores JOIN keepers ON keeper = id "
      "WHERE board = ? AND period = ? AND score > 0 ORDER BY id",
      {board, period}, [&](auto& row) {
        all.push_back({row[0].whole(), {row[1].text(), row[2].whole(), row[3].whole(), 0}, row[4].num()});
      });
  double best = kind->second.num() * earned(request.database, kind->first, board);
  for (auto& rival : Rival::all()) all.push_back({0, rival, rival.points(board, best)});
  std::ranges::stable_sort(all, std::greater(), &Standing::points);

  auto own = std::ranges::find(all, keeper.id(), &Standing::keeper);
  auto reply = own == all.end()
                   ? Value::object({{"myIndex", 0}})
                   : Value::object({{"myIndex", own - all.begin() + 1}, {"myRankData", standingRow(*own)}});
  all.resize(std::min(all.size(), SHOWN));
  reply.set("rankDatas", listOf(all, standingRow));
  return reply;
}

const Service rankService("rankService", {{"queryRank", queryRank}});
}  // namespace
