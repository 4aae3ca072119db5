// Stages and their fights, and the dungeon that is reset each week.
#include "framework/maths/random.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/rules/adventures.h"
#include "game/tables/adventure_rows.h"
#include "runtime/core/lists.h"
#include "runtime/core/random_source.h"
#include "server/rules/goods.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
EnterStage beginStage(Keeper& keeper, const Request& request) {
  EnterStage entry{make<StageVo>(request.row("stageTypeId", Table::stage_info).id), request.number("stageLevel", 1, 3)};
  refuseFor(whyNot(entry));
  beginFight(keeper, stageFight(entry.stage->id, entry.level), entry.stage->getBattle(entry.level));
  return entry;
}

// True if an event takes the place of the fight. This happens only in stages that were won before, and never soon after
// the previous event.
bool meetsEvent(Keeper& keeper, const EnterStage& entry) {
  auto& history = *keeper->history;
  if (entry.stage->special() || !history.openRandomEvent() || !history.isStagePass(entry.stage->id, entry.level))
    return false;
  auto& rules = houseRule("events");
  auto& since = keeper.serverData("stageEvent");
  since.add("quiet");
  if (since["quiet"].whole() <= rules["quietStages"].whole() || uniform() >= rules["stageChance"].num()) return false;
  since.clear();
  return true;
}

int enemyLevel(const Value& battle) { return battle["teams"][0]["mons"][0]["level"].whole(); }

// Returns the hardest stage that isn't harder than `instead`, the fight that the stage replaces. `stages` begins with
// the easiest one.
std::string hiddenStage(const Value::List& stages, const Value& instead) {
  auto found = stages.front();
  for (auto& stage : stages)
    if (enemyLevel(make<StageVo>(stage.text())->getBattle(1)) <= enemyLevel(instead)) found = stage;
  return found.text();
}

Value stageStart(Keeper& keeper, const Request& request) {
  auto entry = beginStage(keeper, request);
  if (!meetsEvent(keeper, entry)) return Value::object({{"triggerEvent", false}});
  auto type = Random::elementWithChance(Table::event_info["stageEvents"].list(), "chance")["typeId"].text();
  auto& reward = houseRule("events")["rewards"][type];
  if (auto& hidden = reward["hideStages"].list(); !hidden.empty()) {
    auto stage = hiddenStage(hidden, entry.stage->getBattle(entry.level));
    beginFight(keeper, stageFight(stage, 1), make<StageVo>(stage)->getBattle(1));
    return Value::object(
        {{"triggerEvent", true}, {"stageEvent", Value::object({{"typeId", type}, {"hideStageId", stage}})}});
  }
  keeper.serverData("fight").clear();
  auto result = grant(keeper, reward);
  int ti = entry.price().ti;
  charge({.ti = ti});
  // The event counts like a won stage, because the keeper has paid for the stage.
  countForWeek(keeper, "stageLevel" + std::to_string(entry.level));
  return Value::object(
      {{"triggerEvent", true}, {"stageEvent", Value::object({{"typeId", type}, {"result", result}, {"costTi", ti}})}});
}

Value battleStart(Keeper& keeper, const Request& request) {
  if (request.text("battleType") == "stage") {
    beginStage(keeper, request);
    return {};
  }
  auto task = Master->task(request.text("taskTypeId"));
  require(task && task->stepVo && task->stepVo->hasBattle(), "这个任务现在没有战斗。");
  beginFight(keeper, "quest " + task->typeId, task->stepVo->battle());
  return {};
}

Value battleEnd(Keeper& keeper, const Request& request) {
  auto& report = request.body["battleData"];
  auto stage = report["battlePosition"]["stageId"].text();
  int level = Request::number(report["battlePosition"]["stageLevel"], 1, 3);
  winFight(keeper, stageFight(stage, level), report);
  return winStage(keeper, stage, level, report, "reward");
}

// Counts wins and losses per stage, as data for balancing.
Value recordBattleResult(Keeper& keeper, const Request& request) {
  auto stage = request.row("stageId", Table::stage_info).id;
  keeper.serverData("outcomes", stage).add(request.number("result", 0, 1) ? "won" : "lost");
  return {};
}

Value checkNextWeek(Keeper& keeper, const Request&) {
  auto& dungeon = keeper.thisWeek("dungeon");
  bool anew = dungeon["taken"].none();
  if (anew) {
    dungeon.set("taken", Value::List());
    resetWeeklyStages();
  }
  return Value::object({{"rewardIds", dungeon["taken"]}, {"emptyData", anew}});
}

Value getStageReward(Keeper& keeper, const Request& request) {
  auto id = request.text("rewardId");
  auto& treasure = Table::loopStage_info["rewards"][id];
  auto& dungeon = keeper.thisWeek("dungeon");
  // "taken" is missing until checkNextWeek() has run this week. Until then, the passed stages are still those of last
  // week.
  require(!dungeon["taken"].none() && keeper->history->isStagePass(treasure["stage"].text()), "宝箱还有魔物看守。");
  auto taken = dungeon["taken"].list();
  require(!holds(taken, Value(id)), "已经领取过了。");
  taken.push_back(id);
  dungeon.set("taken", taken);
  return Value::object({{"reward", grant(keeper, treasure["reward"])}});
}

const Service stageService("stageService", {{"stageStart", stageStart}});
const Service battleService("battleService", {{"battleStart", battleStart},
                                              {"battleEnd", battleEnd},
                                              {"recordBattleResult", recordBattleResult}});
const Service loopStageService("loopStageService",
                               {{"checkNextWeek", checkNextWeek}, {"getStageReward", getStageReward}});
}  // namespace
