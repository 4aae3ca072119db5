#pragma once
// Requests for gifts that depend on how much real money a player has spent: in total, or during an event.
#include "game/model/master.h"
#include "game/net/net_pay.h"

class NetPayPoint : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetPayPoint>(); }

  void payPointReward(const std::string& giftTypeId, const Reply& done, const Refused& refused = {}) {
    request("rechargeService/getPayGift", {{"giftTypeId", giftTypeId}}, done, refused, {"reward"});
  }
  // startTime and endTime are in milliseconds. `done` gets the whole reply, which contains `payPoint` and `records`.
  void timeChargeInfo(int64_t startTime, int64_t endTime, const Reply& done, const Refused& refused = {}) {
    request("pay-server/timeRecharge/getChargeRewardList",
            {{"masterId", Master->id}, {"startTime", startTime}, {"endTime", endTime}}, done, refused, {REPLY},
            NetPay::route());
  }
  void timeChargeReward(const std::string& chargeRewardId, const Reply& done, const Refused& refused = {}) {
    request("pay-server/timeRecharge/getChargeReward", {{"masterId", Master->id}, {"chargeRewardId", chargeRewardId}},
            done, refused, {"reward"}, NetPay::route());
  }
};
