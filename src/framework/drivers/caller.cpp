/*
 * Runs loose timers through one shared Scope per loop.
 */
#include "framework/drivers/caller.h"

#include "framework/drivers/scope.h"
#include "runtime/time/inner_loop.h"

struct LooseCalls : Singleton {  // one instance for the game, and one for each InnerLoop
  Ref<Scope> scope = make<Scope>(Scope::BY_CLOCK);
};

void Caller::delayCall(const Callback<>& callback, int delayMs, int loop) {
  // Runs before delayCall() returns, and `loop` is ignored.
  if (delayMs <= 0) return callback();
  // A negative `loop` becomes 0, which repeats until stopCall().
  InnerLoop::service<LooseCalls>()->scope->every(delayMs, callback, std::max(loop, 0));
}

void Caller::stopCall(const CallbackName& callback, int delayMs) {
  InnerLoop::service<LooseCalls>()->scope->stop(callback, delayMs);
}
