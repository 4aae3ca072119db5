/*
 * Plays each chosen table battle many times and turns the outcomes into a line of figures and a
 * list of faults. checkBattles makes one job per battle, and checkBattle either suggests a hit
 * point factor or gathers averages and tests them against the limits below. Each series of fights
 * uses the seeds from 1 upwards, so variants of a battle are compared on the same seeds and a
 * repeated run takes the same ones.
 */
#include <cmath>

#include "autoplay/table_battles.h"
#include "balancing/checks.h"
#include "balancing/trial.h"
#include "framework/data/object_util.h"

namespace {
constexpr double HALF = 0.5, FOUR_IN_TEN = 0.4, OBEYED = 0.9;
constexpr double LONG[] = {45, 75, 90};  // maximum duration in seconds, for the three levels of a stage
constexpr double LUCK = 10;              // difference in percent that may be due to chance
constexpr double FRAME_RATES[] = {23, 144};

struct Odds {
  double wins = 0, seconds = 0, longest = 0, lull = 0, damage = 0, casts = 0;
  int endless = 0, timedOut = 0;
};

// Each fight adds its share of the mean, so nothing is divided at the end. `wins` is a fraction
// from 0 to 1, `longest` and `lull` are maxima, and `endless` and `timedOut` count fights.
Odds oddsOf(const TableBattle& battle, int fights, const std::function<void(BattleGround&)>& order = {}) {
  Odds odds;
  for (uint64_t seed = 1; seed <= uint64_t(fights); ++seed) {
    auto outcome = Trial{.seed = seed, .eachFrame = order}.fight(battle.assemble(seed));
    odds.wins += double(outcome.won) / fights;
    odds.seconds += outcome.seconds / fights;
    odds.damage += outcome.records.bossPoint / fights;
    odds.casts += double(outcome.enemyCasts) / fights;
    odds.longest = std::max(odds.longest, outcome.seconds);
    odds.lull = std::max(odds.lull, outcome.lull);
    odds.endless += !outcome.ended;
    odds.timedOut += outcome.timedOut;
  }
  return odds;
}

// Returns percent, unlike Odds::wins: with 200 fights, each win adds 0.5.
double winsOf(const TableBattle& battle, TableBattle::Choice choice, int fights) {
  double wins = 0;
  for (uint64_t seed = 1; seed <= uint64_t(fights); ++seed)
    wins += Trial{seed}.fight(battle.assemble(seed, choice)).won ? 100.0 / fights : 0;
  return wins;
}

TableBattle withLife(TableBattle battle, double life) {
  battle.record = ObjectUtil::combineObject({battle.record, Value::object({{"scaleHp", life}})});
  return battle;
}

// Returns the factor for the enemies' hit points (scaleHp) with which the intended share of battles is won. The factor
// is smaller if the battles would otherwise become too long.
double fairLife(const TableBattle& battle, const Options& options) {
  double share = (options.wins ? options.wins : battle.aim()) / 100.0;
  double life = lifeForWins(share, battle.record["scaleHp"].num(1), options.fights, [&](double life, uint64_t seed) {
    return Trial{seed}.fight(withLife(battle, life).assemble(seed)).won;
  });
  // Shortens long battles but never raises the factor. At depth 1, a mean of 60 s gives 45 / 60 =
  // 0.75, so a factor of 1.2 becomes 0.9. A fifth of the fights is enough for the mean. The depth
  // must be from 1 to 3 to index LONG.
  return life * std::min(1.0, LONG[battle.depth() - 1] / oddsOf(withLife(battle, life), options.fights / 5).seconds);
}

Finding checkBattle(const TableBattle& battle, const Options& options) {
  Finding finding;
  if (options.fair) {
    if (!battle.isBoss)
      finding.print("%-10s scaleHp %.2f, fair %.2f", battle.name.c_str(), battle.record["scaleHp"].num(1),
                    fairLife(battle, options));
    return finding;
  }
  auto odds = oddsOf(battle, options.fights);
  auto order = battle.order();
  // Without orders the value 1 lets the OBEYED test below pass.
  double ordered = order ? oddsOf(battle, options.fights, order).wins : 1;
  std::string withOrder = order ? ", with orders " + numberText(std::round(ordered * 100)) + "%" : "";
  finding.print("%-10s level %2d, %s %3.0f%s%s, %3.0f s (at most %3.0f), lull %4.1f s, casts %4.1f, out of time %d",
                battle.name.c_str(), battle.level(), battle.isBoss ? "damage" : "wins",
                battle.isBoss ? odds.damage : odds.wins * 100, battle.isBoss ? "" : "%", withOrder.c_str(),
                odds.seconds, odds.longest, odds.lull, odds.casts, odds.timedOut);
  if (battle.element() && !battle.isBoss) {
    double fitting = winsOf(battle, TableBattle::FITTING, options.fights),
           wrong = winsOf(battle, TableBattle::WRONG, options.fights);
    finding.print("           fitting elements win %3.0f%%, wrong ones %3.0f%%", fitting, wrong);
    if (wrong - fitting > LUCK) finding.fault("wrong elements win more often");
  }
  if (odds.endless > 0) finding.fault("it doesn't always end");
  if (odds.lull > Trial::STALL) finding.fault("it stalls");
  // A battle that needs orders must not be won more than half of the time without them. Others
  // must reach 50%, or 40% if they have orders: 45% is enough with orders, but too hard without.
  // Bosses are exempt, as they are judged by damage.
  if (battle.needsOrders() ? odds.wins > HALF : !battle.isBoss && odds.wins < (order ? FOUR_IN_TEN : HALF))
    finding.fault(battle.needsOrders() ? "too easy without orders" : "too hard");
  if (ordered < OBEYED) finding.fault("its orders don't decide it");
  // The same seed is fought at the default frame time and at about 43 ms and 7 ms, so a difference
  // can only come from the frame rate.
  auto plain = Trial{}.fight(battle.assemble(1));
  for (double rate : FRAME_RATES)
    if (!Trial{.frameMs = 1000 / rate}.fight(battle.assemble(1)).sameAs(plain))
      finding.fault("another result at " + numberText(rate) + " frames a second");
  return finding;
}
}  // namespace

// The lambda copies the battle and the options, because the jobs run after this function has
// returned.
Jobs checkBattles(const Options& options) {
  Jobs jobs;
  for (auto& battle : TableBattle::all())
    if (options.includes(battle.id) || options.includes(battle.name))
      jobs.push_back([=] { return checkBattle(battle, options); });
  return jobs;
}
