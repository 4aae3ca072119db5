#include "runtime/time/inner_loop.h"

namespace {
// The most frames per frame of the outer loop. If a device is too slow, the battle plays slower instead of falling
// further and further behind.
constexpr int MOST_AT_ONCE = 8;
InnerLoop* current = nullptr;
}  // namespace

InnerLoop::EnterLoop::EnterLoop(Ref<InnerLoop> loop)
    : loop_(std::move(loop)), before_(std::exchange(current, loop_.get())) {}
InnerLoop::EnterLoop::~EnterLoop() { current = before_; }

InnerLoop::~InnerLoop() {
  while (!services_.empty()) std::exchange(services_, {});
}

InnerLoop* InnerLoop::entered() { return current; }
double InnerLoop::nowMs() { return current ? *current->now_ : Loop::exactMs(); }
Callbacks<>& InnerLoop::at(Loop::Phase phase) { return current ? current->phases_[phase] : Loop::at(phase); }

void InnerLoop::step() {
  if (ended_ || stepping_) return;
  EnterLoop inside(refTo(this));
  stepping_ = true;
  *now_ = 1 + ++frame_ * 1000.0 / Loop::FRAME_RATE;
  *played_ = 1 + (frame_ - (rested_ += resting)) * 1000.0 / Loop::FRAME_RATE;
  for (auto phase : {Loop::TIMERS, Loop::FRAME, Loop::TWEENS}) {
    if (!ended_) phases_[phase]();
    if (!ended_ && phase == Loop::FRAME) Loop::sendFrame(frameListeners_);
    auto ending = std::exchange(released_, {});
  }
  stepping_ = false;
}

void InnerLoop::run() {
  last_ = Loop::exactMs();
  Loop::at(Loop::CLIPS).add(on<&InnerLoop::keepPace>(this));
}

// Runs the frames that are due, rounded to the nearest frame. If the outer loop has the same frame rate, exactly one
// frame runs for each outer frame, although the length of outer frames varies a little.
void InnerLoop::keepPace() {
  double now = Loop::exactMs();
  owed_ += std::min(now - std::exchange(last_, now), MOST_AT_ONCE * FRAME_MS) * (paused ? 0 : speed);
  for (; owed_ > FRAME_MS / 2; owed_ -= FRAME_MS) step();
}

void InnerLoop::end() {
  ended_ = true;
  Loop::at(Loop::CLIPS).remove(on<&InnerLoop::keepPace>(this));
  // Ends the loop's services. A service whose callback is running stays alive until the callback returns.
  auto ending = std::exchange(services_, {});
}
