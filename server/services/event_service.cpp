// Random events on the farm.
#include "framework/maths/random.h"
#include "game/model/random_event_vo.h"
#include "game/rules/quests.h"
#include "server/rules/goods.h"
#include "server/rules/progress.h"
#include "server/service.h"

namespace {
const Value& rewardOf(const std::string& event) { return houseRule("events")["rewards"][event]; }

// An event that brings a quest is possible only while this quest can begin.
Value::List possibleEvents() {
  // This is a copy of the table's list, so erasing from it leaves the table complete for the next
  // call.
  auto events = Table::event_info["farmEvents"].list();
  std::erase_if(events, [](auto& event) {
    // A temporary quest that carries only its type, just enough to ask for the condition of its
    // first step. Events without a quest are kept without this question.
    TaskVo quest;
    quest.typeId = rewardOf(event["typeId"].text())["task"].text();
    return !quest.typeId.empty() && !(canBeginQuest(quest.typeId) && quest.startStep()->getPassCondition());
  });
  return events;
}

Value getFarmEvent(Keeper& keeper, const Request&) {
  constexpr auto FARM = RandomEventType::FARM_TIMER_NAME;
  // The timer is in milliseconds and is changed in place through this reference, whereas the clock
  // is asked in seconds.
  double& next = keeper->randomEventTimer[FARM];
  if (ServerClock::due(int64_t(next / 1000))) {
    // The next time is counted from now, so intervals missed during an absence don't add up. The
    // timer also moves on when an event is still waiting, and that event isn't replaced.
    next = double((ServerClock::seconds() + houseRule("events")["farmMinutes"].whole() * ServerClock::MINUTE) * 1000);
    if (keeper->history->openRandomEvent() && !keeper->randomEvent.contains(FARM))
      keeper->randomEvent[FARM] = Random::elementWithChance(possibleEvents(), "chance")["typeId"].text();
  }
  // The rows are built after the possible change, so the reply already includes a new event and
  // the new time.
  auto rows = rowOf(MasterRows(*keeper));
  auto& waiting = rows["masterCurrentEvent"][FARM];
  return Value::object(
      {{"triggerEvent", !waiting.none()}, {"typeId", waiting}, {"masterEventTimer", rows["masterEventTimer"]}});
}

Value finishFarmEvent(Keeper& keeper, const Request&) {
  // extract() takes the event out of the map while its value stays readable here. A second request
  // finds nothing and is refused.
  auto event = keeper->randomEvent.extract(RandomEventType::FARM_TIMER_NAME);
  require(!event.empty(), "事件结束了...");
  auto& reward = rewardOf(event.mapped());
  Value::List begun;
  // Asked again, because the quest may have become impossible since the event appeared. The rest
  // of the reward is granted either way.
  if (auto quest = reward["task"].text(); canBeginQuest(quest)) begun.push_back(rowOf(beginQuest(keeper, quest)));
  return Value::object({{"result", grant(keeper, reward)}, {"getTasks", begun}});
}

const Service gameEventService("gameEventService",
                               {{"getFarmEvent", getFarmEvent}, {"finishFarmEvent", finishFarmEvent}});
}  // namespace
