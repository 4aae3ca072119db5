#pragma once
// Gifts for points that purchases bring, for all of them and for those of a few days.
#include "game/net/net_requests.h"

class NetPayPoint : public NetService<NetPayPoint> {
 public:
  static constexpr const char *PAYPOINT_REWARD = "rechargeService/getPayGift",
                              *TIME_CHARGE_REWARD = "pay-server/timeRecharge/getChargeReward",
                              *TIME_CHARGE_INFO = "pay-server/timeRecharge/getChargeRewardList";

  void payPointReward(const std::string& giftTypeId, const Callback<const Value&>& onComplete,
                      const OnFail& onFail = {}) {
    post(PAYPOINT_REWARD, {{"giftTypeId", giftTypeId}}, give(onComplete, "reward"), onFail);
  }
  // payPoint within the window (milliseconds), and records: the rewards already claimed.
  void timeChargeInfo(double startTime, double endTime, const OnReply& onComplete, const OnFail& onFail = {});
  void timeChargeReward(const std::string& chargeRewardId, const Callback<const Value&>& onComplete,
                        const OnFail& onFail = {});
};
