/*
 * Carries the game's requests to the publisher's native extension and brings the answers back. A
 * request with an asynchronous answer stores its callback first and then goes through call(),
 * which opens the extension when needed. Answers arrive as status events, whose `level` tells
 * onStatus() the kind and whose `code` holds the content. pay() and iosPay() keep separate
 * callbacks, because their results come under different levels.
 */
#include "launcher/vok_sdk.h"

#include "launcher/native_extension.h"
#include "ui/texts/paster.h"

using namespace VokFunctions;
using namespace VokEventStatus;

namespace {
const std::map<std::string, const char*> PAY_EVENTS{
    {"1", "游客用户取消升级"},
    {"2", "游客用户取消升级"},
    {"3", "订单信息生成失败"},
    {"4", "商品不存在"},
    {"5", "应用内购买支付失败"},
    {"6", "iap支付取消或失败"},
    {"7", "iap支付恢复购买 (用于非消耗性商品)"},
    {"8", "VOKPayResultStateIAPPaymentTranscationStateDeferred"},
    {"9", "iap支付正在进行"},
    {"10", "验证iap支付凭证失败"},
    {"11", "购买成功"},
};
}  // namespace

Value VokSdk::call(const char* function, const Value::List& arguments) {
  if (!context_) {
    context_ = NativeExtension::open(EXTENSION_ID);
    // A failure isn't remembered, so the next call tries to open the extension again.
    if (!context_) return {};
    // The listener is added before the first function is called, so that an early answer isn't
    // lost. Since context_ is kept, this happens once.
    context_->addEventListener(StatusEvent::STATUS, on<&VokSdk::onStatus>(this));
  }
  return context_->call(function, arguments);
}

void VokSdk::init(unsigned APP_ID, Text SECRET_KEY, Text APP_NAME, Done onComplete, Text platform) {
  call(INIT, {platform == "android" ? Value(APP_ID) : Value(std::to_string(APP_ID)), SECRET_KEY, APP_NAME});
  onComplete();
}

void VokSdk::login(Text ltype, const BaseQelBridge::LoggedInTelmark& onComplete) {
  onLogin_ = onComplete;
  call(LOGIN, {ltype});
}

void VokSdk::logout(Done onComplete) {
  onLogout_ = onComplete;
  call(LOGOUT);
}

void VokSdk::pay(Text productID, Text tradeNo, Text itemTotalPrice, Text roleId, Text serverId, Text adjustToken,
                 Text ptype, const Paid& onSuccess, Done onFail) {
  // A new payment replaces both callbacks of the previous one, so only one payment of this kind
  // can be waiting.
  payment_ = {onSuccess, onFail};
  call(PAY, {productID, tradeNo, itemTotalPrice, roleId, serverId, adjustToken, ptype});
}

void VokSdk::iosPay(Text productID, Text tradeNo, Text itemTotalPrice, Text roleId, Text serverId, Text adjustToken,
                    Text ptype, const Paid& onSuccess, Done onFail) {
  iosPayment_ = {onSuccess, onFail};
  call(IOS_PAY, {productID, tradeNo, itemTotalPrice, roleId, serverId, adjustToken, ptype});
}

void VokSdk::sdkTrace(Text objStr, Text jsonStr, Text str2) { call(TRACE, {objStr, jsonStr, str2}); }

void VokSdk::userUpdate(Text stype, Text gameUserId, Text serverId, Text userName, Text userLevel, Text userVipLevel,
                        Text isFirst) {
  call(USER_UPDATE, {stype, gameUserId, serverId, userName, userLevel, userVipLevel, isFirst});
}

void VokSdk::common(Text func, Text arg) { call(COMMON, {func, arg}); }
// Without the extension the answer is empty and counts as false.
bool VokSdk::isVisitor() { return call(IOS_ISVISITOR).text() == "1"; }
void VokSdk::iosVerifyPay() { call(IOS_VERIFYPAY); }
std::string VokSdk::getIDFA() { return call(IOS_GET_IDFA).text(); }

// Callbacks are removed before they are called, because a callback may start the next call of the same kind.
void VokSdk::onStatus(StatusEvent& status) {
  auto &level = status.level, &code = status.code;
  // The code of a login isn't logged, because it contains a signature.
  noteLine("[VokSdk: " + level + "]" + (level == LOGIN_COMPLETE ? "" : code));
  if (level == LOGIN_COMPLETE) {
    loggedIn(code);
  } else if (level == LOGOUT_COMPLETE) {
    loggedOut();
  } else if (level == PAY_SUCCESS) {
    // This clears both callbacks together, so a payFail that follows a paySuccess finds nothing to
    // call.
    if (payment_.onSuccess) std::exchange(payment_, {}).onSuccess("");
  } else if (level == PAY_FAIL) {
    if (payment_.onFail) std::exchange(payment_, {}).onFail();
  } else if (level == PAY_EVENT) {
    payEvent(code);
  } else if (level == USER_UPGRADE) {
    // Unlike the others, this callback stays stored for further upgrades. The copy lets it
    // register a new one while it runs.
    auto upgraded = onUpgrade_;
    upgraded();
    dispatchEvent(VokEvent(VokEvent::USER_UPGRADE));
  } else if (level == VokEvent::EXIT || level == VokEvent::USER_CHANGE) {
    dispatchEvent(VokEvent(level));
  } else if (level == VokEvent::RECEIVE_MESSAGE) {
    dispatchEvent(VokEvent(level, code));
  }
}

void VokSdk::loggedIn(Text code) {
  enum { FLAG, UID, SIGN, TIMESTAMP, FB, GOOGLE, GOOGLE_GAME, COUNT };
  auto fields = Paster::split(code, "|");
  // A success needs the flag "1" and at least three fields: "1|u7|s9" succeeds, "1|u7" doesn't.
  // The resize then fills up the absent fields, so that reading the later ones stays within the
  // list, and the callback gets empty texts for them.
  bool success = fields.size() > SIGN && fields[FLAG].text() == "1";
  fields.resize(COUNT);
  auto field = [&](int which) { return fields[which].text(); };
  std::exchange(onLogin_, {})(success, field(UID), field(SIGN), field(TIMESTAMP), field(FB), field(GOOGLE),
                              field(GOOGLE_GAME));
}

void VokSdk::loggedOut() {
  // A stored callback means that the game asked for this logout, so only the callback is told.
  // Otherwise the logout came from the SDK, and the listeners get an event.
  if (onLogout_) return std::exchange(onLogout_, {})();
  noteLine("dispatchEvent[VokSdk: logoutComplete]");
  dispatchEvent(VokEvent(VokEvent::LOGOUT_COMPLETE));
}

void VokSdk::payEvent(Text code) {
  auto known = PAY_EVENTS.find(code);
  // This flag affects only how the line is logged. Code "3" is logged as an error with its text;
  // an unknown code is logged as no error, with nothing after the colon.
  bool fault = code == "3" || code == "4" || code == "5" || code == "10";  // the other codes aren't errors
  writeLog(code + ":" + (known == PAY_EVENTS.end() ? "" : known->second), fault);
  if (code == "11")
    std::exchange(iosPayment_.onSuccess, {})("");
  else if (code != "6" && code != "7" && code != "8")
    std::exchange(iosPayment_.onFail, {})();
}
