#pragma once
// The claim of an achievement.
#include "game/net/net_service.h"

class NetAchi : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetAchi>(); }

  void finishAchi(const std::string& achiTypeId, const Reply& done, const Refused& refused = {}) {
    ask("historyService/hisAchiComplete", {{"achiTypeId", achiTypeId}}, done, refused, {"reward"});
  }
};
