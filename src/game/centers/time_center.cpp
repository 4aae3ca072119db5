/*
 * Passes on the time of the clock driver, without any state here.
 */
#include "game/centers/time_center.h"

#include "framework/clock_driver.h"

int64_t TimeCenter::timestamp() { return ClockDriver::timestamp(); }
