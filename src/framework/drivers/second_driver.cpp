/*
 * Adds up frame time and runs the callbacks for each tick that has passed. created() connects
 * frame() to EnterFrameDriver, pause() disconnects it and resume() reconnects it. The tick length
 * is kept at file level.
 */
#include "framework/drivers/second_driver.h"

#include <algorithm>

#include "framework/drivers/enter_frame_driver.h"

namespace {
double speedNow = 1;
int tickMs = 1000;
}  // namespace

Ref<SecondDriver> SecondDriver::getIns() { return getInstanceOrCreate<SecondDriver>(); }

double SecondDriver::speed() { return speedNow; }
void SecondDriver::speed(double seconds) {
  speedNow = seconds;
  tickMs = seconds > 0.001 ? int(std::min(seconds * 1000, 1e9)) : 1;  // 0 would cause an endless loop
}

void SecondDriver::created() {
  Singleton::created();
  EnterFrameDriver::getIns()->regist(on<&SecondDriver::frame>(this));
}

void SecondDriver::regist(const Callback<>& callback) {
  if (!callback) return;
  callbacks_.add(callback);
  callback();
}
void SecondDriver::remove(const CallbackName& callback) { callbacks_.remove(callback); }

void SecondDriver::pause() {
  paused_ = true;
  EnterFrameDriver::getIns()->remove(on<&SecondDriver::frame>(this));
}

void SecondDriver::resume() {
  paused_ = false;
  callbacks_();
  elapsed_ = 0;
  // A callback that ran just above may have paused the driver again.
  if (!paused_) EnterFrameDriver::getIns()->regist(on<&SecondDriver::frame>(this));
}

void SecondDriver::frame() {
  elapsed_ += int(EnterFrameDriver::frameSpaceTime);
  // At 1000 ms per tick, 2500 ms give two calls and leave 500. A callback that pauses ends the
  // loop early.
  while (elapsed_ > tickMs && !paused_) {
    elapsed_ -= tickMs;
    callbacks_();
  }
}
