#pragma once
// Requests of the shops: the goods of the day, and purchases.
#include "game/net/net_service.h"

class NetShop : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetShop>(); }

  using Lists = Callback<const Value&, const Value&, const Value&>;  // arguments: moneyShopList, keShopList, shopBuyNum
  using Bought = Callback<const Value&, int, int>;                   // arguments: items, costMoney, costKe

  void getShopInfo(const Lists& done, const Refused& refused = {}) {
    request("shopService/shopQuery", {}, done, refused, {"moneyShopList", "keShopList", "shopBuyNum"});
  }
  void buyShopItem(int shopId, int shopType, int num, const Bought& done, const Refused& refused = {}) {
    if (!countIn(num, 1, 101)) return;
    request("shopService/shopItemBuy",
            {{"shopId", std::to_string(shopId)}, {"shopType", std::to_string(shopType)}, {"num", num}}, done, refused,
            {"items", "costMoney", "costKe"});
  }
};
