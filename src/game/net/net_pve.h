#pragma once
// Requests of the arena. All but the first call `done` with the whole reply.
#include "game/net/net_service.h"
#include "game/net/reply_code.h"

class NetPve : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetPve>(); }

  void getPveInfo(const Reply& done, const Refused& refused = {}) {
    request("pveService/queryPVEInfo", {}, done, refused, {"pveInfo"});
  }
  // `done` also gets the reply if the arena is closed: check `resCode`.
  void startPve(const std::string& pveAreaName, const Reply& done, const Refused& refused = {}) {
    request("pveService/startPVE", {{"pveAreaName", pveAreaName}}, done, refused, {REPLY},
            {.reads = {ReplyCode::ARENA_CLOSED}});
  }
  void finishPve(const std::string& pveAreaName, const Value& battleData, const Reply& done,
                 const Refused& refused = {}) {
    request("pveService/finishPVE", {{"battleDataReq", battleData}, {"pveAreaName", pveAreaName}}, done, refused,
            {REPLY});
  }
  void weekReward(const std::string& pveAreaName, const Reply& done, const Refused& refused = {}) {
    request("pveService/getPVEWeekReward", {{"pveAreaName", pveAreaName}}, done, refused, {REPLY});
  }
};
