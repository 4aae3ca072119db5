#pragma once
// Requests of the shops: the day's lists, and buying from them.
#include "game/net/net_service.h"

class NetShop : public NetService {
 public:
  static Ref<NetShop> getIns();

  using Lists = Callback<const Value&, const Value&, const Value&>;  // moneyShopList, keShopList, shopBuyNum
  using Bought = Callback<const Value&, int, int>;                   // items, costMoney, costKe

  void getShopInfo(const Lists& done, const Refused& refused = {});
  void buyShopItem(int shopId, int shopType, int num, const Bought& done, const Refused& refused = {});
};
