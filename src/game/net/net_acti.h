#pragma once
// Requests of repeated activities: the daily gift, the gift for special keepers, the check-in and the weekly
// activities.
#include "game/net/net_service.h"

class NetActi : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetActi>(); }

  // `done` gets the reward, then count and level of the gift.
  void dailyGiftCheck(const Callback<const Value&, const Value&, const Value&>& done, const Refused& refused = {}) {
    request("dailyGiftService/dailyGiftSign", {}, done, refused,
            {"reward", "dailyGift.dailyGiftCount", "dailyGift.dailyGiftLevel"});
  }
  // `done` gets level and count of the gift.
  void updateDailyGift(const Callback<int, int>& done, const Refused& refused = {}) {
    request("dailyGiftService/dailyGiftUpdate", {}, done, refused,
            {"dailyGift.dailyGiftLevel", "dailyGift.dailyGiftCount"});
  }
  // The next two call `done` with the reward.
  void vipDailyGiftCheck(const Reply& done, const Refused& refused = {}) {
    request("vipService/getReward", {}, done, refused, {"reward"});
  }
  void dailyCheckCheck(const Reply& done, const Refused& refused = {}) {
    request("dailyCheckService/dailyCheck", {}, done, refused, {"reward"});
  }
  // The next two call `done` with the whole reply.
  void weekTaskInfo(const Reply& done, const Refused& refused = {}) {
    request("weekActivityService/queryWeekActivityInfo", {}, done, refused, {REPLY});
  }
  void weekTaskFinish(const Reply& done, const Refused& refused = {}) {
    request("weekActivityService/getWeekActivityReward", {}, done, refused, {REPLY});
  }
};
