// How the simulated player spends a visit to the game: follows quests, chooses stages and fights battles.
#include "balancing/player.h"

#include "autoplay/table_battles.h"
#include "balancing/yields.h"
#include "game/centers/adventure/battle_center.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/goods/bag_center.h"
#include "game/model/city_vo.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/rules/quests.h"
#include "game/tables/adventure_rows.h"
#include "runtime/core/random_source.h"
#include "server/rules/estate.h"
#include "server/rules/monsters.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
constexpr int64_t FIRST_MIDNIGHT = 1'799'020'800;                        // a Monday
constexpr double BETWEEN_FIGHTS = 20, IDLING = 120, ROUTINE_FIGHT = 25;  // seconds
constexpr int SULK = 3;     // wins elsewhere before a battle that was lost twice is tried again
constexpr int DARING = 3;   // levels by which an enemy may be above the team
constexpr int ROUTINE = 3;  // wins in a row after which a battle is no longer simulated, but always won
constexpr int SNACKS[] = {10004, 10005};
constexpr int FIRST_CAP = 10;  // the highest level before potential raises it
}  // namespace

Player::Player(uint64_t seed) : database_(":memory:", false), nowMs_(FIRST_MIDNIGHT * 1000) {
  // Seed and clock are set before createKeeper(), so that whatever the new keeper draws or dates
  // depends on this seed and the first midnight, not on the state that an earlier player left.
  seedRandom(seed);
  wait(0);
  keeper_ = createKeeper(database_, 1, "player", 1);
}

const StageLevelRow& Player::Stage::row() const { return Table::stage_info[id].level.get(depth); }

// An empty reply becomes true, so none() always means a refusal. Only Refusal is caught: an
// unknown path throws, instead of looking like one more refusal.
Value Player::request(const std::string& path, std::initializer_list<std::pair<std::string, Value>> body) {
  auto operation = Service::find(path);
  if (!operation) throw std::logic_error("the server has no " + path);
  try {
    keeper_->enter();
    auto reply = operation->ofKeeper(*keeper_, {Value::object(body), database_, {}, false});
    return reply.none() ? Value(true) : reply;
  } catch (const Refusal&) {
    return {};
  }
}

void Player::wait(double seconds) {
  nowMs_ += int64_t(seconds * 1000);
  ServerClock::set(nowMs_, 0);
}

// After the daily errands, each pass tends the ranch and then takes the first action that works.
// The start is an absolute time: day 2 at hour 20 lies one day and 20 hours after FIRST_MIDNIGHT,
// however long the previous visit lasted.
void Player::visit(int day, int hour, int minutes) {
  day_ = day;
  nowMs_ = (FIRST_MIDNIGHT + (day - 1) * ServerClock::DAY + hour * ServerClock::HOUR) * 1000;
  wait(0);
  collectGifts();
  takeCommissions();
  fightInArena();
  huntBosses();
  // The end is counted from after the errands, so fights in the arena and against bosses don't use
  // up the minutes. A pass waits at least 20 seconds, which ends the loop even if nothing works.
  for (auto began = nowMs_, end = began + minutes * ServerClock::MINUTE * 1000; nowMs_ < end;) {
    // Both sets are rebuilt in each pass. tendRanch() fills lacking_ and pursueQuests() fills
    // wanted_, so both must run before repeatStage(), which reads the sets through useOf().
    lacking_ = wanted_ = {};
    tendRanch();
    if (day == 1) noteGrowth(double(nowMs_ - began) / 1000 / ServerClock::MINUTE);
    if (pursueQuests() || meetNewStage() || repeatStage() || use(SNACKS[0]) || use(SNACKS[1]))
      wait(BETWEEN_FIGHTS);
    else
      wait(IDLING);
  }
}

void Player::noteGrowth(double minute) {
  double grown = Master->level + double(Master->history->passTask.size()) + speciesKnown() +
                 double(std::ranges::count(meetings, true, &Meeting::won));
  for (auto& mon : team()) {
    grown += mon->level + mon->potential_atk + mon->potential_hp + mon->potential_def + mon->potential_dex;
    if (firstLeap == 0 && mon->level > FIRST_CAP) firstLeap = minute;
  }
  // Compares with the previous value instead of the highest one, because a new monster in the team can lower `grown`.
  if (grown > std::exchange(grown_, grown)) grownAt_ = minute;
  longestRest = std::max(longestRest, minute - grownAt_);
}

