#pragma once
// The device: phone or desktop, and its hardware keys. It tells of Back as "androidBack"; screens that close with it
// listen while they are shown.
#include "runtime/core/event.h"

class KeyEvent;

class MobiTools : public Dispatcher {
 public:
  static std::string getProtable();  // "pc", "android" or "ios"
  static std::string platformOf(const std::string& osDescription);
  static inline std::string platformsString;  // what getProtable() found; tests set it
  static bool isMobi();
  static Ref<MobiTools> getIns();
  static Ref<MobiTools> getInstance() { return getIns(); }

  bool activity = true;  // the app is in front; keys are ignored while it isn't
  Callback<> onActioveteFun, onDeactivateFun, onBackFun, onMenuFun;
  bool onBackTempEnable = true;  // false: nobody hears of Back

  void startup();  // start-up calls it once
  void onActivate();
  void onDeActivate();
  void onHome() {}
  void onBack();
  void onMenu();
  void exit();

 private:
  void onKey(KeyEvent& event);
};
