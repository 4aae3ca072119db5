#pragma once
// Achievements.
#include "game/net/net_requests.h"

class RewardResultVo;

class NetAchi : public NetService<NetAchi> {
 public:
  static constexpr const char* FINISH_ACHI = "historyService/hisAchiComplete";

  // The reward, not granted yet.
  void finishAchi(const std::string& achiTypeId, const Callback<const Ref<RewardResultVo>&>& onComplete,
                  const OnFail& onFail = {});
};
