#pragma once
// Dates of the game: days and weekdays. By default, day numbers use the server's clock and dates use the device's
// clock, so they differ if the device's clock is wrong.
#include "ui/texts/calendar.h"

class QelCalendar : public Calendar {
 public:
  static constexpr int TIMEOFFSET_JP = -540;
};
