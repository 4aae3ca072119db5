/*
 * Reads the device's clock; the division by 1000 drops the milliseconds.
 */
#include "framework/drivers/seconder.h"

#include "runtime/time/date.h"

int64_t Seconder::getSysTimeStampMS() { return nowMs(); }
int64_t Seconder::getSysTimestamp() { return nowMs() / 1000; }
