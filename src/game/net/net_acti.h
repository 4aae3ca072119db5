#pragma once
// Requests of what comes round: the daily gift, the special keeper's gift, the check-in and the weekly activity.
#include "game/net/net_service.h"

class NetActi : public NetService {
 public:
  static Ref<NetActi> getIns();

  void dailyGiftCheck(const Callback<const Value&, int, int>& done,
                      const Refused& refused = {});                                   // reward, count, level
  void updateDailyGift(const Callback<int, int>& done, const Refused& refused = {});  // level, count
  // These two hand on the reward,
  void vipDailyGiftCheck(const Callback<const Value&>& done, const Refused& refused = {});
  void dailyCheckCheck(const Callback<const Value&>& done, const Refused& refused = {});
  // and these the whole reply.
  void weekTaskInfo(const Callback<const Value&>& done, const Refused& refused = {});
  void weekTaskFinish(const Callback<const Value&>& done, const Refused& refused = {});
};
