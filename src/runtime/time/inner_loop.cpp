#include "runtime/time/inner_loop.h"

namespace {
constexpr int MOST_AT_ONCE = 8;  // frames; a machine that needs more plays slower instead of ever falling behind
InnerLoop* current = nullptr;
}  // namespace

InnerLoop::Inside::Inside(Ref<InnerLoop> loop) : loop_(std::move(loop)), before_(std::exchange(current, loop_.get())) {}
InnerLoop::Inside::~Inside() { current = before_; }

InnerLoop::~InnerLoop() {
  while (!services_.empty()) std::exchange(services_, {});
}

InnerLoop* InnerLoop::entered() { return current; }
double InnerLoop::nowMs() { return current ? *current->now_ : Loop::exactMs(); }
Callbacks<>& InnerLoop::at(Loop::Phase phase) { return current ? current->phases_[phase] : Loop::at(phase); }

void InnerLoop::step() {
  if (ended_ || stepping_) return;
  Inside inside(refTo(this));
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

// To the nearest frame, so that an outer loop of the same rate gives one each time, however it trembles.
void InnerLoop::keepPace() {
  double now = Loop::exactMs();
  owed_ += std::min(now - std::exchange(last_, now), MOST_AT_ONCE * FRAME_MS) * (held ? 0 : speed);
  for (; owed_ > FRAME_MS / 2; owed_ -= FRAME_MS) step();
}

void InnerLoop::end() {
  ended_ = true;
  Loop::at(Loop::CLIPS).remove(on<&InnerLoop::keepPace>(this));
  auto ending = std::exchange(services_, {});  // one that is at work is held by its own call
}
