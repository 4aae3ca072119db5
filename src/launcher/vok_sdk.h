#pragma once
// The publisher's SDK, called through its native extension. For each kind of asynchronous call, one callback is stored
// and called once. Events that the SDK sends on its own are dispatched as a VokEvent.
#include "game/bridge/qel_bridge.h"

class NativeExtension;
class StatusEvent;

namespace VokFunctions {
inline constexpr const char *INIT = "init", *LOGIN = "login", *LOGOUT = "logout", *PAY = "pay", *TRACE = "trace",
                            *USER_UPDATE = "userUpdate", *COMMON = "common", *IOS_GET_IDFA = "getIDFA",
                            *IOS_PAY = "iosPay", *IOS_VERIFYPAY = "iosVerifyPay", *IOS_ISVISITOR = "iosGetUserType";
}

namespace VokEventStatus {
inline constexpr const char *LOGIN_COMPLETE = "loginComplete", *LOGOUT_COMPLETE = "logoutComplete",
                            *USER_UPGRADE = "userUpgrade", *PAY_SUCCESS = "paySuccess", *PAY_FAIL = "payFail",
                            *PAY_EVENT = "payEvent";
}

using VokEvent = QelBridgeEvent;  // the game listens to VokSdk directly, so its events have the bridge's names

class VokSdk : public Dispatcher {
 public:
  using Text = BaseQelBridge::Text;
  using Done = BaseQelBridge::Done;
  using Paid = BaseQelBridge::Paid;
  static constexpr const char* EXTENSION_ID = "net.tolvane.ext.voksdk";
  static Ref<VokSdk> getIns() { return Singleton::getInstanceOrCreate<VokSdk>(); }

  // Calls onComplete before it returns, whatever the SDK does.
  void init(unsigned APP_ID, Text SECRET_KEY, Text APP_NAME, Done onComplete, Text platform = "android");
  // Called whenever a guest upgrades to a full account.
  void checkUserUpgrade(Done onComplete) { onUpgrade_ = onComplete; }
  void login(Text ltype, const BaseQelBridge::LoggedInTelmark& onComplete);
  void logout(Done onComplete);
  void pay(Text productID, Text tradeNo, Text itemTotalPrice, Text roleId, Text serverId, Text adjustToken, Text ptype,
           const Paid& onSuccess, Done onFail);
  void sdkTrace(Text objStr, Text jsonStr, Text str2);
  void userUpdate(Text stype, Text gameUserId, Text serverId, Text userName, Text userLevel, Text userVipLevel,
                  Text isFirst);
  void common(Text func, Text arg);

  // For the bridges of iOS.
  void iosPay(Text productID, Text tradeNo, Text itemTotalPrice, Text roleId, Text serverId, Text adjustToken,
              Text ptype, const Paid& onSuccess, Done onFail);
  bool isVisitor();
  void iosVerifyPay();
  std::string getIDFA();

 private:
  struct Payment {
    Paid onSuccess;
    Callback<> onFail;
  };
  Value call(const char* function, const Value::List& arguments = {});  // opens the extension at the first call
  void onStatus(StatusEvent& status);
  void loggedIn(Text code);
  void loggedOut();
  void payEvent(Text code);

  Ref<NativeExtension> context_;
  BaseQelBridge::LoggedInTelmark onLogin_;
  Callback<> onUpgrade_, onLogout_;
  Payment payment_, iosPayment_;
};
