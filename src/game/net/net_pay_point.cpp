/*
 * Fetches the gifts for spending: one request uses the default route, the two timed ones go to the
 * pay server. The player first gets the list for a period, then claims a single entry by its id.
 */
#include "game/net/net_pay_point.h"

#include "game/centers/session/game.h"
#include "game/net/net_pay.h"

Ref<NetPayPoint> NetPayPoint::getIns() { return getInstanceOrCreate<NetPayPoint>(); }

void NetPayPoint::payPointReward(const std::string& giftTypeId, const Callback<const Value&>& done,
                                 const Refused& refused) {
  ask("rechargeService/getPayGift", {{"giftTypeId", giftTypeId}}, done, refused, {"reward"});
}

void NetPayPoint::timeChargeInfo(int64_t startTime, int64_t endTime, const Callback<const Value&>& done,
                                 const Refused& refused) {
  // The path belongs to the pay server, so the route must come from NetPay; `masterId` goes along
  // in the body.
  ask("pay-server/timeRecharge/getChargeRewardList",
      {{"masterId", Master->id}, {"startTime", startTime}, {"endTime", endTime}}, done, refused, {REPLY},
      NetPay::route());
}

void NetPayPoint::timeChargeReward(const std::string& chargeRewardId, const Callback<const Value&>& done,
                                   const Refused& refused) {
  ask("pay-server/timeRecharge/getChargeReward", {{"masterId", Master->id}, {"chargeRewardId", chargeRewardId}}, done,
      refused, {"reward"}, NetPay::route());
}
