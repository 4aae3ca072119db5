#include "game/centers/session/time_center.h"

#include <cstdlib>

#include "framework/drivers/clock_driver.h"
#include "framework/drivers/seconder.h"
#include "game/net/net_system.h"

int64_t TimeCenter::timestamp() { return ClockDriver::timestamp(); }

Ref<TimeCenter> TimeCenter::getIns() { return getInstanceOrCreate<TimeCenter>(); }

void TimeCenter::startTimeSynchro(const Callback<>& done, const Callback<>& refused) {
  leadThen_ = lead();
  NetSystem::getIns()->synchroTime(on<&TimeCenter::synchronised>(this, done), refused);
}

void TimeCenter::synchronised(const Callback<>& done, double seconds) {
  ClockDriver::getIns()->timestamp(Value(seconds).big());
  leadThen_ = lead();
  done();
}

int64_t TimeCenter::lead() { return Seconder::getSysTimestamp() - timestamp(); }

void TimeCenter::followDate() {
  constexpr int64_t ROUNDING = 2;
  bool parted = leadThen_ && std::abs(lead() - *leadThen_) > ROUNDING;
  if (parted && NetCenter::getIns()->idle()) startTimeSynchro();  // once, though a long frame calls this many times
}
