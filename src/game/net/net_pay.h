#pragma once
// Requests of purchases for real money, on the pay server: the order before the payment, its reward after it, and the
// orders that were paid but never claimed.
#include "game/net/net_service.h"

class NetPay : public NetService {
 public:
  static Ref<NetPay> getIns();
  static Route route();  // of all that goes to the pay server

  // Both get refusals too.
  using Ordered =
      Callback<int, const std::string&, const std::string&, const std::string&>;  // code, message, tradeId, signature
  using Claimed = Callback<const Value&, const std::string&, int>;                // the reward or none, message, code

  void getTradeId(int goodId, const Ordered& done);
  // Asks again, up to ten times in all, while the server hasn't heard of the payment. delayMode: begins a moment later.
  void getTradeReward(const std::string& tradeId, const std::string& outOrderNo = "", const Claimed& done = {},
                      bool delayMode = true);
  void getPayRewardList(const std::string& masterId, const Reply& done, bool wait = true, const Refused& refused = {});

 private:
  struct Claim {
    std::string tradeId, uid, outOrderNo;
    std::string token;  // it ends with this login
    Claimed done;
    int sent = 0;
  };
  void claim(Claim claim);
  void answered(const Claim& claim, const Value& reply);
};
