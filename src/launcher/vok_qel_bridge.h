#pragma once
// The bridge of the Telmark edition. It passes the publisher's operations to VokSdk, and reads data about the device
// from two other native extensions.
#include "launcher/vok_sdk.h"

class VokQelBridge : public BaseQelBridge {
 public:
  // Functions: "buildInfo" returns {brand, model}, "connectivity" returns {typeName, extraInfo}.
  static constexpr const char* DEVICE_TOOLKIT = "keeper.device.toolkit";
  static constexpr const char* DEVICE_ID = "keeper.device.id";  // function: "hashedId", whose argument is a salt

  Ref<Dispatcher> eventer() override { return VokSdk::getIns(); }
  void initVok(int APP_ID, Text APP_KEY, Text APP_NAME, Done onComplete) override;
  void initHalvern(int APP_ID, Text APP_KEY, Text APP_NAME, Text productIds, Done onComplete) override;
  void loginTelmark(Text ltype, const LoggedInTelmark& onComplete) override;
  void logout(Done onComplete) override;
  void setUserUpgrade(Done onComplete) override;
  void payTelmark(Text productID, Text tradeNo, Text itemTotalPrice, Text roleId, Text serverId, Text adjustToken,
                  Text ptype, const Paid& onSuccess, Done onFail) override;
  void userUpdateTelmark(Text stype, Text gameUserId, Text serverId, Text userName, Text userLevel, Text userVipLevel,
                         Text isFirst) override;
  void common(Text func, Text argument) override;
  void traceEventTelmark(Text eventStr, Text jsonStr, Text str2) override;

  Value getPhoneBrand() override { return ask(DEVICE_TOOLKIT, "buildInfo")["brand"]; }
  Value getPhoneModel() override { return ask(DEVICE_TOOLKIT, "buildInfo")["model"]; }
  Value getNetwork() override { return ask(DEVICE_TOOLKIT, "connectivity")["typeName"]; }
  Value getIsp() override { return ask(DEVICE_TOOLKIT, "connectivity")["extraInfo"]; }
  std::string getDeviceId() override;

 private:
  static Value ask(const char* extension, const char* function, const Value::List& arguments = {});
};
