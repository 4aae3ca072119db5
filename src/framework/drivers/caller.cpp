#include "framework/drivers/caller.h"

#include "runtime/time/inner_loop.h"
#include "runtime/time/timer.h"

namespace {
struct Pending : Object {
  Callback<> callback;
  Ref<Timer> timer;

  void start(int loop) {
    timer->repeatCount = loop;
    timer->addEventListener(Timer::TIMER, on<&Pending::tick>(this));
    timer->start();
  }
  void tick();
};

struct PendingCalls : Singleton {
  std::vector<Ref<Pending>> all;

  static Ref<PendingCalls> getIns() { return InnerLoop::service<PendingCalls>(); }
  template <class Which>
  void end(Which which) {
    auto from = std::stable_partition(all.begin(), all.end(), [&](auto& one) { return !which(*one); });
    std::vector<Ref<Pending>> ending(from, all.end());  // goes last: owners that go with it may come back here
    all.erase(from, all.end());
    for (auto& one : ending) one->timer->stop();
  }
};

void Pending::tick() {
  callback.guarded();
  if (!timer->running() || !callback) PendingCalls::getIns()->end([this](auto& one) { return &one == this; });
}
}  // namespace

void Caller::delayCall(const Callback<>& callback, int delayMs, int loop) {
  if (delayMs <= 0) return callback();
  auto pending = make<Pending>();
  pending->callback = callback;
  pending->timer = make<Timer>(delayMs);
  PendingCalls::getIns()->all.push_back(pending);
  pending->start(std::max(loop, 0));
}

void Caller::stopCall(const CallbackName& callback, int delayMs) {
  PendingCalls::getIns()->end(
      [&](auto& one) { return one.callback.is(callback) && (delayMs == 0 || int(one.timer->delay()) == delayMs); });
}
