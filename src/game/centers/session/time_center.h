#pragma once
// The server's time, as far as the game knows it.
#include "runtime/object.h"

class TimeCenter : public Singleton {
 public:
  static int64_t timestamp();  // seconds; every countdown and day check reads it
};
