#include "game/centers/session/time_center.h"

#include "framework/drivers/clock_driver.h"
#include "game/net/net_system.h"

int64_t TimeCenter::timestamp() { return ClockDriver::timestamp(); }

Ref<TimeCenter> TimeCenter::getIns() { return getInstanceOrCreate<TimeCenter>(); }

void TimeCenter::startTimeSynchro(const Callback<>& done, const Callback<>& refused) {
  NetSystem::getIns()->synchroTime(on<&TimeCenter::synchronised>(this, done), refused);
}

void TimeCenter::synchronised(const Callback<>& done, double seconds) {
  ClockDriver::getIns()->timestamp(Value(seconds).big());
  done();
}
