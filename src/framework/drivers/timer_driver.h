#pragma once
// Lets several callbacks share one timer. Timers belong to their makers: this keeps none alive.
#include <map>

#include "runtime/time/timer.h"

class TimerDriver : public Singleton {
 public:
  static Ref<TimerDriver> getInstance();
  static Ref<TimerDriver> getIns() { return getInstance(); }

  void regist(const Callback<>& callback, const Ref<Timer>& timer, bool autoStart = false);
  // autoStop: also stops a timer that has no callbacks left.
  void remove(const Callback<>& callback, const Ref<Timer>& timer, bool autoStop = false);
  void removeFunction(const Callback<>& callback, bool autoStop = false);  // from every timer
  void removeTimer(const Ref<Timer>& timer, bool autoStop = false);        // with all its callbacks
  void timerHandler(Event& event);

 private:
  // Callbacks stay in place while they run, whatever they remove.
  std::map<Weak<Timer>, Ref<Callbacks<>>, std::owner_less<>> timers_;
};
