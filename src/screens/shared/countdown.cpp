/*
 * Formats the time left on the TimeCenter clock, computed anew in each call.
 */
#include "screens/shared/countdown.h"

#include "game/centers/session/time_center.h"
#include "game/model/qel_calendar.h"
#include "ui/texts/paster.h"

std::string countdownTo(int64_t second) {
  return Paster::secondFormat(double(std::max<int64_t>(0, second - TimeCenter::timestamp())));
}

std::string countdownToMidnight() {
  // The calendar works in milliseconds, the clock and the format in seconds.
  return Paster::secondFormat(QelCalendar::leftTomorrowSecond(TimeCenter::timestamp() * 1000) / 1000);
}
