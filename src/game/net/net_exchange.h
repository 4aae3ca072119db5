#pragma once
// The request that trades items by a rule of the exchange table.
#include "game/net/net_service.h"

class NetExchange : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetExchange>(); }

  void exchangeItem(const std::string& exchangeId, int num, const Callback<const Value&>& done,
                    const Refused& refused = {}) {
    if (!countIn(num, 1, 1000)) return;
    ask("itemService/itemExchange", {{"exchangeId", exchangeId}, {"exchangeNum", num}}, done, refused, {"reward"});
  }
};
