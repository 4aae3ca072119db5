#pragma once
// Request to make one of the exchanges that exchange_info describes.
#include "game/net/net_service.h"

class NetExchange : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetExchange>(); }

  // itemId: the bag entry to take first; 0: any.
  void exchangeItem(const std::string& exchangeId, int num, const Reply& done, const Refused& refused = {},
                    int64_t itemId = 0) {
    if (!countIn(num, 1, 1000)) return;
    constexpr auto path = "itemService/itemExchange";
    if (itemId)
      request(path, {{"exchangeId", exchangeId}, {"exchangeNum", num}, {"itemId", itemId}}, done, refused, {"reward"});
    else
      request(path, {{"exchangeId", exchangeId}, {"exchangeNum", num}}, done, refused, {"reward"});
  }
};
