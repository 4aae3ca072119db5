#include "game/net/net_acti.h"

Ref<NetActi> NetActi::getIns() { return getInstanceOrCreate<NetActi>(); }

void NetActi::dailyGiftCheck(const Callback<const Value&, int, int>& done, const Refused& refused) {
  ask("dailyGiftService/dailyGiftSign", {}, done, refused,
      {"reward", "dailyGift.dailyGiftCount", "dailyGift.dailyGiftLevel"});
}

void NetActi::updateDailyGift(const Callback<int, int>& done, const Refused& refused) {
  ask("dailyGiftService/dailyGiftUpdate", {}, done, refused, {"dailyGift.dailyGiftLevel", "dailyGift.dailyGiftCount"});
}

void NetActi::vipDailyGiftCheck(const Callback<const Value&>& done, const Refused& refused) {
  ask("vipService/getReward", {}, done, refused, {"reward"});
}

void NetActi::dailyCheckCheck(const Callback<const Value&>& done, const Refused& refused) {
  ask("dailyCheckService/dailyCheck", {}, done, refused, {"reward"});
}

void NetActi::weekTaskInfo(const Callback<const Value&>& done, const Refused& refused) {
  ask("weekActivityService/queryWeekActivityInfo", {}, done, refused, {REPLY});
}

void NetActi::weekTaskFinish(const Callback<const Value&>& done, const Refused& refused) {
  ask("weekActivityService/getWeekActivityReward", {}, done, refused, {REPLY});
}
