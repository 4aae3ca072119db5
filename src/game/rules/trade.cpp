#include "game/rules/trade.h"

#include "framework/drivers/clock_driver.h"
#include "game/model/master.h"
#include "game/model/qel_calendar.h"

bool onOffer(const Value& good) {
  auto today = QelCalendar::getShowDate(ClockDriver::timestamp() * 1000);
  int age = Master->passDay() - 1;
  return good["month"].whole(today.month) == today.month && good["day"].whole(today.day) == today.day &&
         age <= good["beforeDay"].whole(age);
}
