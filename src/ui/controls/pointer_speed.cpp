#include "ui/controls/pointer_speed.h"

#include "runtime/time/loop.h"

namespace {
constexpr double SPAN = 50;  // ms
// Ms. Movements that take less time are treated as if they took this long. Otherwise a trembling touch would be
// mistaken for a quick flick.
constexpr double SHORTEST = 33;
}  // namespace

void PointerSpeed::press(Point at) { samples_ = {{Loop::exactMs(), at}}; }

void PointerSpeed::move(Point to) {
  double now = Loop::exactMs(), before = now - Loop::frameMs();
  // If the last sample is older, the pointer has rested until the previous frame. The measurement restarts there.
  if (before - samples_.back().ms > SPAN) samples_ = {{before, samples_.back().at}};
  while (samples_.size() > 1 && now - samples_[1].ms >= SPAN) samples_.erase(samples_.begin());
  samples_.push_back({now, to});
}

Point PointerSpeed::now() const {
  auto [from, start] = samples_.front();
  auto [to, end] = samples_.back();
  if (Loop::exactMs() - to > SPAN) return {};
  double half = SPAN / 2 / std::max(to - from, SHORTEST);
  return {(end.x - start.x) * half, (end.y - start.y) * half};
}
