#pragma once
// Items for other items.
#include "game/net/net_requests.h"

class NetExchange : public NetService<NetExchange> {
 public:
  static constexpr const char* EXCHANGE = "itemService/itemExchange";

  void exchangeItem(const std::string& exchangeId, int num, const Callback<const Value&>& onComplete,  // the reward
                    const OnFail& onFail = {}) {
    if (allowed(num, 1, 1000))
      post(EXCHANGE, {{"exchangeId", exchangeId}, {"exchangeNum", num}}, give(onComplete, "reward"), onFail);
  }
};
