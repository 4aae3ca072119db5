#pragma once
// Purchases for money: an order before the publisher takes the payment, its reward afterwards.
#include "game/net/net_requests.h"

class NetPay : public NetService<NetPay> {
 public:
  static constexpr const char *GET_TRADE_ID = "pay-server/pay/payApply",
                              *GET_TRADE_REWARD = "pay-server/pay/getPayReward",
                              *GET_REWARD_LIST = "pay-server/pay/queryNoGetRewardPay";
  static constexpr int NOT_PAID_YET = 995, REFUSED = 990, ORDER_REFUSED = 996;  // resCodes

  // resCode, resMsg, the order's id, and the signature that one publisher wants.
  void getTradeId(int goodId,
                  const Callback<int, const std::string&, const std::string&, const std::string&>& onComplete);
  // Claims the reward of a paid order: payRwardResult, resMsg, resCode. While the server doesn't know of the payment it
  // asks again, ten times in all; with `delayMode` the first time after a moment.
  using OnReward = Callback<const Value&, const std::string&, int>;
  void getTradeReward(const std::string& tradeId, const std::string& outOrderNo = "", const OnReward& onComplete = {},
                      bool delayMode = true);
  // Paid orders without their reward: {rewardTypeId, tradeNo}
  void getPayRewardList(const std::string& masterId, const Callback<const Value::List&>& onComplete, bool wait = true,
                        const OnFail& onFail = {});

 private:
  struct Claim;
};
