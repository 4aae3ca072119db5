#include "game/net/net_shop.h"

Ref<NetShop> NetShop::getIns() { return getInstanceOrCreate<NetShop>(); }

void NetShop::getShopInfo(const Lists& done, const Refused& refused) {
  ask("shopService/shopQuery", {}, done, refused, {"moneyShopList", "keShopList", "shopBuyNum"});
}

void NetShop::buyShopItem(int shopId, int shopType, int num, const Bought& done, const Refused& refused) {
  if (!countIn(num, 1, 101)) return;
  ask("shopService/shopItemBuy",
      {{"shopId", std::to_string(shopId)}, {"shopType", std::to_string(shopType)}, {"num", num}}, done, refused,
      {"items", "costMoney", "costKe"});
}
