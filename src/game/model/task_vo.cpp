/*
 * Answers questions about a quest's progress by joining a few stored numbers with the quest's row
 * in Table::task_info. A TaskStepVo holds only ids and an index, so it looks up its row, the
 * keeper's history and the bag afresh when asked. TaskVo makes these views in getStepVo() and
 * keeps the current one in stepVo, which has to be renewed whenever step changes, as wasRead() and
 * enter() do. For kill goals, countFromNow() stores a target total, and goal() later compares the
 * history with it.
 */
#include "game/model/task_vo.h"

#include <algorithm>

#include "game/model/bag_vo.h"
#include "game/model/condition_vo.h"
#include "game/model/history_vo.h"
#include "game/model/lib_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/reward_vo.h"
#include "game/model/stage_vo.h"
#include "game/tables/table.h"
#include "runtime/core/clamp.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"
#include "ui/texts/paster.h"

std::string TaskType::name(int type) {
  // A type outside 1 to 5 uses entry 0 instead of reading beyond the array.
  constexpr const char* names[] = {"", "主线任务", "支线任务", "活动任务", "循环任务", "羁绊任务"};
  return lang(names[type >= STORY_MAIN && type <= ENTANGLE_TASK ? type : 0]);
}

const TaskStepRow& TaskStepVo::table() const {
  auto& quest = Table::task_info[taskTypeId];
  return isStartStep ? quest.startStep : quest.steps.get(taskStep);
}

std::string TaskStepVo::des() const {
  auto des = table().des;
  if (Table::task_info[taskTypeId].type != TaskType::ENTANGLE_TASK) return des;
  auto mon = Master->bonded(TaskVo::entangleMonType(taskTypeId));
  // Without a bonded monster of the quest's type, the placeholder is filled with an error word.
  return Paster::replace(des, "{monName}", mon ? Paster::escape(mon->name()) : lang("错误"));
}

bool TaskStepVo::passGuide() const {
  auto& key = table().passGuide;
  return key.empty() || Master->history->guided(key);
}

Ref<ConditionVo> TaskStepVo::getCondition() const {
  auto& rule = table().condition;
  return rule.none() ? nullptr : make<ConditionVo>(rule);
}
bool TaskStepVo::getPassCondition() const {
  auto condition = getCondition();
  return !condition || condition->check();
}
bool TaskStepVo::hasTalk(const std::string& pos) const {
  // A BATTLE step counts even if it has no story; other steps need one. The place and the
  // condition must fit in both cases.
  return pos == position() && (!story().empty() || statusType() == TaskStatusType::BATTLE) && getPassCondition();
}
bool TaskStepVo::hasBattle() const {
  return statusType() == TaskStatusType::PASS_STAGE || statusType() == TaskStatusType::BATTLE;
}
bool TaskStepVo::requiresGrownMonsters() const {
  return statusType() == TaskStatusType::GET_MONSTER && statusValue()["mode"].whole() != MonsterVo::EGG;
}
bool TaskStepVo::requiresItems() const {
  // For a GET_MONSTER step, exactly one of this method and requiresGrownMonsters() is true.
  return statusType() == TaskStatusType::GET_ITEM ||
         (statusType() == TaskStatusType::GET_MONSTER && !requiresGrownMonsters());
}

std::optional<TaskStepVo::StageBattle> TaskStepVo::isStageBattle() const {
  if (statusType() != TaskStatusType::PASS_STAGE) return {};
  return StageBattle{statusValue()["stage"].text(), statusValue()["level"].whole()};
}
const Value& TaskStepVo::battle() const {
  // The StageVo is gone after this line, but the returned reference points into the stage's row,
  // not into the StageVo.
  if (auto stage = isStageBattle()) return make<StageVo>(stage->stageid)->getBattle(stage->level);
  static const Value none;
  return statusType() == TaskStatusType::BATTLE ? table().battle : none;
}
const Value& TaskStepVo::reward() const {
  if (auto stage = isStageBattle()) return make<StageVo>(stage->stageid)->getReward(stage->level);
  static const Value none;
  // The row's own reward counts only if it has an entry "rewards"; hasReward() relies on getting
  // an empty value otherwise.
  return table().reward["rewards"].none() ? none : table().reward;
}

std::optional<TaskStepVo::Process> TaskStepVo::goal() const {
  auto kind = statusType();
  auto value = statusValue();
  int type = value["type"].whole(), num = value["num"].whole(), level = value["level"].whole();
  if (kind == TaskStatusType::KILL_MONSTER) {
    auto& kills = Master->history->numKillMonsters;
    auto quest = getTaskVo();
    // If the quest isn't among the keeper's or this type was never killed, nothing is counted. The
    // need is at least 1, so that a num of 0 doesn't pass as met.
    if (!quest || !kills.contains(type)) return Process{0, std::max(num, 1)};
    // stepValue is the total at which the goal is reached. With num 5, stepValue 17 and 14 kills
    // in the history, 5 - 17 + 14 gives 2 of 5. Calculating in double keeps the sum from
    // overflowing an int before it is clamped.
    return Process{clampedInt(double(num) - quest->stepValue + kills.at(type)), num};
  }
  if (kind == TaskStatusType::GET_MONSTER) {
    int mode = value["mode"].whole();
    auto counts = [&](auto& mon) { return mon->countsForQuest(type, mode); };
    // Mode 0 is counted in the bag; for other modes, each of the keeper's monsters decides whether
    // it counts.
    return Process{mode == 0 ? Master->bag->count(type) : int(std::ranges::count_if(Master->monsters, counts)), num};
  }
  if (kind == TaskStatusType::GET_ITEM) return Process{Master->bag->count(type), num};
  if (kind == TaskStatusType::PASS_LEVEL) return Process{Master->level, level};
  return {};
}

