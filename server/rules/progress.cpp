/*
 * Records what a keeper achieves in fights, stages, quests and the tutorial, and refuses reports
 * that don't fit the recorded state. A fight is noted by beginFight() and used up by endFight(),
 * which counts the beaten monsters. After a won stage, winStage() charges the costs, opens the
 * following stages and gives reward and experience. A passed quest leads through syncWithQuests()
 * to the quests that follow it. Several functions write to Master's history, so Master has to be
 * the keeper whose progress is meant.
 */
#include "server/rules/progress.h"

#include <algorithm>

#include "game/model/guide_ids.h"
#include "game/model/stage_vo.h"
#include "game/rules/adventures.h"
#include "game/rules/growth.h"
#include "game/rules/quests.h"
#include "game/rules/task_scan.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/monster_row.h"
#include "game/tables/value_path.h"
#include "runtime/core/lists.h"
#include "server/rules/goods.h"
#include "server/service.h"

namespace {
constexpr int MAX_KILLS = 500;  // of one species in one fight
constexpr int HARDEST = 3;
constexpr int MIN_FIGHT_SECONDS = 4;  // seconds from the start to the report of the shortest possible fight
}  // namespace

void beginFight(Keeper& keeper, const std::string& what, const Value& battle) {
  Value::List enemies;
  for (auto path : {"**.mons.*.type", "**.monType"})  // the second path finds monsters that join by script
    eachAt(battle, path, [&](Value& type, const std::string&) {
      if (Value species = type.text(); !holds(enemies, species)) enemies.push_back(species);
    });
  // Replaces the record of an earlier fight, so a keeper can have one open fight at a time.
  keeper.serverData("fight").set({{"what", what}, {"since", ServerClock::seconds()}, {"enemies", enemies}});
}

bool endFight(Keeper& keeper, const std::string& what, const Value& report) {
  auto& fight = keeper.serverData("fight");
  require(fight["what"].text() == what, "这场战斗还没有开始。");
  // due() allows one second, so a fight that began at second 100 can be reported from second 103
  // on.
  require(ServerClock::due(fight["since"].big() + MIN_FIGHT_SECONDS), "这场战斗还没有结束。");
  bool won = report["win"].flag();
  keeper->history->countBattle += won;
  auto enemies = fight["enemies"].list();
  if (auto kills = won ? report["killMonster"].map() : nullptr)
    for (auto& [type, count] : kills->rows()) {
      // Monsters that aren't in the fight's record can appear, too: skills summon species that keepers can't have and
      // species with one star, and some enemies turn into copies of the keeper's monsters.
      auto& species = Table::monster_info[Value(type).whole()];
      bool copied = std::ranges::any_of(keeper->monsters, [&](auto& mon) { return mon->type == species.type; });
      bool there = species.hideLib || species.star == 1 || copied || holds(enemies, Value(type));
      // The count is checked even if the species isn't credited, so a number such as 501 or 1.5
      // refuses the report. A species that can't have been there is skipped instead.
      int fallen = Request::number(count, 0, MAX_KILLS);
      if (there) keeper->history->numKillMonsters[species.type] += fallen;
    }
  // Without the record, a second report of the same fight fails at the first check. This also
  // holds for a lost fight.
  fight.clear();
  return won;
}

void winFight(Keeper& keeper, const std::string& what, const Value& report) {
  require(endFight(keeper, what, report), "这场战斗还没有获胜。");
}

std::string stageFight(const std::string& stage, int level) { return "stage " + stage + " " + std::to_string(level); }

Value trainFighters(Keeper& keeper, const Value& report, int exp) {
  auto fighters = Request::ids(report["battleMonIds"]);
  require(int(fighters.size()) <= Table::team_info.battleTeamMaxNum, Request::MALFORMED);
  // Each fighter gains the full experience, not a share of it. Request::ids() has refused
  // duplicates, so no monster gains twice.
  return listOf(fighters, [&](int64_t id) {
    auto& mon = keeper.monster(id);
    require(mon.inteam(), "这只魔物不在队伍中。");
    gainExp(mon, exp);
    return Value::object({{"monsterId", id}, {"exp", mon.exp}, {"level", mon.level}});
  });
}

void openStage(const std::string& stage, int level) { Master->history->unlockStage[stage].at(size_t(level)) = true; }

void markStagePassed(const std::string& stage, int level) {
  auto view = make<StageVo>(stage);
  Master->history->passStage[stage].at(size_t(level)) = true;
  // Passing level 1 opens level 2, and level 3 has no harder one to open. The next stages open at
  // level 1, whichever level was passed.
  if (!view->special() && level < HARDEST) openStage(stage, level + 1);
  for (auto& next : view->nextStage().list()) openStage(next.text());
}

