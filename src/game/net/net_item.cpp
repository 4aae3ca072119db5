/*
 * Sends the requests to sell items, use items and redeem a gift code. Selling and using check the
 * count first; a rejected count ends the call with nothing sent and neither callback run.
 */
#include "game/net/net_item.h"

#include "game/centers/session/account_center.h"
#include "game/centers/session/game.h"

static constexpr int MOST = 100000;

void NetItem::sellItem(int64_t itemId, int num, const Callback<int>& done, const Refused& refused) {
  if (!countIn(num, 1, MOST)) return;
  ask("itemService/itemSell", {{"itemId", itemId}, {"num", num}}, done, refused, {"money"});
}

void NetItem::useItem(int64_t itemId, int num, const Callback<const Value&, const Value&>& done,
                      const Refused& refused) {
  if (!countIn(num, 1, MOST, false)) return;
  ask("itemService/itemUse", {{"itemId", itemId}, {"num", num}}, done, refused, {"reward", "param"});
}

void NetItem::giftCode(const std::string& giftCode, const Callback<const Value&, int, const std::string&>& done) {
  // Reads the ids of the current keeper and game server, so both must be set before. The names
  // fill the arguments of `done` in order.
  ask("giftService/useGiftCode",
      {{"giftCode", giftCode},
       {"masterId", Master->id},
       {"serverId", AccountCenter::getIns()->curServer->serverId},
       {"isMail", false}},
      done, {}, {"rewardResult", "resCode", "resMsg"}, {.serverMode = Route::SERVER_MODE_CENTER, .readsCode = true});
}
