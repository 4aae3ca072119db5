#pragma once
// Calls its callbacks once for each second of frame time, several times after a long frame, so that countdowns and
// growth keep up with real time.
#include "runtime/core/callback.h"

class SecondDriver : public Singleton {
 public:
  static Ref<SecondDriver> getIns();
  static Ref<SecondDriver> getInstance() { return getIns(); }

  static double speed();  // the length of a tick in seconds
  static void speed(double seconds);

  void regist(const Callback<>& callback);  // also calls it at once, whether it was registered or not
  void remove(const CallbackName& callback);
  void pause();
  void resume();  // calls all at once and counts from 0

 protected:
  void created() override;

 private:
  void frame();
  Callbacks<> callbacks_;
  int elapsed_ = 0;
  bool paused_ = false;
};
