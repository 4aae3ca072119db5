#pragma once
// Requests of the arena. All but the first hand on the whole reply.
#include "game/net/net_service.h"

class NetPve : public NetService {
 public:
  static Ref<NetPve> getIns();

  void getPveInfo(const Callback<const Value&>& done, const Refused& refused = {});
  void startPve(const std::string& pveAreaName, const Callback<const Value&>& done);  // refusals too: look at `resCode`
  void finishPve(const std::string& pveAreaName, const Value& battleData, const Callback<const Value&>& done,
                 const Refused& refused = {});
  void weekReward(const std::string& pveAreaName, const Callback<const Value&>& done, const Refused& refused = {});
};
