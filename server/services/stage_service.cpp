// Stages and their fights, and the dungeon that closes again each week.
#include "framework/maths/random.h"
#include "game/centers/adventure/stage_center.h"
#include "game/centers/quests/task_center.h"
#include "game/model/stage_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/adventure_rows.h"
#include "runtime/core/random.h"
#include "server/rules/goods.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
struct StageLevel {
  Ref<StageVo> stage;
  int level;
  int cost() const { return stage->getCost(std::to_string(level)); }
};

StageLevel beginStage(Keeper& keeper, const Request& request) {
  StageLevel at{make<StageVo>(request.row("stageTypeId", Table::stage_info).id), request.number("stageLevel", 1, 3)};
  auto& stage = *at.stage;
  require(!stage.closed() && stage.getUnlock(at.level) && stage.table().level.has(at.level), "这个地点还没有开启。");
  requireStamina(keeper, at.cost());
  if (auto cost = stage.costVo()) refuseFor(lackOf(*cost));
  beginFight(keeper, stageFight(stage.id, at.level), stage.getBattle(std::to_string(at.level)));
  return at;
}

// Only in the place of a fight that was won before, and never soon after the last event.
bool meetsEvent(Keeper& keeper, const StageLevel& at) {
  if (at.stage->special() || !keeper->history->openRandomEvent() ||
      !StageCenter::getIns()->isStagePass(at.stage->id, at.level))
    return false;
  auto& rules = houseRule("events");
  auto& since = keeper.sheet("stageEvent");
  since.add("quiet");
  if (since["quiet"].whole() <= rules["quietStages"].whole() || uniform() >= rules["stageChance"].num()) return false;
  since.clear();
  return true;
}

Value stageStart(Keeper& keeper, const Request& request) {
  auto at = beginStage(keeper, request);
  if (!meetsEvent(keeper, at)) return Value::object({{"triggerEvent", false}});
  keeper.sheet("fight").clear();
  auto type = Random::elementWithChance(Table::event_info["stageEvents"].list(), "chance")["typeId"].text();
  auto result = grant(keeper, houseRule("events")["rewards"][type]);
  tire(keeper, at.cost());
  return Value::object({{"triggerEvent", true},
                        {"stageEvent", Value::object({{"typeId", type}, {"result", result}, {"costTi", at.cost()}})}});
}

Value battleStart(Keeper& keeper, const Request& request) {
  if (request.text("battleType") == "stage") {
    beginStage(keeper, request);
    return {};
  }
  auto task = TaskCenter::getIns()->getTaskByType(request.text("taskTypeId"));
  require(task && task->stepVo && task->stepVo->hasBattle(), "这个任务现在没有战斗。");
  beginFight(keeper, "quest " + task->typeId, task->stepVo->battle());
  return {};
}

Value battleEnd(Keeper& keeper, const Request& request) {
  auto& report = request.body["battleData"];
  auto stage = report["battlePosition"]["stageId"].text();
  int level = Request::number(report["battlePosition"]["stageLevel"], 1, 3);
  endFight(keeper, stageFight(stage, level), report);
  return winStage(keeper, stage, level, report, "reward");
}

// Wins and losses by stage, for whoever weighs them.
Value recordBattleResult(Keeper& keeper, const Request& request) {
  auto stage = request.row("stageId", Table::stage_info).id;
  keeper.sheet("outcomes", stage).add(request.number("result", 0, 1) ? "won" : "lost");
  return {};
}

Value checkNextWeek(Keeper& keeper, const Request&) {
  auto& dungeon = keeper.thisWeek("dungeon");
  bool anew = dungeon["taken"].none();
  if (anew) {
    dungeon.set("taken", Value::List());
    for (auto& stage : Table::loopStage_info["weekLoopStages"].list())
      keeper->history->passStage[stage.text()] = keeper->history->unlockStage[stage.text()] = {};
  }
  return Value::object({{"rewardIds", dungeon["taken"]}, {"emptyData", anew}});
}

Value getStageReward(Keeper& keeper, const Request& request) {
  auto id = request.text("rewardId");
  auto& treasure = Table::loopStage_info["rewards"][id];
  auto& dungeon = keeper.thisWeek("dungeon");
  // Before the week's check, the passes are still those of last week.
  require(!dungeon["taken"].none() && StageCenter::getIns()->isStagePass(treasure["stage"].text()),
          "宝箱还有魔物看守。");
  require(!holds(dungeon["taken"], id), "已经领取过了。");
  auto taken = dungeon["taken"].list();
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