bool TaskStepVo::isStatusComplete() const {
  auto kind = statusType();
  // UNLOCK_MONSTER and SYS_LOCK must be tested before goal() is asked: it returns nothing for
  // them, and that would count as met.
  if (kind == TaskStatusType::UNLOCK_MONSTER) return LibTypeVo::isKnown(statusValue()["type"].whole());
  if (kind == TaskStatusType::SYS_LOCK) return Master->history->guided(statusValue()["key"].text());
  auto count = goal();
  return !count || count->have >= count->need;  // goals without a count, such as battles and talks, always count as met
}

std::optional<TaskStepVo::Process> TaskStepVo::statusProcess() const {
  auto count = goal();
  if (!count || (count->have == 0 && count->need == 0)) return {};
  // Limits the display to the goal: 7 of 5 becomes 5 of 5.
  return Process{std::min(count->have, count->need), count->need};
}

Ref<TaskVo> TaskStepVo::getTaskVo() const { return Master->task(taskid); }

void TaskVo::wasRead() {
  int count = int(steps().size());
  // A step beyond the end becomes the number of steps, which canFinish() takes as "all steps
  // done". With 3 steps, 9 becomes 3 and stepVo stays null.
  step = std::min(step, count);
  recieved = true;
  stepVo = step < count ? getStepVo(step) : nullptr;
}

const TaskRow& TaskVo::table() const { return Table::task_info[typeId]; }
const Rows<TaskStepRow>& TaskVo::steps() const {
  if (!Table::task_info.has(typeId)) Alert::showMsg(lang("不存在的任务配置") + "【" + typeId + "】");
  return table().steps;
}

bool TaskVo::hasStartStep() const {
  auto& start = table().startStep;
  return type() == TaskType::ENTANGLE_TASK || (!start.position.empty() && !start.npc.empty());
}

Ref<TaskStepVo> TaskVo::startStep() const {
  auto step = getStepVo(0);
  // The index 0 has no effect here, because this flag makes table() return the row's startStep
  // instead of a numbered step.
  step->isStartStep = true;
  return step;
}

Ref<TaskStepVo> TaskVo::getStepVo(int taskStep) const {
  auto view = make<TaskStepVo>();
  view->taskid = id;
  view->taskTypeId = typeId;
  view->taskStep = taskStep == -1 ? step : taskStep;
  return view;
}

void TaskVo::enter(int at) {
  step = at;
  // stepValue still belongs to the previous step until countFromNow() runs or a new record is
  // read.
  stepVo = steps().has(at) ? getStepVo() : nullptr;
}

void TaskVo::countFromNow() {
  stepValue = 0;
  if (!stepVo || stepVo->statusType() != TaskStatusType::KILL_MONSTER) return;
  auto& goal = stepVo->statusValue();
  // With 12 kills so far and num 5, this stores 17. Call it after enter(), since it reads the goal
  // from stepVo.
  stepValue = Master->history->getNumKillMonster(goal["type"].whole()) + goal["num"].whole();
}

std::string TaskVo::getNpcCharaImgSrc() const { return "data/img/avatar/tx_" + startStep()->npc() + ".png"; }

Ref<RewardVo> TaskVo::reward() const { return make<RewardVo>(table().reward); }

std::string TaskVo::tip() const { return canFinish() ? lang("任务完成！") : stepVo ? stepVo->des() : ""; }

bool TaskVo::canFinish() const {
  int count = int(steps().size());
  // A quest without steps can't be finished, although its step 0 is already at the end.
  return !complete && count > 0 && step >= count;
}
bool TaskVo::finish() const { return canFinish() || Master->history->passTask.contains(typeId); }
// Searches by typeId, not by id, so an offered quest also finds its received counterpart.
bool TaskVo::isget() const { return Master->task(typeId) != nullptr; }

int TaskVo::taskCity() const {
  // -1 means "not yet determined". The result is kept, so typeId mustn't change after the first
  // call.
  if (cityCache_ == -1) cityCache_ = checkTaskCity(typeId);
  return cityCache_;
}

int TaskVo::checkTaskCity(const std::string& typeId) {
  auto& row = Table::task_info[typeId];
  // The start step's place takes precedence over the first step's. The text between "city" and the
  // next "_" is the number: "city3_shop" gives 3, and "city12" gives 12, because substr() stops at
  // the end. If neither place begins with "city", the result is 1.
  for (auto& place : {row.startStep.position, row.steps.get(0).position})
    if (place.starts_with("city")) return Value(place.substr(4, place.find('_', 4) - 4)).whole(1);
  return 1;
}

int TaskVo::entangleMonType(const std::string& typeId) {
  // The quest's id contains the monster type, unless the settings name another type for it.
  auto type = Table::setting.entangleTaskToMonTypeFix[typeId].text();
  // Skips the first character and takes up to seven after it. The length check also keeps substr()
  // from throwing on an empty id.
  return Value(type.empty() && typeId.size() > 1 ? typeId.substr(1, 7) : type).whole();
}
