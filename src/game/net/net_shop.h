#pragma once
// The shops for gold (1) and for ke (2).
#include "game/net/net_requests.h"

class NetShop : public NetService<NetShop> {
 public:
  static constexpr const char *BUY_SHOPITEM = "shopService/shopItemBuy", *GET_SHOPINFO = "shopService/shopQuery";

  // moneyShopList, keShopList, shopBuyNum: how many were bought, by entry
  void getShopInfo(const Callback<const Value::List&, const Value::List&, const Value&>& onComplete,
                   const OnFail& onFail = {}) {
    post(GET_SHOPINFO, {}, give(onComplete, "moneyShopList", "keShopList", "shopBuyNum"), onFail);
  }
  // items, costMoney, costKe
  void buyShopItem(int shopId, int shopType, int num, const Callback<const Value::List&, int, int>& onComplete,
                   const OnFail& onFail = {}) {
    if (allowed(num, 1, 101))
      post(BUY_SHOPITEM, {{"shopId", std::to_string(shopId)}, {"shopType", std::to_string(shopType)}, {"num", num}},
           give(onComplete, "items", "costMoney", "costKe"), onFail);
  }
};
