// Quests, and the commissions of the day.
#include "framework/maths/random.h"
#include "game/centers/quests/task_center.h"
#include "game/model/task_vo.h"
#include "game/rules/company.h"
#include "game/tables/home_rows.h"
#include "game/tables/quest_rows.h"
#include "server/rules/goods.h"
#include "server/rules/monsters.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
constexpr auto GOAL_OPEN = "任务目标还没有达成。", NOT_OFFERED = "现在不能接取这个任务。";

Ref<TaskVo> heldQuest(const Request& request) {
  auto task = TaskCenter::getIns()->getTaskById(request.number("taskId", 1, INT32_MAX));
  require(task && task->typeId == request.text("taskTypeId"), "没有这个任务。");
  return task;
}

Value taskReceive(Keeper& keeper, const Request& request) {
  auto type = request.text("taskTypeId");
  require(keeper->history->unlockTask.contains(type) && canBeginQuest(type), NOT_OFFERED);
  return Value::object({{"task", rowOf(beginQuest(keeper, type))}});
}

void takeGoal(Keeper& keeper, const TaskStepVo& step, const Request& request) {
  auto kind = step.statusType();
  auto& goal = step.statusValue();
  int type = goal["type"].whole(), num = goal["num"].whole();
  if (kind == TaskStatusType::GET_MONEY) {
    keeper.pay({.money = goal["money"].whole()});
  } else if (kind == TaskStatusType::GET_MONSTER && goal["mode"].whole() != 0) {
    auto ids = request.ids("removeIds");
    require(int(ids.size()) == num, GOAL_OPEN);
    for (int64_t id : ids) {
      auto& mon = adultOf(keeper, id);
      require(mon.type == type && mon.level == 1, GOAL_OPEN);
      keeper.perform(Leave{refTo(&mon)});
    }
  } else if (kind == TaskStatusType::GET_ITEM || kind == TaskStatusType::GET_MONSTER) {
    takeItems(keeper, type, num);
  }
}

Value winQuestFight(Keeper& keeper, const TaskStepVo& step, const Value& report) {
  endFight(keeper, "quest " + step.taskTypeId, report);
  if (auto stage = step.isStageBattle())
    return winStage(keeper, stage->stageid, Value(stage->level).whole(), report, "stageReward");
  countVictory(keeper, report);
  return Value::object({{"reward", grant(keeper, step.reward())},
                        {"costTi", 0},
                        {"monsterExpInfos", trainFighters(keeper, report, step.reward()["exp"].whole())}});
}

Value handIn(Keeper& keeper, const TaskStepVo& step, const Request& request) {
  require(step.isStatusComplete(), GOAL_OPEN);
  if (step.statusValue()["remove"].flag()) takeGoal(keeper, step, request);
  return Value::object({{"reward", step.hasReward() ? grant(keeper, step.reward()) : Value()}, {"costTi", 0}});
}

Value taskCompleteStep(Keeper& keeper, const Request& request) {
  auto task = heldQuest(request);
  auto step = task->stepVo;
  require(step && step->getPassCondition(), GOAL_OPEN);
  auto reply =
      step->hasBattle() ? winQuestFight(keeper, *step, request.body["battleData"]) : handIn(keeper, *step, request);
  advanceQuest(*task);
  (*reply.map())["taskStepValue"] = task->stepValue;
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
  std::erase_if(keeper->tasks, [](auto& task) { return task->type() == TaskType::LOOP_TASK; });
  return Value::object({{"loopTask", rowOf(history)["loopTask"]}});
}

Value taskLoopReceive(Keeper& keeper, const Request& request) {
  auto& history = *keeper->history;
  auto& offers = history.loopTask[request.row("city", Table::city_info).cid];
  auto offer = std::ranges::find(offers, request.number("taskTypeId", 1, INT32_MAX));
  require(offer != offers.end(), NOT_OFFERED);
  require(history.loopTaskNum > 0, "今天的委托次数已经用完了。");
  auto type = std::to_string(*offer);
  offers.erase(offer);
  --history.loopTaskNum;
  return Value::object({{"task", rowOf(beginQuest(keeper, type))}});
}

// Catches up with tables that have changed since a quest was passed. What doesn't follow from one is passed over.
Value taskUpdate(Keeper& keeper, const Request& request) {
  auto follows = [&](const Value& entry, Value TaskRow::*link) {
    auto before = entry["prev"].text();
    return keeper->history->passTask.contains(before) && holds(Table::task_info[before].*link, entry["taskTypeId"]);
  };
  Value::List offered, begun;
  for (auto& entry : request.body["unlockTasks"].list()) {
    bool byConsole = request.development && !entry.map();  // it names a type alone
    auto type = (byConsole ? entry : entry["taskTypeId"]).text();
    if ((byConsole || follows(entry, &TaskRow::unlockTasks)) && offerQuest(type)) offered.push_back(type);
  }
  for (auto& entry : request.body["receiveTasks"].list())
    if (auto type = entry["taskTypeId"].text(); follows(entry, &TaskRow::nextTasks) && canBeginQuest(type))
      begun.push_back(rowOf(beginQuest(keeper, type)));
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
