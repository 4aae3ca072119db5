/*
 * Turns a repeated Caller call into TIMER events and passes each event on to the callbacks of that
 * timer. The driver listens to a timer once, however many callbacks it has. timers_ holds its
 * timers weakly, so registering a callback doesn't keep a timer alive.
 */
#include "framework/drivers/timer_driver.h"

#include "framework/drivers/caller.h"

void Timer::start() {
  if (!std::exchange(running_, true)) Caller::delayCall(on<&Timer::tick>(this), delay_, 0);
}

void Timer::stop() {
  running_ = false;
  Caller::stopCall(on<&Timer::tick>(this));
}

Ref<TimerDriver> TimerDriver::getInstance() { return getInstanceOrCreate<TimerDriver>(); }

void TimerDriver::regist(const Callback<>& callback, const Ref<Timer>& timer, bool autoStart) {
  if (!callback || !timer) return;
  // Drops the entries of destroyed timers; owner_less still orders expired keys.
  std::erase_if(timers_, [](auto& one) { return one.first.expired(); });
  auto& callbacks = timers_[timer];
  // Only a new entry is null, so the listener is added once per timer.
  if (!callbacks) {
    callbacks = std::make_shared<Callbacks<>>();
    timer->addEventListener(Timer::TIMER, on<&TimerDriver::timerHandler>(this));
  }
  callbacks->add(callback);
  if (autoStart) timer->start();
}

void TimerDriver::remove(const Callback<>& callback, const Ref<Timer>& timer, bool autoStop) {
  auto at = timers_.find(timer);
  if (at == timers_.end()) return;
  at->second->remove(callback);
  if (at->second->size() == 0) removeTimer(timer, autoStop);
}

void TimerDriver::removeFunction(const Callback<>& callback, bool autoStop) {
  // Works on a copy, because remove() may erase from timers_. An expired timer locks to null,
  // which remove() doesn't find.
  auto all = timers_;
  for (auto& [weak, callbacks] : all)
    if (callbacks->has(callback)) remove(callback, weak.lock(), autoStop);
}

void TimerDriver::removeTimer(const Ref<Timer>& timer, bool autoStop) {
  auto at = timers_.find(timer);
  if (at == timers_.end()) return;
  auto ending = at->second;
  timers_.erase(at);
  ending->clear();  // prevents further calls, even if a tick is calling the callbacks now
  timer->removeEventListener(Timer::TIMER, on<&TimerDriver::timerHandler>(this));
  if (autoStop) timer->stop();
}

void TimerDriver::timerHandler(Event& event) {
  auto at = timers_.find(event.targetAs<Timer>());
  if (at == timers_.end()) return;
  auto callbacks = at->second;
  (*callbacks)();
}
