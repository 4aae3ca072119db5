#include "screens/topup/goods.h"

#include "game/bridge/payment.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

std::string priceText(const Value& good) {
  if (QelCenter::channel == QelCenter::CHANNEL_HALVERN && QelCenter::payMode != "alipay")
    return lang("$") + centsText(good["usd"].whole());
  if (QelCenter::channel == QelCenter::CHANNEL_TELMARK) return std::to_string(good["krw"].whole() / 100) + "원";
  return centsText(good["rmb"].whole()) + lang("元");
}

std::string payPicture(const Value& name) { return "data/img/common/pay/" + name.text(); }
void tellPayFailure(const std::string& why) { Alert::yes(lang("错误"), why); }
