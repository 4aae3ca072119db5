#pragma once
// Calls its callbacks once per second of frame time. After a long frame it calls them several times, so that countdowns
// and growth keep up with real time.
#include "runtime/core/callback.h"

class SecondDriver : public Singleton {
 public:
  static Ref<SecondDriver> getIns();
  static Ref<SecondDriver> getInstance() { return getIns(); }

  static double speed();  // the length of a tick in seconds
  static void speed(double seconds);

  void regist(const Callback<>& callback);  // also calls the callback immediately, even if it is already registered
  void remove(const CallbackName& callback);
  void pause();
  void resume();  // calls all callbacks immediately, and starts a new second

 protected:
  void created() override;

 private:
  void frame();
  Callbacks<> callbacks_;
  int elapsed_ = 0;
  bool paused_ = false;
};
