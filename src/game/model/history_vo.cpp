/*
 * Tidies the keeper's history once it has been read and answers questions about it. Numbers of
 * bought slots and rooms are counted from the lists of Master at each call, so they follow those
 * lists without a counter of their own. Stars and breeding proficiency are also worked out on
 * demand, from stored marks and counts combined with the tables.
 */
#include "game/model/history_vo.h"

#include <algorithm>

#include "game/model/game_math.h"
#include "game/model/master.h"
#include "game/model/monster_vo.h"
#include "game/model/room_vo.h"
#include "game/model/stack_vo.h"
#include "game/model/task_vo.h"
#include "game/tables/adventure_rows.h"
#include "game/tables/home_rows.h"
#include "game/tables/monster_row.h"
#include "game/tables/table.h"
#include "runtime/core/lists.h"

// loopTaskTime goes through millis() because the member holds seconds. as() gives the name in the
// record where it differs from the member's.
FIELDS_OF(HistoryVo, ServerRecord, numAddMoney, numChicken, countBattle, guide_main, guide_record, monLib, equipLib,
          numFeedMonsters, numKillMonsters, unlockStage, passStage, unlockTask, passTask, passAchi, unlockCity,
          loopTask, millis(loopTaskTime), loopTaskNum, payTypeCount, as("everyDayBuyProductNum", payTypeDayCount))

void HistoryVo::wasRead() {
  // Removes quests that the tables no longer contain.
  auto unknown = [](auto& quest) { return !Table::task_info.has(quest.first); };
  // The quest table must be loaded by now, or each quest would look unknown and be erased.
  std::erase_if(passTask, unknown);
  std::erase_if(unlockTask, unknown);
  unlockStage.erase("");
  passStage.erase("");
  // operator[] adds an empty list for a town that has none and leaves an existing list as it is.
  for (auto& [city, row] : Table::city_info) loopTask[Value(city).whole()];
  // Type 3051010 is now hidden in the library, which lists 3041010 instead.
  if (auto old = Table::monster_info.find(3051010); old && old->hideLib) std::ranges::replace(monLib, 3051010, 3041010);
}

static int slots(int openType) { return int(std::ranges::count(Master->stacks, openType, &StackVo::openType)); }
static int rooms(int openType) { return int(std::ranges::count(Master->rooms, openType, &RoomVo::openType)); }
int HistoryVo::numAddStack() const { return slots(StackOpenType::GOLD); }
int HistoryVo::numKeAddStack() const { return slots(StackOpenType::KE); }
int HistoryVo::numAddRoom() const { return rooms(RoomOpenType::MONEY); }
int HistoryVo::numKeAddRoom() const { return rooms(RoomOpenType::KE); }

// Index 0 stands for no level, so it gives false, as does 4, which would lie past the end of the
// array.
static bool levelMarked(const std::map<std::string, HistoryVo::Levels>& levels, const std::string& stage, int level) {
  auto marks = under(levels, stage);
  return level >= 1 && level < int(marks.size()) && marks[size_t(level)];
}
bool HistoryVo::isStagePass(const std::string& stage, int level) const { return levelMarked(passStage, stage, level); }
bool HistoryVo::isStageUnlock(const std::string& stage, int level) const {
  return levelMarked(unlockStage, stage, level);
}

int HistoryVo::countStars(int city) const {
  int stars = 0;
  for (auto& [id, levels] : passStage) {
    auto row = Table::stage_info.find(id);
    if (!row || row->special || (city != -1 && row->city != city)) continue;
    // Each mark adds 0 or 1: a stage passed at levels 1 and 2 but not 3 gives 2 stars.
    stars += levels[1] + levels[2] + levels[3];
  }
  return stars;
}

bool HistoryVo::knowsMonster(int type) const { return holds(monLib, type); }
bool HistoryVo::knowsEquip(int type) const { return holds(equipLib, std::to_string(type)); }
bool HistoryVo::ownsSkin(int type) const { return holds(unlockSkins, type); }

int HistoryVo::getNumFeedMonster(int type) const { return under(numFeedMonsters, type); }
int HistoryVo::getNumKillMonster(int type) const { return under(numKillMonsters, type); }

namespace {
// Numbers of raised monsters that the proficiency levels require. The entry of level n is at index n − 1.
const Value& feedLevels(int type) { return Table::stack_info.starFeedInfo[MonsterVo::getStar(type)]["levelNum"]; }
}  // namespace

// The last step that fits wins, so the table must list the steps in ascending order.
int HistoryVo::getFeedLevel(int type) const {
  int level = 0;
  for (auto& step : feedLevels(type).list())
    if (step["num"].whole() <= getNumFeedMonster(type)) level = step["level"].whole();
  return level;
}
// Size of the whole current step, not what is left of it. steps[level] is the entry of the next
// level; without one, the result is 0. With requirements 0, 5 and 15 and 7 raised monsters, the
// level is 2 and the result 15 − 5 = 10.
int HistoryVo::getFeedExpNext(int type) const {
  int level = getFeedLevel(type);
  auto& steps = feedLevels(type);
  return steps[level].none() ? 0 : steps[level]["num"].whole() - steps[level - 1]["num"].whole();
}
// Progress within the same step: in that example 7 − 5 = 2, of 10. It is also 0 at the highest
// level.
int HistoryVo::getFeedExpCurrent(int type) const {
  int level = getFeedLevel(type);
  auto& steps = feedLevels(type);
  return steps[level].none() ? 0 : getNumFeedMonster(type) - steps[level - 1]["num"].whole();
}

bool HistoryVo::reached(const char* task, int step) const {
  auto current = Master->task(task);
  return passed(task) || (current && current->step >= step);
}

// dailyGiftCheckTime is converted to seconds, but dailyCheckTime and vipCheckTime stay in
// milliseconds, so don't compare them directly.
FIELDS_OF(ActivityHistoryVo, ServerRecord, as("dailyGift.dailyGiftCheckTime", millis(dailyGiftCheckTime)),
          as("dailyGift.dailyGiftLevel", dailyGiftLevel), as("dailyGift.dailyGiftCount", dailyGiftCount),
          as("dailyGift.signCount", dailyGiftSignCount), as("dailyCheck.checkDay", dailyCheckCount),
          as("dailyCheck.checkTime", dailyCheckTime), as("vipInfo.getTime", vipCheckTime), resetPveTime)
