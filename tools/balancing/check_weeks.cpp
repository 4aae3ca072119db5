#include <set>

#include "balancing/checks.h"
#include "balancing/player.h"
#include "game/model/history_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/named_rows.h"
#include "server/rules/monsters.h"
#include "server/service.h"

namespace {
constexpr int FIRST_EVENING = 120, VISIT = 30;  // minutes
constexpr int LONGEST_REST = 15;
constexpr int HOURS[] = {8, 13, 20};
constexpr int MOST_TRIES = 10;
constexpr int HIGHEST_LEVEL = 25;              // first day on which keepers may reach the highest level
constexpr int STORY_FROM = 10, STORY_TO = 16;  // days on which the main story may end
constexpr int DULL = 3;                        // reports this many days in a row without a new quest or battle
constexpr double BELOW = 8;                    // levels by which repeated stages may be below the hardest ones
constexpr int FEW = 50;                        // BELOW is only checked after more repeated battles than this
constexpr double IDLE_GOLD = 2;                // gold that may be left at the end, in days of income

void tellDay(Finding& finding, const Player& player, int day) {
  auto won = std::ranges::count(player.meetings, true, &Player::Meeting::won);
  finding.print(
      "  day %2d: level %2d, %6d gold of %6d earned, %4d gems, %2d species, %2zu quests, %3td battles in %4d fights, "
      "team%s",
      day, Master->level, Master->money, Master->history->numAddMoney, Master->ke, speciesKnown(),
      Master->history->passTask.size(), won, player.fights, player.teamText().c_str());
}

void tellHarvest(Finding& finding, const Player::Harvest& harvest) {
  if (harvest.fights == 0) return;
  double below = 1.0 * harvest.below / harvest.fights;
  auto favourite = *std::ranges::max_element(harvest.stages, {}, &std::pair<const std::string, int>::second);
  finding.print("          earned at level %d, %.1f below the highest, %d of %d times in %s",
                harvest.levels / harvest.fights, below, favourite.second, harvest.fights, favourite.first.c_str());
  if (below > BELOW && harvest.fights > FEW) finding.fault("easy stages pay best");
}

// Returns all quests and battles that the player has won so far.
std::set<std::string> everWon(const Player& player) {
  std::set<std::string> names;
  for (auto& [type, passed] : Master->history->passTask) names.insert(type);
  for (auto& met : player.meetings)
    if (met.won) names.insert(met.name);
  return names;
}

// Returns the current steps of the main story, or "" if it is over. The quest of the supper on the ranch counts as
// its end, because the quests after it, on the island, require higher levels.
std::string chapter() {
  std::string steps;
  if (Master->history->passTask.contains("1005010"_task)) return steps;
  for (auto& task : Master->tasks)
    if (task->isMain()) steps += task->typeId + "/" + std::to_string(task->step) + " ";
  return steps;
}

void tellFirstEvening(Finding& finding, const Player& player) {
  finding.print("  first evening: level 11 after %.0f minutes, nothing grows for %.0f at most", player.firstLeap,
                player.longestRest);
  if (player.longestRest > LONGEST_REST) finding.fault("nothing grows for too long");
}

Finding play(uint64_t seed, const Options& options) {
  Finding finding;
  finding.print("keeper %d", int(seed));
  Player player(seed);
  std::set<std::string> known;
  std::string lastChapter;
  int dullDays = 0, pauses = 0, earned = 0, income = 0;
  bool storyTold = false, highest = false;
  for (int day = 1; day <= options.days; ++day) {
    if (day == 1) {
      player.visit(day, HOURS[2], FIRST_EVENING);
      tellFirstEvening(finding, player);
    }
    for (int hour : HOURS)
      if (day > 1) player.visit(day, hour, VISIT);
    if (day <= 3 || day % 7 == 0 || day == options.days) {
      tellDay(finding, player, day);
      tellHarvest(finding, std::exchange(player.harvest, {}));
    }
    if (!highest && Master->level == GameMath::masterMaxLevel()) {
      highest = true;
      if (day < HIGHEST_LEVEL) finding.fault("the highest level comes too soon, on day " + std::to_string(day));
    }
    if (!storyTold) pauses += std::exchange(lastChapter, chapter()) == chapter();
    if (!storyTold && chapter().empty()) {
      storyTold = true;
      finding.print("  day %2d: the main story ends; it paused on %d days", day, pauses);
      if (day < STORY_FROM || day > STORY_TO) finding.fault("that is too early or too late");
      if (pauses * 2 > day) finding.fault("it paused on most days");
    }
    std::string news;
    for (auto& name : everWon(player))
      if (known.insert(name).second) news += " " + name;
    if (storyTold && !news.empty()) finding.print("  day %2d: new are%s", day, news.c_str());
    dullDays = news.empty() ? dullDays + 1 : 0;
    if (!highest && dullDays == DULL) finding.fault("nothing new until day " + std::to_string(day));
    income = Master->history->numAddMoney - std::exchange(earned, Master->history->numAddMoney);
  }
  if (Master->money > income * IDLE_GOLD) finding.fault("gold lies idle");
  for (auto& met : player.meetings)
    if (met.tries >= MOST_TRIES || (!options.ids.empty() && (options.includes("all") || options.includes(met.name))))
      finding.print("  %-10s level %2d: %s try %2d, on day %2d, fight %4d, keeper %2d, team%s", met.name.c_str(),
                    met.level, met.won ? "won at" : "lost at", met.tries, met.day, met.fight, met.keeperLevel,
                    met.team.c_str());
  for (auto& task : Master->tasks) {
    finding.print("  still at quest %s, step %d", task->typeId.c_str(), task->step);
    bool waits = storyTold && task->stepVo && task->stepVo->statusType() == TaskStatusType::PASS_LEVEL;
    if (task->isMain() && !waits && options.days >= STORY_TO) finding.fault("a dead end");
  }
  return finding;
}
}  // namespace

Jobs checkWeeks(const Options& options) {
  Jobs jobs;
  for (int seed = 1; seed <= options.keepers; ++seed) jobs.push_back([=] { return play(seed, options); });
  return jobs;
}
