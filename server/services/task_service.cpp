// Quests and daily commissions.
#include "framework/maths/random.h"
#include "game/rules/quests.h"
#include "server/rules/estate.h"
#include "server/rules/goods.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
constexpr auto GOAL_OPEN = "任务目标还没有达成。";

Ref<TaskVo> heldQuest(const Request& request) {
  auto task = Master->task(request.number("taskId", 1, INT32_MAX));
  require(task && task->typeId == request.text("taskTypeId"), "没有这个任务。");
  return task;
}

Value taskReceive(Keeper& keeper, const Request& request) {
  auto type = request.text("taskTypeId");
  require(keeper->history->unlockTask.contains(type) && canBeginQuest(type), "现在不能接取这个任务。");
  return Value::object({{"task", rowOf(beginQuest(keeper, type))}});
}

Value winQuestFight(Keeper& keeper, const TaskStepVo& step, const Value& report) {
  winFight(keeper, "quest " + step.taskTypeId, report);
  if (auto stage = step.isStageBattle())
    return winStage(keeper, stage->stageid, Value(stage->level).whole(), report, "stageReward");
  return Value::object({{"reward", grant(keeper, step.reward())},
                        {"costTi", 0},
                        {"monsterExpInfos", trainFighters(keeper, report, step.reward()["exp"].whole())}});
}

Value handIn(Keeper& keeper, const TaskStepVo& step, const Request& request) {
  keeper.perform(Deliver{step, request.ids("removeIds")});
  return Value::object({{"reward", step.hasReward() ? grant(keeper, step.reward()) : Value()}, {"costTi", 0}});
}

Value taskCompleteStep(Keeper& keeper, const Request& request) {
  auto task = heldQuest(request);
  auto step = task->stepVo;
  require(step && step->getPassCondition(), GOAL_OPEN);
  auto reply =
      step->hasBattle() ? winQuestFight(keeper, *step, request.body["battleData"]) : handIn(keeper, *step, request);
  advanceQuest(*task);
  reply.set("taskStepValue", task->stepValue);
  return reply;
}

Value taskComplete(Keeper& keeper, const Request& request) {
  auto task = heldQuest(request);
  require(task->canFinish(), GOAL_OPEN);
  return completeQuest(keeper, task);
}

Value taskLoopFlush(Keeper& keeper, const Request&) {
  constexpr size_t ON_OFFER = 5;
  auto& history = *keeper->history;
  require(ServerClock::dayOf(history.loopTaskTime * 1000) < ServerClock::today(), "今天的委托已经送到了。");
  history.loopTaskTime = ServerClock::seconds();
  history.loopTaskNum = GameMath::loopTaskMaxNum();
  for (auto& [city, types] : Table::looptask_info.map()->rows()) {
    auto& offers = history.loopTask[Value(city).whole()] = {};
    for (auto& type : Random::randomArr(types.list()))
      if (offers.size() < ON_OFFER) offers.push_back(type.whole());
  }
  for (auto& task : keeper->tasks)
    if (task->type() == TaskType::LOOP_TASK && task->canFinish()) {
      postReward(keeper, task->name(), task->table().reward);
      countForWeek(keeper, "loopTaskFinish");
    }
  std::erase_if(keeper->tasks, [](auto& task) { return task->type() == TaskType::LOOP_TASK; });
  return Value::object({{"loopTask", rowOf(history)["loopTask"]}});
}

Value taskLoopReceive(Keeper& keeper, const Request& request) {
  int type = request.number("taskTypeId", 1, INT32_MAX);
  keeper.perform(TakeCommission{request.row("city", Table::city_info).cid, type});
  return Value::object({{"task", rowOf(beginQuest(keeper, std::to_string(type)))}});
}

// Newer tables may have added quests that follow one that the keeper has already passed. Begins or offers these quests.
Value taskUpdate(Keeper& keeper, const Request& request) {
  auto [begun, offered] = syncWithQuests(keeper);
  if (request.development)  // the developer console can unlock quests by their types
    for (auto& type : request.body["unlockTasks"].list())
      if (offerQuest(type.text())) offered.push_back(type);
  std::erase_if(keeper->tasks, [](auto& task) { return task->closed(); });
  return Value::object({{"unlockTasks", offered}, {"receiveTasks", begun}});
}

const Service taskService("taskService", {{"taskReceive", taskReceive},
                                          {"taskCompleteStep", taskCompleteStep},
                                          {"taskComplete", taskComplete},
                                          {"taskLoopFlush", taskLoopFlush},
                                          {"taskLoopReceive", taskLoopReceive},
                                          {"taskUpdate", taskUpdate}});
}  // namespace
