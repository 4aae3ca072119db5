#include "game/centers/session/time_center.h"

#include <cstdlib>

#include "framework/drivers/clock_driver.h"
#include "framework/drivers/seconder.h"
#include "game/model/master.h"
#include "game/net/net_system.h"
#include "game/net/own_question.h"
#include "game/rules/future.h"

static constexpr int64_t ROUNDING = 2;  // seconds

int64_t TimeCenter::timestamp() { return ClockDriver::timestamp(); }

Ref<TimeCenter> TimeCenter::getIns() { return getInstanceOrCreate<TimeCenter>(); }

void TimeCenter::startTimeSynchro(const Callback<>& done, const Callback<>& refused) {
  leadThen_ = lead();
  NetSystem::getIns()->synchroTime(on<&TimeCenter::synchronised>(this, done), refused);
}

void TimeCenter::synchronised(const Callback<>& done, double seconds) {
  int64_t now = Value(seconds).big();
  bool back = now < timestamp() - ROUNDING;
  ClockDriver::getIns()->timestamp(now);
  leadThen_ = lead();
  if (back && Master) {  // the server corrects its record in the same way
    leaveTheFuture();
    // 0 triggers a request, because only the server knows the right time.
    for (auto& [timer, next] : Master->randomEventTimer) next = 0;
  }
  done();
}

int64_t TimeCenter::lead() { return Seconder::getSysTimestamp() - timestamp(); }

void TimeCenter::followDate() {
  bool parted = leadThen_ && std::abs(lead() - *leadThen_) > ROUNDING;
  // Only one request, even if a long frame calls this several times.
  if (parted && OwnQuestion::welcome()) startTimeSynchro();
}