bool Player::pursueQuests() {
  // Iterates over copies here and below, because the requests can change the keeper's quests
  // during the loop.
  for (auto& [type, offered] : std::map(Master->history->unlockTask.begin(), Master->history->unlockTask.end()))
    if (canBeginQuest(type)) request("taskService/taskReceive", {{"taskTypeId", type}});
  return std::ranges::any_of(std::vector(Master->tasks), [&](auto& task) { return pursue(*task); });
}

bool Player::pursue(TaskVo& task) {
  auto handIn = [&](const char* path, const Value& report = {}) {
    return !request(path, {{"taskId", task.id}, {"taskTypeId", task.typeId}, {"battleData", report}}).none();
  };
  if (task.canFinish()) return handIn("taskService/taskComplete");
  auto step = task.stepVo;
  auto& goal = step->statusValue();
  if (!step->hasBattle()) {
    // The goal SYS_LOCK requires that the player opens a screen. This request reports that to the server.
    if (step->statusType() == TaskStatusType::SYS_LOCK) request("guideService/guideUpdate", {{"tag", goal["key"]}});
    if (!step->isStatusComplete() && task.type() != TaskType::LOOP_TASK) wanted_.insert(goal["type"].whole());
    return handIn("taskService/taskCompleteStep");
  }
  auto at = step->isStageBattle();
  // For a quest's own battle, the Stage only makes the name under which fight() keeps the history.
  // row() is called only if `at` is set.
  Stage stage = at ? Stage{at->stageid, Value(at->level).whole()} : Stage{task.typeId, task.step};
  auto& battle = at ? stage.row().battle : step->battle();
  // battleStart comes last, so that a battle that the player avoids or can't pay for is never
  // begun.
  if (!isReadyFor(stage.name(), battle) || (at && Master->ti < stage.row().cost) ||
      request("battleService/battleStart", {{"battleType", "task"}, {"taskTypeId", task.typeId}}).none())
    return false;
  if (auto report = fight(stage.name(), battle); !report.none()) handIn("taskService/taskCompleteStep", report);
  return true;
}

std::vector<Player::Stage> Player::openStages(bool passed) const {
  std::vector<Stage> stages;
  for (auto& [id, row] : Table::stage_info) {
    auto view = make<StageVo>(id);
    auto city = make<CityVo>(view->city());
    // Indexed by depth - 1: depth 1 is open in any city, 2 needs the city's hard mode and 3 its
    // extra mode. Depths must stay within 1 to 3.
    bool open[] = {true, city->openHardModeOpen(), city->openExtraModeOpen()};
    for (auto& [number, level] : row.level)
      if (int depth = Value(number).whole(); !view->posmode() && open[depth - 1] && view->getUnlock(depth) &&
                                             StageCenter::getIns()->isStagePass(id, depth) == passed)
        stages.push_back({id, depth});
  }
  return stages;
}

bool Player::meetNewStage() {
  return std::ranges::any_of(openStages(false), [&](auto& stage) {
    return isReadyFor(stage.name(), stage.row().battle) && fightStage(stage);
  });
}

// Returns the benefit of a stage per point of stamina: first what quests require, then what the team lacks, then
// experience. Each of these outweighs all that follow.
double Player::useOf(const Stage& stage) const {
  // At a cost of 5, a stage with 200 experience scores 40. If it also yields one lacking item, it
  // scores (200 + 10,000) / 5 = 2,040.
  constexpr double LACKING = 10'000, WANTED = 1'000'000;
  auto& row = stage.row();
  auto found = itemsOf(row.reward);
  for (auto& enemy : row.battle["teams"][0]["mons"].list()) found[enemy["type"].whole()] += 1;
  double use = row.monExp + row.reward["exp"].num();
  for (auto [type, count] : found) use += count * (lacking_.contains(type) * LACKING + wanted_.contains(type) * WANTED);
  return use / row.cost;
}

