#pragma once
// The platform's timer: "timer" at each tick, "timerComplete" after the last. No pause of the game holds it.
#include "runtime/core/event.h"

class Timer : public Dispatcher {
 public:
  static constexpr const char *TIMER = "timer", *TIMER_COMPLETE = "timerComplete";

  explicit Timer(double delayMs, int repeatCount = 0) : repeatCount(repeatCount), delay_(delayMs) {}

  int repeatCount;  // 0: endless
  void start();     // the first tick comes one delay later; does nothing while running
  void stop();      // keeps the count
  void reset();     // stops, and counts from 0 again
  bool running() const { return running_; }
  int currentCount() const { return count_; }
  double delay() const { return delay_; }
  void delay(double ms);  // also while running: the next tick comes one new delay from now

 private:
  friend struct Timers;
  Weak<struct Timers> list_;  // of the loop in which it was started
  double delay_, due_ = 0;
  int count_ = 0;
  bool running_ = false;
};
