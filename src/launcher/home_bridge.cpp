#include "launcher/home_bridge.h"

#include <random>

#include "game/net/net_center.h"
#include "runtime/codec.h"
#include "ui/io/saver.h"
#include "ui/popups/alert.h"
#include "ui/texts/lang.h"

namespace {
constexpr auto ACCOUNT = "homeAccount";

// Not of the game's chance, which tests seed: two installations must not be the same player.
std::string unguessable() {
  std::random_device source;
  return md5(std::to_string(source()) + std::to_string(source()) + std::to_string(source()) + std::to_string(source()));
}
}  // namespace

void HomeBridge::useAccount(const std::string& uid) {
  Saver::saveAuto(ACCOUNT, Value::object({{"uid", uid}, {"token", unguessable()}}));
}

void HomeBridge::login(const LoggedIn& onComplete) {
  if (Saver::getAuto(ACCOUNT).none()) useAccount("home" + unguessable().substr(0, 12));
  auto account = Saver::getAuto(ACCOUNT);
  onComplete(!account.none(), account["uid"].text(), account["token"].text(), false);
}

void HomeBridge::logout(Done onComplete) {
  if (onComplete)
    onComplete();
  else
    events_->dispatchEvent(QelBridgeEvent(QelBridgeEvent::LOGOUT_COMPLETE));
}

void HomeBridge::payVok(Text tradeNo, Text itemName, int, int, int, Text, const Paid& onSuccess, Done onFail) {
  Alert::yesno(lang("模拟支付"), lang("购买【{0}】？<br/>这里不会花真钱。", itemName), on<&HomeBridge::confirm>(this, tradeNo, onSuccess, onFail), onFail);
}

// As a store would, it tells the pay server itself.
void HomeBridge::confirm(Text tradeNo, const Paid& onSuccess, Done onFail) {
  NetCenter::getIns()->send("pay-server/pay/confirmPay", Value::object({{"tradeId", tradeNo}}),
      [=](const Value&) { onSuccess(tradeNo); }, {.serverMode = Route::SERVER_MODE_PAY, .jsonMode = true}, onFail);
}
