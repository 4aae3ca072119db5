/*
 * Asks for the farm's random event and finishes it; neither request has a body.
 */
#include "game/net/net_random_event.h"

void NetRandomEvent::getFarmEvent(const Callback<bool, const Value&, const std::string&, const Value&>& done,
                                  const Refused& refused) {
  // The four names fill the arguments of `done` in this order, so keep both in step.
  ask("gameEventService/getFarmEvent", {}, done, refused,
      {"triggerEvent", "currentTime", "typeId", "masterEventTimer"});
}

void NetRandomEvent::finishFarmEvent(const Callback<const Value&, const Value&, const Value&>& done,
                                     const Refused& refused) {
  ask("gameEventService/finishFarmEvent", {}, done, refused, {"result", "getTasks", "unlockTasks"});
}
