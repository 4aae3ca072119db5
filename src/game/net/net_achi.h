#pragma once
// The claim of an achievement.
#include "game/net/net_service.h"

class RewardResultVo;

class NetAchi : public NetService {
 public:
  static Ref<NetAchi> getIns();

  using Claimed = Callback<const Ref<RewardResultVo>&>;  // not applied yet; empty when the reply has none
  void finishAchi(const std::string& achiTypeId, const Claimed& done, const Refused& refused = {});
};
