#pragma once
// Requests of the gifts for paying: for the points of all time, and for those of a window of time.
#include "game/net/net_service.h"

class NetPayPoint : public NetService {
 public:
  static Ref<NetPayPoint> getIns();

  void payPointReward(const std::string& giftTypeId, const Callback<const Value&>& done, const Refused& refused = {});
  // The window in milliseconds. Hands on the whole reply: payPoint, records.
  void timeChargeInfo(int64_t startTime, int64_t endTime, const Callback<const Value&>& done,
                      const Refused& refused = {});
  void timeChargeReward(const std::string& chargeRewardId, const Callback<const Value&>& done,
                        const Refused& refused = {});
};
