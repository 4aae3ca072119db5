#pragma once
// Requests of what comes round: the daily gift, the special keeper's gift, the check-in and the weekly activity.
#include "game/net/net_service.h"

class NetActi : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetActi>(); }

  // Reward, and what the reply tells of count and level.
  void dailyGiftCheck(const Callback<const Value&, const Value&, const Value&>& done, const Refused& refused = {}) {
    ask("dailyGiftService/dailyGiftSign", {}, done, refused,
        {"reward", "dailyGift.dailyGiftCount", "dailyGift.dailyGiftLevel"});
  }
  // Level, count.
  void updateDailyGift(const Callback<int, int>& done, const Refused& refused = {}) {
    ask("dailyGiftService/dailyGiftUpdate", {}, done, refused,
        {"dailyGift.dailyGiftLevel", "dailyGift.dailyGiftCount"});
  }
  // These two hand on the reward,
  void vipDailyGiftCheck(const Reply& done, const Refused& refused = {}) {
    ask("vipService/getReward", {}, done, refused, {"reward"});
  }
  void dailyCheckCheck(const Reply& done, const Refused& refused = {}) {
    ask("dailyCheckService/dailyCheck", {}, done, refused, {"reward"});
  }
  // and these the whole reply.
  void weekTaskInfo(const Reply& done, const Refused& refused = {}) {
    ask("weekActivityService/queryWeekActivityInfo", {}, done, refused, {REPLY});
  }
  void weekTaskFinish(const Reply& done, const Refused& refused = {}) {
    ask("weekActivityService/getWeekActivityReward", {}, done, refused, {REPLY});
  }
};
