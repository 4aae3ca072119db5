/*
 * Derives what the game shows and allows for a boss from its table row, the server record and
 * ClockDriver's time. setData fills the fields; after that each query works out its answer anew,
 * with nothing cached. The form is found by the share of hit points left, from currentHp for the
 * rules and from showHp for the display, so the two can differ while the shown number counts down.
 */
#include "game/model/boss_vo.h"

#include <algorithm>

#include "framework/drivers/clock_driver.h"
#include "framework/drivers/seconder.h"
#include "framework/maths/counter.h"
#include "game/model/cost_vo.h"
#include "game/model/qel_calendar.h"
#include "game/tables/table.h"
#include "ui/texts/paster.h"

namespace {
// Replaces the first occurrence of `mark` by the value, in yellow.
std::string marking(std::string text, const std::string& mark, const std::string& value) {
  return Paster::replaceFirst(std::move(text), mark, Paster::font(value, "#ffcc00"));
}
}  // namespace

const BossRow& BossVo::table() const { return Table::boss_info[bossId]; }
Ref<CostVo> BossVo::battleCost() const { return make<CostVo>(table().battleCost); }
std::string BossVo::preNotice() const { return marking(table().preNotice, "{name}", name); }
std::string BossVo::notice() const { return marking(table().notice, "{name}", name); }
std::string BossVo::getDamageMsg(double bossDamage) const {
  return marking(table().damageMsg, "{damage}", numberText(bossDamage));
}

void BossVo::setData(const Value& record) {
  read(record);
  // setHuntInfo reads a record without this step, so there showHp keeps its old value.
  showHp = currentHp;
}

int BossVo::getLeftNum() const {
  // One attempt accrues every cd() seconds since huntTime: with a cd of 600 and 1500 seconds
  // elapsed, 2 are left and cdLeft gives 300. The minimum is taken in 64 bits, so a huntTime of 0
  // can't overflow the int.
  return int(std::min<int64_t>((ClockDriver::timestamp() - huntTime) / cd(), maxNum()));
}
int BossVo::cdLeft() const { return cd() - int((ClockDriver::timestamp() - huntTime) % cd()); }
bool BossVo::isOver() const { return ClockDriver::timestamp() > endTime; }
bool BossVo::needPreNotice() const {
  auto now = ClockDriver::timestamp();
  // Ends just before startTime, where needNotice takes over, so the two are never true together.
  return startTime - 1800 <= now && now < startTime;
}
bool BossVo::needNotice() const { return startTime <= ClockDriver::timestamp() && !isOver(); }

// Accepts a huntTime within the last day before the boss disappeared, even if that was yesterday: huntTime is the time
// since which attempts have accumulated, so it is earlier than the hunt itself.
bool BossVo::hasDamage() const {
  // The calendar takes milliseconds. Because of the added second, a boss that ends in the last
  // second of a day counts for the following day.
  bool endedToday = QelCalendar::getDayNumber((endTime + 1) * 1000) == QelCalendar::getDayNumber();
  return endedToday && huntTime > endTime - Seconder::DAY;
}

bool BossVo::hasGetReward() const {
  return getReward && QelCalendar::getDay(getRewardTime) == QelCalendar::getDay(ClockDriver::timestamp());
}

bool BossVo::isShow() const {
  // A linked boss that no longer exists doesn't hide this one.
  for (auto& other : before)
    if (auto boss = other.lock(); boss && boss->currentHp >= 0) return false;
  return isOver() ? hasDamage() && !getReward : needNotice();
}

int BossVo::modeAt(double hp) const {
  // The first threshold reached wins, so the rows must run from high to low: with 0.6, 0.3 and 0,
  // a boss at 45% gets the second form.
  for (auto& [at, form] : table().battle)
    if (hp / totalHp >= form.process) return form.mode;
  return 3;
}

const Value& BossVo::getCurBattle() const {
  static const Value none;
  for (auto& [at, form] : table().battle)
    if (form.mode == getMode()) return form.battle;
  return none;
}

std::string BossVo::getImg() const {
  auto& forms = table().battle;
  // Mode 3 lies past the end of three forms, so the limit gives a beaten boss the picture of the
  // last one.
  return forms.get(std::min(int(forms.size()) - 1, getMode())).img;
}

double BossVo::getShowHpScale() const {
  int mode = getShowMode();
  if (mode == 3) return 0;
  auto& forms = table().battle;
  // A form spans from its own threshold up to the previous one: between 0.3 and 0.6, a boss at 45%
  // gives 0.5. This needs modes that equal the positions of their rows.
  double top = mode == 0 ? 1 : forms.get(mode - 1).process, bottom = forms.get(mode).process;
  return Counter::getAreaByArea(0, 1, top, bottom, showHp / totalHp, true);
}
