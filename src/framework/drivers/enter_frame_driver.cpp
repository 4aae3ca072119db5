#include "framework/drivers/enter_frame_driver.h"

#include "runtime/loop.h"

Ref<EnterFrameDriver> EnterFrameDriver::getIns() { return getInstanceOrCreate<EnterFrameDriver>(); }

void EnterFrameDriver::created() {
  Singleton::created();
  startup();
}

void EnterFrameDriver::startup() {
  Loop::at(Loop::FRAME).add(on<&EnterFrameDriver::tick>(this));
  last_ = clockMs();
}

void EnterFrameDriver::regist(const Callback<>& callback) {
  if (callback) callbacks_.add(callback);
}
void EnterFrameDriver::remove(const CallbackName& callback) { callbacks_.remove(callback); }
void EnterFrameDriver::pause() { Loop::at(Loop::FRAME).remove(on<&EnterFrameDriver::tick>(this)); }

void EnterFrameDriver::resume() {
  startup();
  tick();
}

void EnterFrameDriver::tick() {
  uint32_t now = clockMs();
  frameSpaceTime = now - last_;
  ++frame;
  callbacks_();
  last_ = now;
}