bool Player::repeatStage() {
  auto stages = openStages(true);
  std::erase_if(stages, [&](auto& stage) {
    return make<StageVo>(stage.id)->costVo() || !isReadyFor(stage.name(), stage.row().battle);
  });
  if (stages.empty()) return false;
  auto best = std::ranges::max(stages, {}, [&](auto& stage) { return useOf(stage); });
  if (!fightStage(best)) return false;
  auto levelOf = [](auto& stage) { return TableBattle{.record = stage.row().battle}.level(); };
  // If the chosen stage has level 12 and the highest possible one 15, `below` grows by 3. The list
  // dates from before the fight, so stages that the fight opened don't count.
  int level = levelOf(best), highest = 0;
  for (auto& stage : stages) highest = std::max(highest, levelOf(stage));
  ++harvest.fights, harvest.levels += level, harvest.below += highest - level, ++harvest.stages[best.name()];
  return true;
}

bool Player::fightStage(const Stage& stage) {
  if (request("battleService/battleStart",
              {{"battleType", "stage"}, {"stageTypeId", stage.id}, {"stageLevel", stage.depth}})
          .none())
    return false;
  // After a loss, fight() returns nothing and battleEnd isn't sent. The result is still true,
  // because the battle has taken up the pass.
  if (auto report = fight(stage.name(), stage.row().battle); !report.none()) {
    report.set("battlePosition", Value::object({{"stageId", stage.id}, {"stageLevel", stage.depth}}));
    request("battleService/battleEnd", {{"battleData", report}});
  }
  return true;
}

bool Player::isReadyFor(const std::string& name, const Value& battle) const {
  if (auto again = againAtWins_.find(name); again != againAtWins_.end() && wins_ < again->second) return false;
  int best = 0;
  for (auto& mon : team()) best = std::max(best, mon->level);
  // With a best level of 9, enemies up to level 12 are accepted. An empty team counts as level 0.
  return TableBattle{.record = battle}.level() <= best + DARING;
}

Value Player::fight(const std::string& name, const Value& battle) {
  ++fights;
  TableBattle known{.name = name, .record = battle};
  auto met = std::ranges::find(meetings, name, &Meeting::name);
  if (met == meetings.end()) met = meetings.insert(met, {name});
  // The result of a routine battle: a win in 25 seconds with the records of the previous fight.
  // Until there are three wins in a row, fightOut() replaces it.
  Trial::Outcome outcome{.won = true, .seconds = ROUTINE_FIGHT, .records = records_[name]};
  if (winsInARow_[name] < ROUTINE) {
    formTeam(TEAM, met->tries > 0 ? known.element() : 0);
    // At the first try, the player only watches. After that, the player knows the elements and the necessary orders.
    outcome = fightOut(BattleCenter::assemble(battle), met->tries > 0 ? known.order() : nullptr);
  } else {
    wait(outcome.seconds);
  }
  records_[name] = outcome.records;
  winsInARow_[name] = outcome.won ? winsInARow_[name] + 1 : 0;

  // The entry freezes at the first win, so `tries` includes that win and repeats don't change it.
  if (!met->won) *met = {name, known.level(), met->tries + 1, outcome.won, day_, fights, Master->level, teamText()};
  if (!outcome.won) {
    // After the first loss, the player tries again at once, and waits longer after each further one.
    int losses = met->won ? 2 : met->tries;
    againAtWins_[name] = wins_ + (losses - 1) * (losses - 1) * std::min(SULK, wins_);
    return {};
  }
  ++wins_;
  return reportOf(true, outcome.records);
}

Trial::Outcome Player::fightOut(const Ref<BattleVo>& battle, const std::function<void(BattleGround&)>& order) {
  auto outcome = Trial{.seed = uint64_t(uniform() * 0x1p53), .eachFrame = order}.fight(battle);
  wait(outcome.seconds);
  return outcome;
}

Value Player::reportOf(bool won, const BattleRecords& records, const std::string& teamName) const {
  auto report = make<BattleData>();
  report->win = won;
  report->takeRecords(records);
  for (auto& mon : team(teamName)) report->battleMonIds.push_back(mon->id);
  return report->getObj();
}
