#include "framework/drivers/scope.h"

#include <algorithm>

#include "framework/drivers/enter_frame_driver.h"
#include "runtime/time/inner_loop.h"

// In ms. Repeated calls that were missed during an interruption are made afterwards. If the interruption was longer
// than this, the older ones are skipped.
static constexpr double MADE_UP_FOR = 5000;

void Scope::created() {
  Object::created();
  if (drive_ == BY_CLOCK) InnerLoop::at(Loop::TIMERS).add(on<&Scope::tick>(this));
}

void Scope::after(int ms, const Callback<>& callback) { every(ms, callback, 1); }

void Scope::every(int ms, const Callback<>& callback, int times) {
  if (drive_ == BY_CLOCK) now_ = InnerLoop::nowMs();
  ms = std::max(ms, 1);  // with 0, step() would never end if a callback schedules itself again
  add({now_ + ms, ms, times > 0 ? times : -1, callback});
}

void Scope::eachSecond(const Callback<>& callback) {
  if (!waitsFor(callback)) every(1000, callback);
}

void Scope::eachFrame(const Callback<>& callback) {
  frames_.add(callback);
  listen();
}

void Scope::stop(const CallbackName& callback, int ms) {
  auto from = std::stable_partition(due_.begin(), due_.end(), [&](const Due& due) {
    return !due.callback.is(callback) || (ms != 0 && due.interval != ms);
  });
  // Destroying a callback may also destroy objects that only it holds, and these may access this scope again. So the
  // callbacks are first moved to `ending`, which is destroyed at the end of this function.
  std::vector<Due> ending(std::make_move_iterator(from), std::make_move_iterator(due_.end()));
  due_.erase(from, due_.end());
  frames_.remove(callback);
}

bool Scope::waitsFor(const CallbackName& callback) const {
  return frames_.has(callback) || std::ranges::any_of(due_, [&](const Due& due) { return due.callback.is(callback); });
}

void Scope::end() {
  // As in stop(), the callbacks are destroyed at the end of this function.
  auto ending = std::exchange(due_, {});
  frames_.clear();
  paused_ = false;
}

void Scope::step(double ms) {
  if (paused_) return;
  auto self = refTo(this);  // a callback may release this scope
  now_ += ms;
  while (!paused_ && !due_.empty() && due_.front().at <= now_) {
    Due due = std::move(due_.front());
    due_.pop_front();
    if (due.left != 1 && due.callback)
      add({std::max(due.at, now_ - MADE_UP_FOR) + due.interval, due.interval, std::max(due.left - 1, -1),
           due.callback});
    due.callback.guarded();
  }
  if (!paused_) frames_();
}

void Scope::add(Due due) {
  auto place = std::ranges::upper_bound(due_, due.at, {}, &Due::at);
  due_.insert(place, std::move(due));
  listen();
}

void Scope::listen() {
  if (drive_ == BY_FRAMES) EnterFrameDriver::getIns()->regist(on<&Scope::frame>(this));
}

void Scope::frame() {
  step(EnterFrameDriver::frameSpaceTime);
  if (due_.empty() && frames_.size() == 0) EnterFrameDriver::getIns()->remove(on<&Scope::frame>(this));
}

void Scope::tick() { step(InnerLoop::nowMs() - now_); }
