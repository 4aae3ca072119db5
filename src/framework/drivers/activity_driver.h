#pragma once
// Calls its callbacks when the app comes to the foreground or goes to the background.
#include "runtime/core/event.h"

class ActivityDriver : public Singleton {
 public:
  static Ref<ActivityDriver> getIns();

  void startup();  // called once, at start-up
  void registIn(const Callback<>& callback);
  void registOut(const Callback<>& callback);
  void removeIn(const Callback<>& callback);
  void removeOut(const Callback<>& callback);
  void regist(const Callback<>& inCallback = {}, const Callback<>& outCallback = {});
  void remove(const Callback<>& inCallback, const Callback<>& outCallback);
  void activityHandler();
  void deactivityHandler();

 private:
  Callbacks<> in_, out_;
};
