#pragma once
// Requests that sell and use items, and redeem gift codes.
#include "game/centers/session/account_center.h"
#include "game/model/master.h"
#include "game/net/net_service.h"

class NetItem : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetItem>(); }

  void sellItem(int64_t itemId, int num, const Callback<int>& done, const Refused& refused = {}) {
    if (!countIn(num, 1, 100000)) return;
    ask("itemService/itemSell", {{"itemId", itemId}, {"num", num}}, done, refused, {"money"});
  }
  // The reward, and the values that special items bring.
  void useItem(int64_t itemId, int num, const Callback<const Value&, const Value&>& done, const Refused& refused = {}) {
    if (!countIn(num, 1, 100000, false)) return;
    ask("itemService/itemUse", {{"itemId", itemId}, {"num", num}}, done, refused, {"reward", "param"});
  }
  // Refusals too: look at `resCode`.
  void giftCode(const std::string& giftCode, const Reply& done) {
    ask("giftService/useGiftCode",
        {{"giftCode", giftCode},
         {"masterId", Master->id},
         {"serverId", AccountCenter::getIns()->curServer->serverId},
         {"isMail", false}},
        done, {}, {REPLY}, {.serverMode = Route::SERVER_MODE_CENTER, .readsCode = true});
  }
};
