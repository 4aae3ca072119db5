/*
 * Passes the application's activate and deactivate events on to two separate callback lists.
 * Nothing is passed on until startup() has attached the handlers, but callbacks can be registered
 * before that. Registering doesn't report the current state; a callback first runs at the next
 * change.
 */
#include "framework/drivers/activity_driver.h"

#include "runtime/core/log.h"
#include "runtime/system/application.h"

Ref<ActivityDriver> ActivityDriver::getIns() { return getInstanceOrCreate<ActivityDriver>(); }

void ActivityDriver::startup() {
  auto application = Application::getIns();
  application->addEventListener(Event::ACTIVATE, on<&ActivityDriver::activityHandler>(this));
  application->addEventListener(Event::DEACTIVATE, on<&ActivityDriver::deactivityHandler>(this));
}

// Empty callbacks are skipped here and in registOut(), so regist() can be given just one of the
// two.
void ActivityDriver::registIn(const Callback<>& callback) {
  if (callback) in_.add(callback);
}
void ActivityDriver::registOut(const Callback<>& callback) {
  if (callback) out_.add(callback);
}
void ActivityDriver::removeIn(const Callback<>& callback) { in_.remove(callback); }
void ActivityDriver::removeOut(const Callback<>& callback) { out_.remove(callback); }

void ActivityDriver::regist(const Callback<>& inCallback, const Callback<>& outCallback) {
  registIn(inCallback);
  registOut(outCallback);
}
void ActivityDriver::remove(const Callback<>& inCallback, const Callback<>& outCallback) {
  removeIn(inCallback);
  removeOut(outCallback);
}

void ActivityDriver::activityHandler() {
  noteLine("激活");
  in_();
}
void ActivityDriver::deactivityHandler() {
  noteLine("睡眠");
  out_();
}
