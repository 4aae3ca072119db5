#pragma once
// Gifts of the day and the week.
#include "game/net/net_requests.h"

class NetActi : public NetService<NetActi> {
 public:
  static constexpr const char *DAILYGIFT_CHECK = "dailyGiftService/dailyGiftSign",
                              *DAILYGIFT_UPDATE = "dailyGiftService/dailyGiftUpdate",
                              *DAILYCHECK_CHECK = "dailyCheckService/dailyCheck",
                              *VIP_DAILYGIFT_CHECK = "vipService/getReward",
                              *WEEK_TASK_FINISH = "weekActivityService/getWeekActivityReward",
                              *WEEK_TASK_INFO = "weekActivityService/queryWeekActivityInfo";

  // The reward, then count and level of the gift. The next one gives level and count.
  void dailyGiftCheck(const Callback<const Value&, int, int>& onComplete, const OnFail& onFail = {}) {
    post(DAILYGIFT_CHECK, {}, give(onComplete, "reward", "dailyGift.dailyGiftCount", "dailyGift.dailyGiftLevel"),
         onFail);
  }
  void updateDailyGift(const Callback<int, int>& onComplete, const OnFail& onFail = {}) {
    post(DAILYGIFT_UPDATE, {}, give(onComplete, "dailyGift.dailyGiftLevel", "dailyGift.dailyGiftCount"), onFail);
  }
  void vipDailyGiftCheck(const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {
    post(VIP_DAILYGIFT_CHECK, {}, give(onComplete, "reward"), onFail);
  }
  void dailyCheckCheck(const Callback<const Value&>& onComplete, const OnFail& onFail = {}) {  // of seven days
    post(DAILYCHECK_CHECK, {}, give(onComplete, "reward"), onFail);
  }
  void weekTaskInfo(const OnReply& onComplete, const OnFail& onFail = {}) {
    post(WEEK_TASK_INFO, {}, give(onComplete), onFail);
  }
  void weekTaskFinish(const OnReply& onComplete, const OnFail& onFail = {}) {
    post(WEEK_TASK_FINISH, {}, give(onComplete), onFail);
  }
};
