#include "server/server_clock.h"

#include "framework/drivers/clock_driver.h"
#include "ui/texts/calendar.h"

void ServerClock::set(int64_t ms, int zone) {
  setNowMs(ms);  // this time stays the same until the next call, because the server runs no game loop
  ClockDriver::getIns()->timestamp(ms / 1000);
  Calendar::GLOBAL_TIMEOFFSET = zone;
}

int64_t ServerClock::ms() { return nowMs(); }
int64_t ServerClock::seconds() { return ClockDriver::timestamp(); }
int ServerClock::dayOf(int64_t ms) { return Calendar::getDayNumber(ms); }
int64_t ServerClock::midnight() { return seconds() + Calendar::leftTomorrowSecond(ms()) / 1000 - DAY; }

int64_t ServerClock::todayAt(const std::string& time) {
  auto colon = time.find(':');
  return midnight() + std::stoi(time) * HOUR + (colon == time.npos ? 0 : std::stoi(time.substr(colon + 1)) * MINUTE);
}
