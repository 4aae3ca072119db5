#pragma once
// Requests to sell and use items, and to redeem gift codes.
#include "game/centers/session/account_center.h"
#include "game/model/master.h"
#include "game/net/net_service.h"

class NetItem : public NetService {
 public:
  static auto getIns() { return getInstanceOrCreate<NetItem>(); }

  void sellItem(int64_t itemId, int num, const Callback<int>& done, const Refused& refused = {}) {
    if (!countIn(num, 1, 100000)) return;
    request("itemService/itemSell", {{"itemId", itemId}, {"num", num}}, done, refused, {"money"});
  }
  // `done` gets the reward, and additional values for special items.
  void useItem(int64_t itemId, int num, const Callback<const Value&, const Value&>& done, const Refused& refused = {}) {
    if (!countIn(num, 1, 100000, false)) return;
    request("itemService/itemUse", {{"itemId", itemId}, {"num", num}}, done, refused, {"reward", "param"});
  }
  // `done` also gets refusals: check `resCode`.
  void giftCode(const std::string& giftCode, const Reply& done) {
    request("giftService/useGiftCode",
            {{"giftCode", giftCode},
             {"masterId", Master->id},
             {"serverId", AccountCenter::getIns()->curServer->serverId},
             {"isMail", false}},
            done, {}, {REPLY}, {.serverMode = Route::SERVER_MODE_CENTER, .readsCode = true});
  }
};
