#pragma once
// The one seam between the game and the publishers' services on a device: login, payment, reports of the keeper's
// progress, and texts about the device. This base does nothing and never calls back, which is right for an edition
// without a publisher; the others install a class of their own at start. Operations are named after the publisher or
// channel they serve, and callers call only those of their own:
//
//   if (QelCenter::channel == QelCenter::CHANNEL_TELMARK) QelBridge->traceEventTelmark("create_role", "", "");
#include "runtime/event.h"

class Node;

class QelBridgeEvent : public Event {  // what eventer() sends
 public:
  using Event::Event;
  static constexpr const char* USER_CHANGE = "userChange";  // the player switched accounts there
  static constexpr const char* EXIT = "exit";
  static constexpr const char* USER_UPGRADE = "userUpgrade";  // a guest became a full account
  static constexpr const char* LOGOUT_COMPLETE = "logoutComplete";
  static constexpr const char* RECEIVE_MESSAGE = "receiveMessage";
  std::string data;  // the message
};

#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-parameter"  // they are named for those who override
class BaseQelBridge : public Dispatcher {
 public:
  static inline Ref<BaseQelBridge> bridge;  // the edition's
  static BaseQelBridge* current();          // the same; before the start has installed one, a base
  using Text = const std::string&;
  using Done = const Callback<>&;
  using Paid = const Callback<Text>&;  // the publisher's own number of the order, where there is one

  int ver = 3;                 // from 3 on a guest can upgrade
  bool dravik2Solmere = true;  // the Dravik channel reports and pays through the Solmere operations
  virtual Ref<Dispatcher> eventer() { return nullptr; }
  virtual Ref<Node> getMain() { return nullptr; }  // the program's root, where the publisher holds it

  virtual void setTraceMode(Done func) {}
  virtual void initVok(int APP_ID, Text APP_KEY, Text APP_NAME, Done onComplete) {}
  virtual void initHalvern(int APP_ID, Text APP_KEY, Text APP_NAME, Text productIds, Done onComplete) {}
  virtual void initPexo(Text APP_ID, Text APP_KEY, Text merchant_id, Text server_id, bool traceMode, Done onComplete) {}
  virtual void initDravik(Text APP_ID, Text APP_KEY, Text appSecert, Done onComplete) {}
  virtual void initSolmere() {}
  virtual void initDataPexo(Text uid, Text app_id, Text server_id, Text merchant_id) {}

  using OnLogin = Callback<bool, Text, Text, bool>;  // success, uid, token, whether it is a guest
  // success, uid, sign, timestamp, linkfb, linkgoogle, linkgooglegame
  using OnTelmarkLogin = Callback<bool, Text, Text, Text, Text, Text, Text>;
  virtual void login(const OnLogin& onComplete) {}
  virtual void loginTelmark(Text ltype, const OnTelmarkLogin& onComplete) {}
  virtual void logout(Done onComplete = {}) {}  // without onComplete, LOGOUT_COMPLETE tells of the end
  virtual void setUserUpgrade(Done onComplete) {}
  virtual bool iosCheckVisitor() { return false; }
  virtual void dravikExitGame(Done onComplete) {}
  virtual void solmereExitGame(Done onComplete) {}

  // Payments. At most one of the last two is called, once.
  virtual void payVok(Text tradeNo, Text itemName, int itemPrice, int itemNum, int totalPrice, Text discountInfo,
                      Paid onSuccess, Done onFail) {}
  virtual void payPexo(Text outTradeNo, Text itemName, Text itemDes, int itemPrice, Text serverId, int getKe, Text para,
                       Text notify_url, Text order_sign, int uid, Text userName, Text roleName, Paid onSuccess,
                       Done onFail) {}
  virtual void payHalvernAndroid(Text productID, Text tradeNo, Text itemName, int itemTotalPrice, int itemNum,
                                 Paid onSuccess, Done onFail) {}
  virtual void payVokIos(Text productID, Text tradeNo, Text itemName, int itemTotalPrice, int itemNum, Paid onSuccess,
                         Done onFail) {}
  virtual void payDravik(Text tradeNo, Text payItemId, Text itemName, Text itemDes, Text itemPrice, Text serverId,
                         Text para, Text masterId, Text masterName, Paid onSuccess, Done onFail) {}
  virtual void payTelmark(Text productID, Text tradeNo, Text itemTotalPrice, Text roleId, Text serverId,
                          Text adjustToken, Text ptype, Paid onSuccess, Done onFail) {}
  virtual void solmerePay(int buyNum, int coinNum, Text extension, int price, Text itemId, Text itemName, Text itemDes,
                          Text roleId, int roleLevel, Text roleName, Text serverId, Text serverName, Text vipStatus,
                          Paid onSuccess, Done onFail) {}
  virtual void iosVerifyPay() {}  // purchases that the store still holds

  // Reports of the keeper's progress.
  virtual void createRole(Text roleName, Text roleId) {}
  virtual void notifyZone(Text server_id, Text server_name, Text role_id, Text role_name) {}
  virtual void dravikSetRoleData(int status, Text masterCreateTime, Text masterId, Text masterName, Text level,
                                 Text zhiye, Text gonghui, Text channel, Text channelName) {}
  virtual void solmereSetRoleData(int status, int serverId, Text serverName, Text masterId, Text masterName, Text level,
                                  int money, Text zhiye, Text others, Text gameName) {}
  virtual void userUpdate(Text stype, Text gameUserId, Text serverId, Text userName, Text userLevel,
                          Text userVipLevel) {}
  virtual void userUpdateTelmark(Text stype, Text gameUserId, Text serverId, Text userName, Text userLevel,
                                 Text userVipLevel, Text isFirst) {}
  virtual void traceEvent(Text eventStr, Text jsonStr) {}
  virtual void traceEventTelmark(Text eventStr, Text jsonStr, Text str2) {}
  virtual void common(Text func, Text argument) {}  // other functions, by their names there

  // The device. Nothing: not known.
  virtual std::string getPhoneBrand() { return ""; }
  virtual std::string getPhoneModel() { return ""; }
  virtual std::string getNetwork() { return ""; }
  virtual std::string getIsp() { return ""; }
  virtual std::string getIMEI() { return "unknow"; }
  virtual std::string getDeviceId() { return "unknow"; }
};
#pragma GCC diagnostic pop

inline constexpr struct {
  BaseQelBridge* operator->() const { return BaseQelBridge::current(); }
  explicit operator bool() const { return bool(BaseQelBridge::bridge); }
} QelBridge;
