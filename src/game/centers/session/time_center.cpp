#include "game/centers/session/time_center.h"

#include "framework/drivers/clock_driver.h"

int64_t TimeCenter::timestamp() { return ClockDriver::timestamp(); }
