#pragma once
// Rules for quests and commissions.
#include <algorithm>

#include "game/model/city_vo.h"
#include "game/model/history_vo.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/task_vo.h"
#include "game/rules/monster_ownership.h"
#include "game/tables/home_rows.h"
#include "game/tables/quest_rows.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

inline bool isOpenQuest(const std::string& type) {
  return Table::task_info.has(type) && !Table::task_info[type].closed;
}
inline bool canBeginQuest(const std::string& type) {  // true if the keeper has neither received nor passed the quest
  return isOpenQuest(type) && !Master->task(type) && !Master->history->passTask.contains(type);
}

struct Deliver {  // hands in what a step requires; some steps only require that the keeper has it
  const TaskStepVo& step;
  std::vector<int64_t> ids;  // ids of the monsters, if the step requires grown ones
  const Value& goal = step.statusValue();
  bool grown = step.requiresGrownMonsters(), takesAway = goal["remove"].flag();

  std::vector<Ref<MonsterVo>> leaving() const { return Master->monstersOf(grown && takesAway ? ids : decltype(ids)()); }
  const char* refusal() const {
    auto mons = leaving();
    auto fits = [&](auto& mon) { return mon->countsForQuest(goal["type"].whole(), MonsterVo::GROWN); };
    bool all = !grown || !takesAway || std::ssize(mons) == goal["num"].whole();
    return all && std::ranges::all_of(mons, fits) && step.isStatusComplete() ? nullptr : "任务目标还没有达成。";
  }
  Cost price() const {
    if (!takesAway || grown) return {};
    if (step.requiresItems()) return {.items = {{goal["type"].whole(), goal["num"].whole()}}};
    return {.money = goal["money"].whole()};
  }
  void apply() const {
    for (auto& mon : leaving()) RemoveMonster{mon}.apply();
  }
};

// Moves the quest from the current to the completed quests, and opens the town that depends on it. Returns the town's
// name, or an empty text if no town opens.
inline std::string passQuest(const Ref<TaskVo>& quest) {
  std::erase(Master->tasks, quest);
  Master->history->passTask[quest->typeId] = true;
  std::string opened;
  for (auto& [id, city] : Table::city_info)
    if (city.openTask == quest->typeId) Master->history->unlockCity.insert(city.cid), opened = city.name;
  return opened;
}

struct TakeCommission {
  int city, type;
  std::vector<int>& offers = Master->history->loopTask[city];
  const char* refusal() const {
    if (!CityVo::checkUnlock(city)) return "这个地点还没有开启。";
    if (Master->history->loopTaskNum <= 0) return "今日接收委托数已达上限";
    return holds(offers, type) ? nullptr : "现在不能接取这个任务。";
  }
  void apply() const {
    if (auto at = std::ranges::find(offers, type); at != offers.end()) offers.erase(at);
    --Master->history->loopTaskNum;
  }
};
