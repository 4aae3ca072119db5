#pragma once
// Requests of the farm's random event.
#include "game/net/net_service.h"

class NetRandomEvent : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetRandomEvent>(); }

  // triggerEvent, currentTime (mostly none), typeId, masterEventTimer; times in milliseconds.
  void getFarmEvent(const Callback<bool, const Value&, const std::string&, const Value&>& done,
                    const Refused& refused = {}) {
    ask("gameEventService/getFarmEvent", {}, done, refused,
        {"triggerEvent", "currentTime", "typeId", "masterEventTimer"}, {.once = true});
  }
  // The reward, the quests that it hands out, and those that it unlocks.
  void finishFarmEvent(const Callback<const Value&, const Value::List&, const Value&>& done,
                       const Refused& refused = {}) {
    ask("gameEventService/finishFarmEvent", {}, done, refused, {"result", "getTasks", "unlockTasks"});
  }
};
