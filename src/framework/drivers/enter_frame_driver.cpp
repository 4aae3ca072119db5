/*
 * Measures the time since the last tick, then runs the callbacks, with one driver for each loop.
 */
#include "framework/drivers/enter_frame_driver.h"

#include "runtime/time/inner_loop.h"

Ref<EnterFrameDriver> EnterFrameDriver::getIns() { return InnerLoop::service<EnterFrameDriver>(); }

void EnterFrameDriver::created() {
  Singleton::created();
  startup();
}

void EnterFrameDriver::startup() {
  InnerLoop::at(Loop::FRAME).add(on<&EnterFrameDriver::tick>(this));
  last_ = uint32_t(uint64_t(InnerLoop::nowMs()));
}

void EnterFrameDriver::regist(const Callback<>& callback) {
  if (callback) callbacks_.add(callback);
}
void EnterFrameDriver::remove(const CallbackName& callback) { callbacks_.remove(callback); }
void EnterFrameDriver::pause() { InnerLoop::at(Loop::FRAME).remove(on<&EnterFrameDriver::tick>(this)); }

void EnterFrameDriver::resume() {
  // Resets `last_`, so the paused time doesn't show up as one long frame.
  startup();
  tick();
}

void EnterFrameDriver::tick() {
  uint32_t now = uint32_t(uint64_t(InnerLoop::nowMs()));
  // Unsigned subtraction stays right when the 32-bit time wraps. The old value is kept because all
  // drivers share frameSpaceTime, and an inner loop must restore it.
  uint32_t outer = std::exchange(frameSpaceTime, now - last_);
  ++frame;
  callbacks_();
  if (InnerLoop::entered()) frameSpaceTime = outer;
  last_ = now;
}
