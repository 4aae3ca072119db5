#pragma once
// Day boundaries and weekdays of the game. What defaults to "now" takes the server's clock for day numbers and the
// device's clock for dates: with a wrong device clock they disagree.
#include "ui/texts/calendar.h"

class QelCalendar : public Calendar {
 public:
  static constexpr int TIMEOFFSET_JP = -540;
};