Value winStage(Keeper& keeper, const std::string& stage, int level, const Value& report, const char* rewardKey) {
  auto view = make<StageVo>(stage);
  auto& row = view->table().level.get(level);
  auto cost = EnterStage{view, level}.price();
  // Charges no more stamina than the keeper has, because quests start fights without checking it.
  cost.ti = std::min(cost.ti, keeper->ti);
  // With a price of 10 stamina and 6 left, the keeper pays 6.
  keeper.pay(cost);
  markStagePassed(stage, level);
  countForWeek(keeper, "stageLevel" + std::to_string(level));
  return Value::object({{rewardKey, grant(keeper, row.reward)},
                        {"costTi", row.cost},
                        {"unlockStage", view->nextStage().list()},
                        {"lockStage", Value::List()},
                        {"monsterExpInfos", trainFighters(keeper, report, row.monExp)}});
}

// The mark is set after the check for an open quest, so that a closed one can still be offered
// later. exchange() returns the old mark, which makes a repeated call return false.
bool offerQuest(const std::string& type) {
  return isOpenQuest(type) && !std::exchange(Master->history->unlockTask[type], true) && canBeginQuest(type);
}

TaskVo& beginQuest(Keeper& keeper, const std::string& type) {
  auto task = make<TaskVo>();
  task->id = keeper.newId();
  task->typeId = type;
  task->recieved = true;
  task->enter(0);
  task->countFromNow();
  keeper->tasks.push_back(task);
  return *task;
}

void advanceQuest(TaskVo& task) {
  // These stages belong to the step that ends, so they are read before enter() changes the step.
  for (auto& stage : task.stepVo->unlockStages().list()) openStage(stage.text());
  task.enter(task.step + 1);
  task.countFromNow();
}

FollowingQuests syncWithQuests(Keeper& keeper) {
  FollowingQuests all;
  auto missing = TaskScan::ofAllPassed();
  for (auto& next : missing.receive)
    if (auto type = next["taskTypeId"].text(); canBeginQuest(type))
      all.begun.push_back(rowOf(beginQuest(keeper, type)));
  for (auto& next : missing.unlock)
    if (auto type = next["taskTypeId"].text(); offerQuest(type)) all.offered.push_back(type);
  return all;
}

static constexpr auto STEPS = "questSteps";

void noteQuestSteps(Keeper& keeper) {
  auto names = Value::object({});
  for (auto& task : keeper->tasks) names.set(task->typeId, task->stepVo ? task->stepVo->name() : "");
  if (auto& noted = keeper.serverData(STEPS); noted["names"].json() != names.json()) noted.set("names", names);
}

void findQuestSteps(Keeper& keeper) {
  auto names = keeper.serverData(STEPS)["names"];
  for (auto& task : keeper->tasks) {
    auto& name = names[task->typeId];
    if (name.none()) continue;
    auto& steps = task->steps();
    // An empty name was noted when the quest had no current step, and leads to the position after
    // the last step. A name that the tables don't have leaves the number as it is. If a step that
    // was noted at 1 is now found at 2, the quest enters 2.
    int at = name.text().empty() ? int(steps.size()) : task->step;
    for (int i = 0; i < int(steps.size()); ++i)
      if (steps[i].name == name.text()) at = i;
    if (at != task->step) task->enter(at);
  }
}

Value completeQuest(Keeper& keeper, Ref<TaskVo> task) {
  // Comes first, because syncWithQuests() looks for the quests that follow passed ones.
  passQuest(task);
  if (task->type() == TaskType::LOOP_TASK) countForWeek(keeper, "loopTaskFinish");
  auto [begun, offered] = syncWithQuests(keeper);
  for (auto& stage : task->unlockStages().list()) openStage(stage.text());
  return Value::object({{"reward", grant(keeper, task->table().reward)},
                        {"nextTasks", begun},
                        {"unlockTasks", offered},
                        {"unlockStages", task->unlockStages().list()}});
}

void reachTutorialStep(const std::string& step) {
  auto at = std::ranges::find(GMain::Process, step);
  require(at != GMain::Process.end(), Request::MALFORMED);
  auto& history = *Master->history;
  // The game reports each tutorial step when it begins, which completes the previous steps. The last step is completed
  // by a second report of the same step.
  if (history.guide_main == step && at + 1 == GMain::Process.end()) ++at;
  // The step at the end of the range isn't included. With the steps A, B and C, a report of C
  // records A and B, and a second report of C records C, too.
  history.guide_record.insert(GMain::Process.begin(), at);
  history.guide_main = step;
}

// One gain of experience can be enough for several levels, hence the loop.
void levelUp(Keeper& keeper) {
  while (keeper->levelDue()) ++keeper->level;
}
