/*
 * Controls how quests begin, how their steps are handed in, how they are completed, and how
 * commissions are taken. For a hand-in, leaving() picks the monsters that go and price() covers
 * items and gold, so a step is paid in one of the two ways. The apply() methods rely on refusal()
 * having returned null.
 */
#include "game/rules/quests.h"

#include <algorithm>

#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/task_vo.h"
#include "game/rules/company.h"
#include "game/tables/home_rows.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"

bool isOpenQuest(const std::string& type) {
  auto row = Table::task_info.find(type);
  return row && !row->closed;
}
bool canBeginQuest(const std::string& type) {
  // Looks for the key in passTask, not at its value, so an entry of any value blocks the quest
  // from starting again.
  return isOpenQuest(type) && !Master->task(type) && !Master->history->passTask.contains(type);
}

// True if the step takes away what it asks for, and false if it's enough that the keeper has it.
static bool keeps(const TaskStepVo& step) { return step.statusValue()["remove"].flag(); }

const char* HandIn::refusal() const {
  auto& goal = step.statusValue();
  auto mons = leaving();
  auto fits = [&](auto& mon) { return mon->countsForQuest(goal["type"].whole(), MonsterVo::GROWN); };
  // Steps that take grown monsters need exactly the required number: if the goal is 3, both 2 and
  // 4 are refused. For other steps leaving() is empty, so the check of each monster passes and
  // isStatusComplete() decides.
  bool all = !step.asksForGrown() || !keeps(step) || std::ssize(mons) == goal["num"].whole();
  return all && std::ranges::all_of(mons, fits) && step.isStatusComplete() ? nullptr : "任务目标还没有达成。";
}
Cost HandIn::price() const {
  auto& goal = step.statusValue();
  // Grown monsters aren't part of the cost, because apply() deals with them.
  if (!keeps(step) || step.asksForGrown()) return {};
  if (step.asksForItems()) return {.items = {{goal["type"].whole(), goal["num"].whole()}}};
  return {.money = goal["money"].whole()};
}
std::vector<Ref<MonsterVo>> HandIn::leaving() const {
  return step.asksForGrown() && keeps(step) ? Master->monstersOf(ids) : std::vector<Ref<MonsterVo>>();
}
void HandIn::apply() const {
  for (auto& mon : leaving()) Leave{mon}.apply();
}

std::string passQuest(const Ref<TaskVo>& quest) {
  std::erase(Master->tasks, quest);
  Master->history->passTask[quest->typeId] = true;
  std::string opened;
  // Several towns may depend on the same quest. All of them are unlocked, but the returned name is
  // that of the last one in the table's order.
  for (auto& [id, city] : Table::city_info)
    if (city.openTask == quest->typeId) {
      Master->history->unlockCity.insert(city.cid);
      opened = city.name;
    }
  return opened;
}

const char* TakeCommission::refusal() const {
  auto& history = *Master->history;
  if (history.loopTaskNum <= 0) return "今日接收委托数已达上限";
  return std::ranges::count(history.loopTask[city], type) ? nullptr : "现在不能接取这个任务。";
}
void TakeCommission::apply() const {
  auto& offers = Master->history->loopTask[city];
  if (auto at = std::ranges::find(offers, type); at != offers.end()) offers.erase(at);
  // loopTaskNum counts the commissions still left today. It drops even if `type` wasn't among the
  // offers, so refusal() has to be checked before.
  --Master->history->loopTaskNum;
}
