#pragma once
// The interface between the game and a publisher's services: login, payment, reports and information about the device.
// The base class does nothing and never calls back. An edition installs a subclass for its publisher's services, and
// the game uses it as `QelBridge`. Callers only use the functions of their own edition:
//   if (onPhoneOf(QelCenter::CHANNEL_PEXO)) QelBridge->createRole(name, id);
#include "framework/vu_event.h"
#include "game/model/qel_center.h"

class Node;

// Events that the SDK sends on eventer() without a call from the game.
class QelBridgeEvent : public VuEvent {
 public:
  using VuEvent::VuEvent;
  static constexpr const char *USER_CHANGE = "userChange", *EXIT = "exit", *USER_UPGRADE = "userUpgrade",
                              *LOGOUT_COMPLETE = "logoutComplete";
  static constexpr const char* RECEIVE_MESSAGE = "receiveMessage";  // the event contains a text from the SDK
};

#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-parameter"  // unused parameters keep their names as documentation
class BaseQelBridge : public Dispatcher {
 public:
  using Text = const std::string&;
  using Done = const Callback<>&;
  using Paid = Callback<Text>;
  using LoggedIn = Callback<bool, Text, Text, bool>;  // arguments: success, uid, token, isVisitor
  // Arguments: success, uid, sign, timestamp, linkfb, linkgoogle, linkgooglegame.
  using LoggedInTelmark = Callback<bool, Text, Text, Text, Text, Text, Text>;

  static inline Ref<BaseQelBridge> bridge;  // set by the edition before anything else runs
  int ver = 3;                              // from version 3 on, guests can upgrade to full accounts
  bool dravik2Solmere = true;               // in the Dravik channel: reports and payments go through Solmere

  virtual Ref<Dispatcher> eventer() { return nullptr; }  // never null on phones

  // Starting the SDK.
  virtual void setTraceMode(Done func) {}
  virtual void initVok(int APP_ID, Text APP_KEY, Text APP_NAME, Done onComplete) {}
  virtual void initHalvern(int APP_ID, Text APP_KEY, Text APP_NAME, Text productIds, Done onComplete) {}
  virtual void initPexo(Text APP_ID, Text APP_KEY, Text merchant_id, Text server_id, bool traceMode, Done onComplete) {}
  virtual void initDravik(Text APP_ID, Text APP_KEY, Text appSecert, Done onComplete) {}
  virtual void initSolmere() {}
  virtual void initDataPexo(Text uid, Text app_id, Text server_id, Text merchant_id) {}

  // Accounts. A login calls back exactly once. If a logout has no callback, LOGOUT_COMPLETE is sent when it is done.
  virtual void login(const LoggedIn& onComplete) {}
  virtual void loginTelmark(Text ltype, const LoggedInTelmark& onComplete) {}
  virtual void logout(Done onComplete) {}
  virtual void setUserUpgrade(Done onComplete) {}
  virtual void dravikExitGame(Done onComplete) {}
  virtual void solmereExitGame(Done onComplete) {}

  // Payments. At most one of the two callbacks is called. onSuccess may get the store's own order number.
  virtual void payVok(Text tradeNo, Text itemName, int itemPrice, int itemNum, int totalPrice, Text discountInfo,
                      const Paid& onSuccess, Done onFail) {}
  virtual void payPexo(Text outTradeNo, Text itemName, Text itemDes, int itemPrice, Text serverId, int getKe, Text para,
                       Text notify_url, Text order_sign, int64_t uid, Text userName, Text roleName,
                       const Paid& onSuccess, Done onFail) {}
  virtual void payHalvernAndroid(Text productID, Text tradeNo, Text itemName, int itemTotalPrice, int itemNum,
                                 const Paid& onSuccess, Done onFail) {}
  virtual void payVokIos(Text productID, Text tradeNo, Text itemName, int itemTotalPrice, int itemNum,
                         const Paid& onSuccess, Done onFail) {}
  virtual void payDravik(Text tradeNo, Text payItemId, Text itemName, Text itemDes, Text itemPrice, Text serverId,
                         Text para, Text masterId, Text masterName, const Paid& onSuccess, Done onFail) {}
  virtual void payTelmark(Text productID, Text tradeNo, Text itemTotalPrice, Text roleId, Text serverId,
                          Text adjustToken, Text ptype, const Paid& onSuccess, Done onFail) {}
  virtual void solmerePay(int buyNum, int coinNum, Text extension, int price, Text itemId, Text itemName, Text itemDes,
                          Text roleId, int roleLevel, Text roleName, Text serverId, Text serverName, Text vipStatus,
                          const Paid& onSuccess, Done onFail) {}
  virtual void iosVerifyPay() {}

  // Reports about the keeper. RoleReport calls those that the edition's publisher requires.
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

  // Functions of the SDK that are called by name, and events for its statistics: see Analytics.
  virtual void common(Text func, Text argument) {}
  virtual void traceEvent(Text eventStr, Text jsonStr) {}
  virtual void traceEventTelmark(Text eventStr, Text jsonStr, Text str2) {}

  // The device. Null if the value isn't known.
  virtual Value getPhoneBrand() { return {}; }
  virtual Value getPhoneModel() { return {}; }
  virtual Value getNetwork() { return {}; }
  virtual Value getIsp() { return {}; }
  virtual std::string getIMEI() { return "unknow"; }
  virtual std::string getDeviceId() { return "unknow"; }
  virtual bool iosCheckVisitor() { return false; }
  virtual Ref<Node> getMain() { return nullptr; }  // root of the main program, if the game is embedded in it
  virtual Value sp() { return Value::object({}); }
};
#pragma GCC diagnostic pop

inline constexpr struct {
  BaseQelBridge* operator->() const { return BaseQelBridge::bridge.get(); }
  explicit operator bool() const { return bool(BaseQelBridge::bridge); }
} QelBridge;

bool onPhoneOf(const char* channel);  // true if the game runs on a phone in the edition of this channel
