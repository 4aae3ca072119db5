#pragma once
// Requests to the pay server for purchases with real money: the order before the payment, its reward afterwards, and
// the list of orders that were paid but not claimed.
#include "game/net/net_service.h"

class NetPay : public NetService {
 public:
  static Ref<NetPay> getIns();
  static Route route();  // for all requests to the pay server

  // Both callbacks also get refusals. Ordered gets code, message, tradeId and signature. Claimed gets the reward or
  // null, the message, and the code.
  using Ordered = Callback<int, const std::string&, const std::string&, const std::string&>;
  using Claimed = Callback<const Value&, const std::string&, int>;

  void getTradeId(int goodId, const Ordered& done);
  // Sends the request up to ten times, until the server has registered the payment. delayMode delays the first request.
  void getTradeReward(const std::string& tradeId, const std::string& outOrderNo = "", const Claimed& done = {},
                      bool delayMode = true);
  void getPayRewardList(const std::string& masterId, const Reply& done, bool wait = true, const Refused& refused = {});

 private:
  struct Claim {
    std::string tradeId, uid, outOrderNo;
    std::string token;  // the claim ends when the account's token changes
    Claimed done;
    int sent = 0;
  };
  void claim(Claim claim);
  void answered(const Claim& claim, const Value& reply);
};
