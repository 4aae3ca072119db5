/*
 * Connects the game's bridge interface to the publisher's SDK. Account, payment and tracking calls
 * go straight to the shared VokSdk, which stores the callbacks and runs them when the SDK answers.
 * Questions about the device go through ask(), which opens the named extension for each question
 * and keeps no state.
 */
#include "launcher/vok_qel_bridge.h"

#include "launcher/native_extension.h"
#include "ui/resources/start_resources.h"

void VokQelBridge::initVok(int APP_ID, Text APP_KEY, Text APP_NAME, Done onComplete) {
  VokSdk::getIns()->init(unsigned(APP_ID), APP_KEY, APP_NAME, onComplete);
}

// The product ids are ignored, so this does the same as initVok().
void VokQelBridge::initHalvern(int APP_ID, Text APP_KEY, Text APP_NAME, Text, Done onComplete) {
  initVok(APP_ID, APP_KEY, APP_NAME, onComplete);
}

void VokQelBridge::loginTelmark(Text ltype, const LoggedInTelmark& onComplete) {
  VokSdk::getIns()->login(ltype, onComplete);
}

void VokQelBridge::logout(Done onComplete) { VokSdk::getIns()->logout(onComplete); }
// This only stores the callback and sends nothing to the SDK. The callback then runs at each
// reported upgrade.
void VokQelBridge::setUserUpgrade(Done onComplete) { VokSdk::getIns()->checkUserUpgrade(onComplete); }

void VokQelBridge::payTelmark(Text productID, Text tradeNo, Text itemTotalPrice, Text roleId, Text serverId,
                              Text adjustToken, Text ptype, const Paid& onSuccess, Done onFail) {
  VokSdk::getIns()->pay(productID, tradeNo, itemTotalPrice, roleId, serverId, adjustToken, ptype, onSuccess, onFail);
}

void VokQelBridge::userUpdateTelmark(Text stype, Text gameUserId, Text serverId, Text userName, Text userLevel,
                                     Text userVipLevel, Text isFirst) {
  VokSdk::getIns()->userUpdate(stype, gameUserId, serverId, userName, userLevel, userVipLevel, isFirst);
}

void VokQelBridge::common(Text func, Text argument) { VokSdk::getIns()->common(func, argument); }

void VokQelBridge::traceEventTelmark(Text eventStr, Text jsonStr, Text str2) {
  VokSdk::getIns()->sdkTrace(eventStr, jsonStr, str2);
}

std::string VokQelBridge::getDeviceId() {
  // The extension hashes the id with the salt from the installed settings. If it gives no text,
  // the base bridge's id is used.
  auto salt = installedSettings()["telmark"]["deviceIdSalt"];
  return ask(DEVICE_ID, "hashedId", {salt}).text(BaseQelBridge::getDeviceId());
}

Value VokQelBridge::ask(const char* extension, const char* function, const Value::List& arguments) {
  auto opened = NativeExtension::open(extension);
  // An extension that can't be opened yields an empty Value, so the callers index the result
  // without a check.
  return opened ? opened->call(function, arguments) : Value();
}
