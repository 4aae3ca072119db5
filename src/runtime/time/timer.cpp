#include "runtime/time/timer.h"

#include <algorithm>

#include "runtime/time/inner_loop.h"

// All running timers, which they keep alive until they stop or end.
struct Timers : Singleton {
  std::vector<Ref<Timer>> running;

  ~Timers() override {  // listeners may hold whoever holds their timer
    for (auto& timer : std::exchange(running, {})) {
      timer->running_ = false;
      timer->removeListeners();
    }
  }

  void created() override {
    Singleton::created();
    InnerLoop::at(Loop::TIMERS).add(on<&Timers::tick>(this));
  }

  // In due order, and several times when the delay is shorter than a frame. What a long gap swallowed stays lost.
  void tick() {
    double now = InnerLoop::nowMs();
    while (true) {
      auto next = std::min_element(running.begin(), running.end(), [](auto& a, auto& b) { return a->due_ < b->due_; });
      if (next == running.end() || (*next)->due_ > now) return;
      auto timer = *next;
      timer->due_ = std::max(timer->due_, now - 250) + std::max(timer->delay_, 1.0);
      ++timer->count_;
      bool last = timer->repeatCount > 0 && timer->count_ >= timer->repeatCount;
      if (last) timer->stop();
      timer->dispatchEvent(Timer::TIMER);
      if (last) timer->dispatchEvent(Timer::TIMER_COMPLETE);
      // Only this list still knows it, and nobody hears it: its maker ended without stopping it.
      if (timer.use_count() == 2 && !timer->hasEventListener(Timer::TIMER) &&
          !timer->hasEventListener(Timer::TIMER_COMPLETE))
        timer->stop();
    }
  }
};

void Timer::start() {
  if (running_ || (repeatCount > 0 && count_ >= repeatCount)) return;
  running_ = true;
  due_ = InnerLoop::nowMs() + delay_;
  auto list = InnerLoop::service<Timers>();
  list->running.push_back(refTo(this));
  list_ = list;
}

void Timer::stop() {
  if (!running_) return;
  running_ = false;
  auto self = refTo(this);
  if (auto list = list_.lock()) std::erase(list->running, self);
}

void Timer::reset() {
  stop();
  count_ = 0;
}

void Timer::delay(double ms) {
  delay_ = ms;
  if (running_) due_ = InnerLoop::nowMs() + delay_;
}
