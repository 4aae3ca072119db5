/*
 * Maps the keeper's record to the names that the server uses, sets up a new keeper and derives
 * progress, days and matches from the stored data. created() makes the sub-records that MasterRows
 * binds its fields to, so a keeper must be created before its rows are read. Levels come from
 * running totals of experience in farm_level, days from differences of calendar day numbers. The
 * queries change nothing.
 */
#include "game/model/master_vo.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "game/model/bag_vo.h"
#include "game/model/cost_vo.h"
#include "game/model/game_math.h"
#include "game/model/history_vo.h"
#include "game/model/mail_vo.h"
#include "game/model/monster_vo.h"
#include "game/model/qel_calendar.h"
#include "game/model/task_vo.h"
#include "game/model/team_vo.h"
#include "game/tables/table.h"
#include "runtime/core/clamp.h"
#include "runtime/core/lists.h"

FIELDS_OF(MasterVo, ServerRecord, id, createTime, level, as("roleName", name), farmName, avatar, exp, money, ti, ke,
          millis(timeTi), as("globalAtk", globalAdd.atk), as("globalDef", globalAdd.def), as("globalHp", globalAdd.hp),
          as("globalDex", globalAdd.dex))

namespace {
// Converts between the server's array of exchanges and a map by exchangeId. The map can be written
// back without its keys, since each row still contains its own id. `f` must point to exactly this
// type of map, because the cast isn't checked.
constexpr FieldType EXCHANGE_ROWS{.name = "Array",
                                  .read =
                                      [](void* f, const Value& v) {
                                        auto& all = *static_cast<std::map<std::string, Value>*>(f);
                                        // Exchanges that are missing from the new array must not
                                        // survive from an earlier read.
                                        all.clear();
                                        // If an id occurs twice, the later row wins.
                                        for (auto& one : v.list()) all[one["exchangeId"].text()] = one;
                                      },
                                  .write =
                                      [](const void* f) {
                                        auto& all = *static_cast<const std::map<std::string, Value>*>(f);
                                        return Value(listOf(all, [](auto& one) { return one.second; }));
                                      }};
}  // namespace

// The fields refer directly to members of the keeper's history and activityHistory, so both
// objects must exist when the fields are listed. vipTime is stored inside the activity data on the
// server but belongs to the keeper here.
FIELDS_OF(MasterRows, ServerRecord, as("master", row(master)), as("history", row(*master.history)),
          as("data2.itemExchangeInfo", {&master.history->exchangeNum, EXCHANGE_ROWS}),
          as("data2.unlockSkins", master.history->unlockSkins), as("data2.timeEggItems", master.history->timeEggItems),
          as("payInfo.payPoint", master.history->payPoint),
          as("payInfo.payGiftTypes", commas(master.history->payGiftTypes)),
          as("activityHistory", row(*master.activityHistory)), as("activityHistory.vipInfo.vipTime", master.vipTime),
          as("masterEventTimer", master.randomEventTimer), as("masterCurrentEvent", master.randomEvent))

void MasterVo::created() {
  Object::created();
  history = make<HistoryVo>();
  activityHistory = make<ActivityHistoryVo>();
  mailBox = make<MailBoxVo>();
  bag = make<BagVo>();
  // tiMax() depends on the level, which is still the initial 1 here. A record that is read later
  // overwrites both values.
  ti = tiMax();
  timeTi = ClockDriver::timestamp();
}

int MasterVo::ap() const { return GameMath::apByLevel(level); }
int MasterVo::tiMax() const { return GameMath::tiMaxByLevel(level); }
// With 250 experience in a level that begins at 200, this gives 50. The subtraction is done in
// double and then clamped, so it can't overflow an int.
int MasterVo::showExp() const { return clampedInt(double(exp) - Table::farm_level[level]); }
int MasterVo::showNextExp() const {
  return level <= GameMath::masterMaxLevel() ? Table::farm_level[level + 1] - Table::farm_level[level] : 0;
}
// The limit is tested first, so at the highest level the entry for the next level isn't looked up.
// With experience for several levels, this stays true after each single step until the level has
// caught up.
bool MasterVo::levelDue() const { return level < GameMath::masterMaxLevel() && exp >= Table::farm_level[level + 1]; }
int MasterVo::passDay() const {
  // Created on day number 100, today is 103: day of play 4.
  return 1 + QelCalendar::getDayNumber() - QelCalendar::getDayNumber(Value(createTime).big());
}
int MasterVo::vipDays() const {
  // The clock counts in seconds and vipTime in milliseconds.
  if (double(ClockDriver::timestamp()) * 1000 >= vipTime) return 0;
  return QelCalendar::getDayNumber(Value(vipTime).big()) - QelCalendar::getDayNumber();
}

Ref<MonsterVo> MasterVo::monster(int64_t monId) const { return firstWith(monsters, monId, &MonsterVo::id); }
Ref<MonsterVo> MasterVo::bonded(int monType) const {
  // Compares the result of the test with true, so this finds the first monster that is both bonded
  // and of this type.
  return firstWith(monsters, true, [&](auto& mon) { return mon->entangle && mon->type == monType; });
}
std::vector<Ref<MonsterVo>> MasterVo::monstersOf(const std::vector<int64_t>& ids) const {
  // Keeps the order of the ids: for 7, 9 and 12 without a monster 9, the result is 7 and 12.
  return only(each(ids, [&](int64_t one) { return monster(one); }), [](auto& mon) { return mon != nullptr; });
}
Ref<TaskVo> MasterVo::task(int taskId) const { return firstWith(tasks, taskId, &TaskVo::id); }
Ref<TaskVo> MasterVo::task(const std::string& typeId) const { return firstWith(tasks, typeId, &TaskVo::typeId); }
bool MasterVo::inTeam(int64_t monId) const {
  return std::ranges::any_of(teams, [&](auto& team) { return holds(team->monsters, monId); });
}
bool MasterVo::canPay(const Cost& cost) const {
  // Each part of the cost must be covered. This only checks; nothing is deducted.
  return money >= cost.money && ke >= cost.ke && ti >= cost.ti && bag->holds(cost.items);
}
