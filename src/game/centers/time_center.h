#pragma once
// Keeps the game's clock in step with the server's.
#include "runtime/object.h"

class TimeCenter : public Singleton {
 public:
  static int64_t timestamp();  // seconds; every countdown and day check reads it
};
