#include "framework/drivers/seconder.h"

#include "runtime/date.h"

int64_t Seconder::getSysTimeStampMS() { return nowMs(); }
int64_t Seconder::getSysTimestamp() { return nowMs() / 1000; }
