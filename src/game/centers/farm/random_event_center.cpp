/*
 * Asks for a farm event when the stored timer has run out, and keeps the event and the timers in
 * Master. autoCheckFarmEvent() sends the request and getFarmEventHandler() stores the answer;
 * finishFarmEvent() later removes the event and hands out its reward. Listeners learn of both
 * changes through RANDOM_EVENT_CHANGE.
 */
#include "game/centers/farm/random_event_center.h"

#include "framework/drivers/clock_driver.h"
#include "game/centers/goods/reward_center.h"
#include "game/centers/quests/task_center.h"
#include "game/centers/session/time_center.h"
#include "game/model/master.h"
#include "game/model/qel_event.h"
#include "game/model/random_event_vo.h"
#include "game/net/net_random_event.h"
#include "runtime/core/lists.h"
#include "runtime/core/log.h"

namespace {
constexpr auto FARM = RandomEventType::FARM_TIMER_NAME;
}

Ref<RandomEventCenter> RandomEventCenter::getIns() { return getInstanceOrCreate<RandomEventCenter>(); }

bool RandomEventCenter::farmEventCooldown() const {
  // The timers are in milliseconds and the clock is in seconds, hence the factor of 1000.
  return under(Master->randomEventTimer, FARM) < double(TimeCenter::timestamp()) * 1000;
}

bool RandomEventCenter::hasFarmEvent() const { return Master->randomEvent.contains(FARM); }

void RandomEventCenter::autoCheckFarmEvent() {
  if (!farmEventCooldown()) {
    atLeastRefreshOnce = true;
    return;
  }
  auto& timer = Master->randomEventTimer[FARM];
  if (!eventRequest_.shouldSend(std::to_string(timer))) return;
  // Cleared only after the old value has served as the request's key. With 0 the check remains due
  // until a reply brings a new time.
  timer = 0;
  noteLine("牧场事件冷却！刷新牧场事件。");
  NetRandomEvent::getIns()->getFarmEvent(on<&RandomEventCenter::getFarmEventHandler>(this));
}

void RandomEventCenter::getFarmEventHandler(bool hasEvent, const Value& currentTime, const std::string& typeId,
                                            const Value& masterEventTimer) {
  // Sets the clock one second behind the server's: 1700000005000 ms becomes 1700000004 s. Event,
  // timers and atLeastRefreshOnce stay as they are, so a later check has to ask again.
  if (!currentTime.none()) return ClockDriver::getIns()->timestamp(currentTime.big() / 1000 - 1);
  if (hasEvent) Master->randomEvent[FARM] = typeId;
  // The reply replaces the timers of all events, so a name it doesn't contain disappears.
  Master->randomEventTimer.clear();
  if (auto timers = masterEventTimer.map())
    for (auto& [name, time] : timers->rows()) Master->randomEventTimer[name] = time.num();
  atLeastRefreshOnce = true;
  announce(QELEvent::RANDOM_EVENT_CHANGE);
}

void RandomEventCenter::finishFarmEvent(const Finished& done, const Refused& refused) {
  NetRandomEvent::getIns()->finishFarmEvent(on<&RandomEventCenter::finished>(this, done), refused);
}

void RandomEventCenter::finished(const Finished& done, const Value& reward, const Value::List& getTasks) {
  // Removed before the announcement, so that listeners calling hasFarmEvent() already get false.
  Master->randomEvent.erase(FARM);
  auto result = RewardCenter::getIns()->getRewardByData(reward);
  for (auto& record : getTasks) TaskCenter::getIns()->addLocalTask(TaskCenter::getTaskByTaskData(record));
  announce(QELEvent::RANDOM_EVENT_CHANGE);
  done(result);
}
