#include "game/centers/session/time_center.h"

#include <cstdlib>

#include "framework/drivers/clock_driver.h"
#include "framework/drivers/seconder.h"
#include "game/model/master.h"
#include "game/net/background_request.h"
#include "game/net/net_system.h"
#include "game/rules/future_dates.h"

static constexpr int64_t ROUNDING = 2;  // seconds; smaller differences between two clocks are rounding errors

int64_t TimeCenter::timestamp() { return ClockDriver::timestamp(); }

Ref<TimeCenter> TimeCenter::getIns() { return getInstanceOrCreate<TimeCenter>(); }

void TimeCenter::startTimeSynchro(const Callback<>& done, const Callback<>& refused) {
  offsetAtSync_ = deviceOffset();
  NetSystem::getIns()->synchroTime(on<&TimeCenter::synchronised>(this, done), refused);
}

void TimeCenter::synchronised(const Callback<>& done, double seconds) {
  int64_t now = Value(seconds).big();
  bool back = now < timestamp() - ROUNDING;
  ClockDriver::getIns()->timestamp(now);
  offsetAtSync_ = deviceOffset();
  if (back && Master) {  // corrects dates in the future, as the server does in its own record
    clampFutureDates();
    // Setting the time of the next random event to 0 triggers a request, because only the server has the right time.
    for (auto& [timer, next] : Master->randomEventTimer) next = 0;
  }
  done();
}

int64_t TimeCenter::deviceOffset() { return Seconder::getSysTimestamp() - timestamp(); }

void TimeCenter::resyncIfDateChanged() {
  bool drifted = offsetAtSync_ && std::abs(deviceOffset() - *offsetAtSync_) > ROUNDING;
  // Several calls in a long frame send only one request, because allowed() returns false while a request is in transit.
  if (drifted && BackgroundRequest::allowed()) startTimeSynchro();
}
