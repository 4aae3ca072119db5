#pragma once
// The bag: selling and using, and gift codes.
#include "game/net/net_requests.h"

class NetItem : public NetService<NetItem> {
 public:
  static constexpr const char *USE_ITEM = "itemService/itemUse", *SELL_ITEM = "itemService/itemSell",
                              *GET_GIFTCODE = "giftService/useGiftCode";

  void sellItem(int64_t itemId, int num, const Callback<int>& onComplete, const OnFail& onFail = {}) {  // money
    if (allowed(num, 1, 100000)) post(SELL_ITEM, {{"itemId", itemId}, {"num", num}}, give(onComplete, "money"), onFail);
  }
  // The reward, and values of special items such as the new `vipTime`.
  void useItem(int64_t itemId, int num, const Callback<const Value&, const Value&>& onComplete,
               const OnFail& onFail = {}) {
    if (allowed(num, 1, 100000, false))
      post(USE_ITEM, {{"itemId", itemId}, {"num", num}}, give(onComplete, "reward", "param"), onFail);
  }
  // The reward, the code of the reply, and its message translated.
  void giftCode(const std::string& giftCode, const Callback<const Value&, int, const std::string&>& onComplete);
};
