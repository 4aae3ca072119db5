/*
 * Plays the part of a shop: depending on `manner`, a payment is refused, put to the player or
 * accepted at once. An accepted payment takes two separate paths, a message to the pay server and
 * a callback to the game, so the first can be late and the second can be left out.
 */
#include "game/bridge/play_shop_bridge.h"

#include "framework/drivers/caller.h"
#include "game/bridge/payment.h"
#include "game/model/cp.h"
#include "game/net/net_pay.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr int SLOW_DELAY = 5000;  // ms
}

void PlayShopBridge::payVok(Text tradeNo, Text itemName, int, int, int totalPrice, Text, const Paid& onSuccess,
                            Done onFail) {
  if (manner == REFUSES) return onFail();
  // AGREES, SLOW and LOST all go straight to pay(), which handles the differences between them.
  if (manner != ASKS) return pay(tradeNo, onSuccess);
  Alert::yesno(lang("试玩商店"),
               lang("用 {0} 玩具钞票购买 {1} 吗？不会花真的钱。", CP::money(centsText(totalPrice) + lang("元")),
                    CP::item(itemName)),
               on<&PlayShopBridge::pay>(this, tradeNo, onSuccess), onFail);
}

void PlayShopBridge::pay(Text tradeNo, const Paid& onSuccess) {
  Caller::delayCall(on<&PlayShopBridge::notifyServer>(this, tradeNo), manner == SLOW ? SLOW_DELAY : 0);
  if (manner != LOST) onSuccess("play-" + tradeNo);
}

void PlayShopBridge::notifyServer(Text tradeNo) {
  auto route = NetPay::route();
  route.waiting = false;
  NetCenter::getIns()->send("pay-server/pay/confirmPay", Value::object({{"tradeId", tradeNo}}), {}, route);
}
