#pragma once
// Request to claim the reward of an achievement.
#include "game/model/reward_result_vo.h"
#include "game/net/net_service.h"

class NetAchi : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetAchi>(); }

  using Claimed = Callback<const Ref<RewardResultVo>&>;  // the reward isn't applied yet
  void finishAchi(const std::string& achiTypeId, const Claimed& done, const Refused& refused = {}) {
    request("historyService/hisAchiComplete", {{"achiTypeId", achiTypeId}}, done, refused, {"reward"});
  }
};
