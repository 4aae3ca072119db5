/*
 * Turns a PayRow into the one bridge call that fits the edition and passes both callbacks on
 * unchanged. Most branches test the channel and one tests the platform, so their order decides
 * which shop is used. The keeper and the current server must be known by then, because their ids
 * are read first for every channel.
 */
#include "game/bridge/payment.h"

#include "game/centers/session/account_center.h"
#include "game/centers/session/master_center.h"
#include "game/tables/table.h"
#include "game/tables/trade_rows.h"
#include "runtime/core/utf8.h"
#include "ui/resources/start_resources.h"
#include "ui/texts/lang.h"

std::string centsText(int hundredths) {
  // Adding 100 keeps the leading zero of the cents: 1205 gives 12 and 105, and without its first
  // digit the latter completes "12.05". The amount must not be negative.
  return std::to_string(hundredths / 100) + "." + std::to_string(100 + hundredths % 100).substr(1);
}

void startPayment(const PayRow& good, const std::string& tradeId, const std::string& signature,
                  const BaseQelBridge::Paid& onSuccess, const Callback<>& onFail) {
  auto account = AccountCenter::getIns();
  auto& channel = QelCenter::channel;
  auto id = good.id, name = good.name, product = good.iid;
  auto keeper = std::to_string(Master->id), server = std::to_string(account->curServer->serverId);
  int rmb = good.rmb;

  if (channel == QelCenter::CHANNEL_PEXO) {
    QelBridge->payPexo(tradeId, name, name, rmb, "1000", good.payPoint * 10, "", "", signature,
                       Value(account->sdkUserId).big(), Master->name, Master->name, onSuccess, onFail);
  } else if (channel == QelCenter::CHANNEL_DRAVIK) {
    // The name is cut as decoded characters, since a cut in the UTF-8 bytes could split one.
    if (Table::channel_tag["channelTag"].text() == "korvale")
      name = toUtf8(fromUtf8(name).substr(0, 5));  // this store only accepts names of up to five characters
    // Solmere gets a hundredth of rmb as a whole number (600 becomes 6), Dravik's own function the
    // undivided figure as text.
    if (QelBridge->dravik2Solmere)
      QelBridge->solmerePay(1, 1, Value::object({{"payOrderNo", tradeId}}).json(), rmb / 100, id, name, name, keeper,
                            Master->level, Master->name, server, account->curServer->serverName,
                            MasterCenter::getIns()->getVipDay() > 0 ? "1" : "0", onSuccess, onFail);
    else
      QelBridge->payDravik(tradeId, id, name, name, std::to_string(rmb), server, "", keeper, Master->name, onSuccess,
                           onFail);
  } else if (channel == QelCenter::CHANNEL_TELMARK) {
    QelBridge->payTelmark(product, tradeId, centsText(good.usd), keeper, server,
                          installedSettings()["TelmarkAdjustToken"].text(), QelCenter::payMode, onSuccess, onFail);
  } else if (QelCenter::platform == QelCenter::PLATFORM_IOS) {
    // Comes before the Halvern test, so a Halvern edition on iOS also pays here. Pexo, Dravik and
    // Telmark have been handled above on every platform.
    QelBridge->payVokIos(product, tradeId, name, rmb, 1, onSuccess, onFail);
  } else if (channel == QelCenter::CHANNEL_HALVERN) {
    QelBridge->payHalvernAndroid(product, tradeId, name, rmb, 1, onSuccess, onFail);
  } else {
    QelBridge->payVok(tradeId, name, rmb, 1, rmb, lang("无折扣"), onSuccess, onFail);
  }
}
