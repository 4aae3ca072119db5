#pragma once
// Requests of the farm's random event.
#include "game/net/net_service.h"

class NetRandomEvent : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetRandomEvent>(); }

  // `done` gets triggerEvent, currentTime (usually null), typeId and masterEventTimer. Times are in milliseconds.
  void getFarmEvent(const Callback<bool, const Value&, const std::string&, const Value&>& done,
                    const Refused& refused = {}) {
    request("gameEventService/getFarmEvent", {}, done, refused,
            {"triggerEvent", "currentTime", "typeId", "masterEventTimer"}, {.once = true});
  }
  // `done` gets the reward, the quests that the event gives, and those that it unlocks.
  void finishFarmEvent(const Callback<const Value&, const Value::List&, const Value&>& done,
                       const Refused& refused = {}) {
    request("gameEventService/finishFarmEvent", {}, done, refused, {"result", "getTasks", "unlockTasks"});
  }
};
