#include "game/net/net_pay_point.h"

#include "game/centers/game.h"

void NetPayPoint::timeChargeInfo(double startTime, double endTime, const OnReply& onComplete, const OnFail& onFail) {
  post(TIME_CHARGE_INFO, {{"masterId", Master->id}, {"startTime", startTime}, {"endTime", endTime}}, give(onComplete),
       onFail, payServer());
}

void NetPayPoint::timeChargeReward(const std::string& chargeRewardId, const Callback<const Value&>& onComplete,
                                   const OnFail& onFail) {
  post(TIME_CHARGE_REWARD, {{"masterId", Master->id}, {"chargeRewardId", chargeRewardId}}, give(onComplete, "reward"),
       onFail, payServer());
}
