#pragma once
// What happens on the farm by chance.
#include "game/net/net_requests.h"

class NetRandomEvent : public NetService<NetRandomEvent> {
 public:
  static constexpr const char *GET_FARMEVENT = "gameEventService/getFarmEvent",
                              *FINISH_FARMEVENT = "gameEventService/finishFarmEvent";

  // triggerEvent, currentTime, typeId, masterEventTimer; times in milliseconds.
  void getFarmEvent(const Callback<bool, const Value&, const Value&, const Value&>& onComplete,
                    const OnFail& onFail = {}) {
    post(GET_FARMEVENT, {}, give(onComplete, "triggerEvent", "currentTime", "typeId", "masterEventTimer"), onFail);
  }
  // result: the reward, getTasks: quests received, unlockTasks.
  void finishFarmEvent(const Callback<const Value&, const Value::List&, const Value&>& onComplete,
                       const OnFail& onFail = {}) {
    post(FINISH_FARMEVENT, {}, give(onComplete, "result", "getTasks", "unlockTasks"), onFail);
  }
};
