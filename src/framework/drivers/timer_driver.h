#pragma once
// Lets several callbacks share one timer, which is started and stopped for all of them. For a single callback, use
// Caller.
#include <map>

#include "runtime/core/event.h"

class Timer : public Dispatcher {  // the creator must store a Ref to the timer, because nothing else keeps it alive
 public:
  static constexpr auto TIMER = "timer";
  explicit Timer(int delayMs) : delay_(delayMs) {}
  void start();  // the first tick comes after one delay; does nothing if the timer is running
  void stop();
  bool running() const { return running_; }

 private:
  void tick() { dispatchEvent(TIMER); }
  const int delay_;
  bool running_ = false;
};

class TimerDriver : public Singleton {
 public:
  static Ref<TimerDriver> getInstance();
  static Ref<TimerDriver> getIns() { return getInstance(); }

  void regist(const Callback<>& callback, const Ref<Timer>& timer, bool autoStart = false);
  // autoStop: also stops the timer if it has no callbacks left.
  void remove(const Callback<>& callback, const Ref<Timer>& timer, bool autoStop = false);
  void removeFunction(const Callback<>& callback, bool autoStop = false);  // removes the callback from every timer
  void removeTimer(const Ref<Timer>& timer, bool autoStop = false);        // removes the timer with all its callbacks
  void timerHandler(Event& event);

 private:
  // The lists are held by Ref, so that a list stays valid while its callbacks run, even if one of them removes the
  // timer.
  std::map<Weak<Timer>, Ref<Callbacks<>>, std::owner_less<>> timers_;
};
