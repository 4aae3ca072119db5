// Things that happen on the farm now and then.
#include "framework/maths/random.h"
#include "game/model/random_event_vo.h"
#include "server/rules/goods.h"
#include "server/service.h"

namespace {
Value getFarmEvent(Keeper& keeper, const Request&) {
  constexpr auto FARM = RandomEventType::FARM_TIMER_NAME;
  double& next = keeper->randomEventTimer[FARM];
  if (ServerClock::due(int64_t(next / 1000))) {
    next = double((ServerClock::seconds() + houseRule("events")["farmMinutes"].whole() * ServerClock::MINUTE) * 1000);
    if (keeper->history->openRandomEvent() && !keeper->randomEvent.contains(FARM))
      keeper->randomEvent[FARM] =
          Random::elementWithChance(Table::event_info["farmEvents"].list(), "chance")["typeId"].text();
  }
  auto rows = rowOf(MasterRows(*keeper));
  auto& waiting = rows["masterCurrentEvent"][FARM];
  return Value::object(
      {{"triggerEvent", !waiting.none()}, {"typeId", waiting}, {"masterEventTimer", rows["masterEventTimer"]}});
}

Value finishFarmEvent(Keeper& keeper, const Request&) {
  auto event = keeper->randomEvent.extract(RandomEventType::FARM_TIMER_NAME);
  require(!event.empty(), "事件结束了...");
  return Value::object({{"result", grant(keeper, houseRule("events")["rewards"][event.mapped()])}});
}

const Service gameEventService("gameEventService",
                               {{"getFarmEvent", getFarmEvent}, {"finishFarmEvent", finishFarmEvent}});
}  // namespace
