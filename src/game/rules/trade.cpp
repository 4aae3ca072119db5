#include "game/rules/trade.h"

#include "framework/drivers/clock_driver.h"
#include "game/model/master.h"
#include "game/model/qel_calendar.h"
#include "game/tables/trade_rows.h"

bool onOffer(const PayRow& good) {
  auto today = QelCalendar::getShowDate(ClockDriver::timestamp() * 1000);
  return (!good.month || good.month == today.month) && (!good.day || good.day == today.day) &&
         (good.beforeDay == -1 || Master->passDay() - 1 <= good.beforeDay);
}
