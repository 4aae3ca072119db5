#pragma once
// The device: phone or desktop, and its hardware keys. Sends "androidBack" when Back is pressed. A screen that the Back
// key should close listens to this event while it is shown.
#include "runtime/core/event.h"

class KeyEvent;

class MobiTools : public Dispatcher {
 public:
  static std::string getProtable();  // "pc", "android" or "ios"
  static std::string platformOf(const std::string& osDescription);
  static inline std::string platformsString;  // the result of getProtable(); tests set it
  static bool isMobi();
  static Ref<MobiTools> getIns();
  static Ref<MobiTools> getInstance() { return getIns(); }

  bool activity = true;  // true while the app is in the foreground; otherwise keys are ignored
  Callback<> onActioveteFun, onDeactivateFun, onBackFun, onMenuFun;
  bool onBackTempEnable = true;  // false: "androidBack" isn't sent

  void startup();  // called once, at start-up
  void onActivate();
  void onDeActivate();
  void onHome() {}
  void onBack();
  void onMenu();
  void exit();

 private:
  void onKey(KeyEvent& event);
};
