/*
 * Formats a good's price for the current sales channel, builds picture paths and reports failed
 * purchases.
 */
#include "screens/topup/goods.h"

#include "game/bridge/payment.h"
#include "game/tables/trade_rows.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

std::string priceText(const PayRow& good) {
  // In this channel, paying with alipay falls through to the yuan price in the last line.
  if (QelCenter::channel == QelCenter::CHANNEL_HALVERN && QelCenter::payMode != "alipay")
    return lang("$") + centsText(good.usd);
  if (QelCenter::channel == QelCenter::CHANNEL_TELMARK) return std::to_string(good.krw / 100) + "원";
  return centsText(good.rmb) + lang("元");
}

std::string payPicture(const std::string& name) { return "data/img/common/pay/" + name; }
void buyFailHandler(const std::string& why) { Alert::yes(lang("错误"), why); }
