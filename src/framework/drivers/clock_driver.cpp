/*
 * Counts seconds and calls the callbacks filed under each one. Creating the instance hooks tick()
 * into SecondDriver.
 */
#include "framework/drivers/clock_driver.h"

#include <algorithm>

#include "framework/drivers/second_driver.h"

Ref<ClockDriver> ClockDriver::getIns() { return getInstanceOrCreate<ClockDriver>(); }
int64_t ClockDriver::timestamp() { return getIns()->timestamp_; }
void ClockDriver::timestamp(int64_t seconds) { timestamp_ = seconds; }

void ClockDriver::created() {
  Singleton::created();
  SecondDriver::getIns()->regist(on<&ClockDriver::tick>(this));
}

void ClockDriver::regist(int64_t timestamp, const Callback<>& callback, bool once) {
  if (!callback) return;
  // Removing first keeps a callback from being listed twice for one second; the latest `once`
  // applies.
  remove(timestamp, callback);
  timed_[timestamp].push_back({callback, once});
}

void ClockDriver::remove(int64_t timestamp, const Callback<>& callback) {
  auto at = timed_.find(timestamp);
  if (at == timed_.end()) return;
  std::erase_if(at->second, [&](auto& timed) { return timed.callback == callback; });
  if (at->second.empty()) timed_.erase(at);
}

void ClockDriver::removeTimestamp(int64_t timestamp) { timed_.erase(timestamp); }

void ClockDriver::tick() {
  auto second = ++timestamp_;
  if (!timed_.count(second)) return;
  auto due = timed_[second];  // a copy, because callbacks may change the table
  for (auto& [callback, once] : due) {
    // Looked up again for each callback, because an earlier one may have removed this second or a
    // single entry, which must then not be called.
    auto now = timed_.find(second);
    if (now == timed_.end()) return;
    auto same = [&callback = callback](auto& timed) { return timed.callback == callback; };
    if (std::none_of(now->second.begin(), now->second.end(), same)) continue;
    callback.guarded();
    // Uses the saved second, since the callback may have set the clock. Entries that stay run
    // again if the clock is set back and returns here.
    if (once) remove(second, callback);
  }
}
