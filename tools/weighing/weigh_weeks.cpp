/*
 * Plays the game for days on end as several simulated keepers and reports how each gets on. Every
 * keeper is a job of its own: one long evening on the first day, three short visits on each later
 * day, then a summary of hard battles and open quests. Faults mark progress that is too slow, too
 * fast or stuck.
 */
#include "game/model/task_vo.h"
#include "server/rules/monsters.h"
#include "server/service.h"
#include "weighing/player.h"
#include "weighing/weighings.h"

namespace {
constexpr int FIRST_EVENING = 120, VISIT = 30;  // minutes
constexpr int LONGEST_REST = 15;
constexpr int HOURS[] = {8, 13, 20};
constexpr int MOST_TRIES = 10;
constexpr int TOO_SOON = 14;  // days, for the highest level

void tellDay(Finding& finding, const Player& player, int day) {
  auto won = std::ranges::count(player.meetings, true, &Player::Meeting::won);
  finding.tell(
      "  day %2d: level %2d, %6d gold of %6d earned, %2d species, %2zu quests, %3td battles in %4d fights, team%s", day,
      Master->level, Master->money, Master->history->numAddMoney, speciesKnown(), Master->history->passTask.size(), won,
      player.fights, player.teamText().c_str());
}

void tellFirstEvening(Finding& finding, const Player& player) {
  finding.tell("  first evening: level 11 after %.0f minutes, nothing grows for %.0f at most", player.firstLeap,
               player.longestRest);
  // A rest of exactly 15 minutes still passes.
  if (player.longestRest > LONGEST_REST) finding.fault("nothing grows for too long");
}

Finding play(uint64_t seed, const Wishes& wishes) {
  Finding finding;
  finding.tell("keeper %d", int(seed));
  Player player(seed);
  for (int day = 1; day <= wishes.days; ++day) {
    if (day == 1) {
      player.visit(day, HOURS[2], FIRST_EVENING);
      tellFirstEvening(finding, player);
    }
    for (int hour : HOURS)
      if (day > 1) player.visit(day, hour, VISIT);
    // With 28 days this tells of days 1, 2, 3, 7, 14, 21 and 28.
    if (day <= 3 || day % 7 == 0 || day == wishes.days) tellDay(finding, player, day);
    // Looked at only on day 14, so a shorter run can't report this fault.
    if (day == TOO_SOON && Master->level == GameMath::masterMaxLevel())
      finding.fault("the highest level comes too soon");
  }
  // Without ids, only battles that took ten or more tries are told. The test for empty ids is
  // needed because wants() then accepts every name.
  for (auto& met : player.meetings)
    if (met.tries >= MOST_TRIES || (!wishes.ids.empty() && (wishes.wants("all") || wishes.wants(met.name))))
      finding.tell("  %-10s level %2d: %s try %2d, on day %2d, fight %4d, keeper %2d, team%s", met.name.c_str(),
                   met.level, met.won ? "won at" : "lost at", met.tries, met.day, met.fight, met.keeperLevel,
                   met.team.c_str());
  for (auto& task : Master->tasks) {
    finding.tell("  still at quest %s, step %d", task->typeId.c_str(), task->step);
    if (task->isMain() && wishes.days >= TOO_SOON) finding.fault("a dead end");
  }
  return finding;
}
}  // namespace

Jobs weighWeeks(const Wishes& wishes) {
  Jobs jobs;
  // Captures copies, because the jobs run after this function has returned.
  for (int seed = 1; seed <= wishes.keepers; ++seed) jobs.push_back([=] { return play(seed, wishes); });
  return jobs;
}
