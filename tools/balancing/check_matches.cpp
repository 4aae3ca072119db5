/*
 * Plays the usual match of each chosen area at each of the LEVELS and reports a share of wins
 * outside the accepted range. The overload with Options makes one job per area and level, and the
 * other one plays that job's fights.
 */
#include "autoplay/table_battles.h"
#include "balancing/checks.h"
#include "balancing/trial.h"
#include "game/tables/table.h"

namespace {
constexpr int LEVELS[] = {10, 14, 18, 22, 26, 30, 34, 38, 42, 46, 50};  // of the keeper's monsters
constexpr double LEAST_WINS = 0.33, MOST_WINS = 0.95;

Finding checkMatches(const std::string& area, int level, int fights) {
  Finding finding;
  double wins = 0, seconds = 0;
  int timedOut = 0;
  for (uint64_t seed = 1; seed <= uint64_t(fights); ++seed) {
    auto outcome = Trial{seed}.fight(usualMatch(area, level, seed));
    wins += double(outcome.won) / fights;
    seconds += outcome.seconds / fights;
    timedOut += outcome.timedOut;
  }
  // A suspicious result is measured again with more fights before it counts: 30 wins in 100 are
  // below 0.33, so 600 fights decide. The second call can't recurse, since its `fights` equals
  // SURE.
  if ((wins < LEAST_WINS || wins > MOST_WINS) && fights < SURE) return checkMatches(area, level, SURE);
  finding.print("%-8s level %2d, wins %3.0f%%, %3.0f s, out of time %d", area.c_str(), level, wins * 100, seconds,
                timedOut);
  if (wins < LEAST_WINS) finding.fault("too hard");
  if (wins > MOST_WINS) finding.fault("too easy");
  return finding;
}
}  // namespace

Jobs checkMatches(const Options& options) {
  Jobs jobs;
  for (auto& [area, rules] : Table::pve_info.pveArea.map()->rows())
    for (int level : LEVELS)
      if (options.includes(area))
        jobs.push_back([=, area = area] { return checkMatches(area, level, options.fights); });
  return jobs;
}
