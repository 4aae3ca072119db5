/*
 * Keeps the app's clock and drives its frames. step() moves the clock, then calls the callbacks of
 * each phase in order and lets go of the objects handed to release(). run() calls it with measured
 * time, stepFor() with frames of a fixed length. While an InnerLoop is entered, release() and
 * listenToFrames() fill that loop's lists instead of the shared state.
 */
#include "runtime/time/loop.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include "runtime/core/event.h"
#include "runtime/time/inner_loop.h"

namespace {
using Real = std::chrono::steady_clock;

struct State {
  Callbacks<> phases[Loop::PHASES];
  double now = 1, frame = 0;
  bool quit = false;
  std::vector<Ref<Object>> released;
  std::vector<Weak<Dispatcher>> frameListeners;
};
State& state() {
  static State all;
  return all;
}
}  // namespace

// The way through uint64_t matters: a double beyond the range of uint32_t can't be converted
// directly with a defined result. So the value wraps to 0 after 2^32 ms, about 49.7 days.
uint32_t clockMs() { return uint32_t(uint64_t(state().now)); }
double Loop::exactMs() { return state().now; }
double Loop::frameMs() { return state().frame; }
Callbacks<>& Loop::at(Phase phase) { return state().phases[phase]; }

void Loop::release(Ref<Object> object) {
  auto inner = InnerLoop::entered();
  (inner ? inner->released_ : state().released).push_back(std::move(object));
}

void Loop::listenToFrames(const Ref<Dispatcher>& dispatcher) {
  // The flag keeps a dispatcher from being listed twice. sendFrame() clears it when the listeners
  // are gone, so that it can be added again.
  if (std::exchange(dispatcher->listensToFrames_, true)) return;
  auto inner = InnerLoop::entered();
  (inner ? inner->frameListeners_ : state().frameListeners).push_back(dispatcher);
}

void Loop::sendFrame(std::vector<Weak<Dispatcher>>& all) {
  // Dispatchers that are added during this call get their first event in the next frame.
  size_t listening = 0, count = all.size();
  for (size_t i = 0; i < count; ++i) {
    auto one = all[i].lock();
    if (!one) continue;
    if (one->notify(Event::ENTER_FRAME))
      std::swap(all[listening++], all[i]);
    else
      one->listensToFrames_ = false;
  }
  // The survivors now fill the front in their old order. From [A, expired, C], C is swapped to
  // index 1 and only index 2 is erased; entries added meanwhile lie behind `count` and move up.
  all.erase(all.begin() + listening, all.begin() + count);
}

void Loop::step(double ms) {
  auto& s = state();
  // Both values are set before the first phase, so all callbacks of a frame see the same time.
  s.now += s.frame = ms;
  for (int phase = INPUT; phase < PHASES; ++phase) {
    s.phases[phase]();
    if (phase == FRAME) sendFrame(s.frameListeners);
    // The list is emptied before its objects are destroyed at the end of this pass. A destructor
    // that calls release() thus adds to a fresh list, which is held until the next phase ends.
    auto ending = std::exchange(s.released, {});
  }
}

// For 40 ms this runs two full frames and one of about 6.67 ms. Zero or less runs nothing.
void Loop::stepFor(double ms) {
  constexpr double frame = 1000.0 / FRAME_RATE;
  // The comparisons have a tolerance, because the rounded lengths of sixty frames don't add up to exactly a second.
  for (; ms > frame + 1e-6; ms -= frame) step(frame);
  if (ms > 1e-6) step(ms);
}

void Loop::run() {
  auto& s = state();
  s.quit = false;
  auto last = Real::now(), next = last;
  while (!s.quit) {
    auto now = Real::now();
    step(std::chrono::duration<double, std::milli>(now - last).count());
    last = now;
    // Keeps to a steady schedule, but never one in the past: after a frame of 40 ms the next
    // starts at once, and the lost frames are not made up.
    next = std::max(next + std::chrono::nanoseconds(1'000'000'000 / FRAME_RATE), Real::now());
    std::this_thread::sleep_until(next);
  }
}

void Loop::quit() { state().quit = true; }
bool Loop::quitting() { return state().quit; }
