/*
 * Advances a clock in steps and runs the phases in their order during each step. run() takes the
 * step from real time and sleeps between frames, while stepFor() plays a span of time without
 * waiting. Callbacks, clock and listeners live in one shared state that is created on first use.
 */
#include "runtime/loop.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include "runtime/event.h"

namespace {
using Real = std::chrono::steady_clock;

struct State {
  Callbacks<> phases[Loop::PHASES];
  double now = 1;
  bool running = false, quit = false;
  int status = 0;
  std::vector<Ref<Object>> released;
  std::vector<Weak<Dispatcher>> frameListeners;
};
State& state() {
  static State all;
  return all;
}
}  // namespace

// Goes through 64 bits so that the value wraps around after about 49.7 days; a direct conversion
// of a larger number would be undefined.
uint32_t clockMs() { return uint32_t(uint64_t(state().now)); }
double Loop::exactMs() { return state().now; }
Callbacks<>& Loop::at(Phase phase) { return state().phases[phase]; }
int Loop::status() { return state().status; }
void Loop::release(Ref<Object> object) { state().released.push_back(std::move(object)); }

void Loop::listenToFrames(const Ref<Dispatcher>& dispatcher) {
  auto& all = state().frameListeners;
  // Neither owner comes before the other: both refer to the same object. This needs no lock.
  for (auto& known : all)
    if (!known.owner_before(dispatcher) && !dispatcher.owner_before(known)) return;
  all.push_back(dispatcher);
}

void Loop::step(double ms) {
  auto& s = state();
  s.now += ms;
  for (int phase = INPUT; phase < PHASES; ++phase) {
    s.phases[phase]();
    if (phase == FRAME) {
      std::erase_if(s.frameListeners, [](auto& weak) {
        auto one = weak.lock();
        return !one || !one->hasEventListener(Event::ENTER_FRAME);
      });
      auto listeners = s.frameListeners;  // added meanwhile: next frame
      for (auto& weak : listeners)
        if (auto one = weak.lock()) one->notify(Event::ENTER_FRAME);
    }
    // Emptied before the objects are destroyed: what their destructors release waits for the end
    // of the next phase.
    auto ending = std::exchange(s.released, {});
  }
}

void Loop::stepFor(double ms) {
  constexpr double frame = 1000.0 / FRAME_RATE;
  for (; ms > frame; ms -= frame) step(frame);
  if (ms > 0) step(ms);
}

void Loop::run() {
  auto& s = state();
  s.quit = false;
  auto last = Real::now(), next = last;
  while (!s.quit) {
    auto now = Real::now();
    step(std::chrono::duration<double, std::milli>(now - last).count());
    last = now;
    // After a slow frame, the next one starts at once, and the lost frames aren't made up for.
    next = std::max(next + std::chrono::nanoseconds(1'000'000'000 / FRAME_RATE), Real::now());
    std::this_thread::sleep_until(next);
  }
}

void Loop::quit(int status) {
  state().quit = true;
  state().status = status;
}
