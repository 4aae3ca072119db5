#pragma once
// The server's time, as far as the game knows it.
#include "runtime/callback.h"

class TimeCenter : public Singleton {
 public:
  static int64_t timestamp();  // seconds; every countdown and day check reads it

  static Ref<TimeCenter> getIns();
  void startTimeSynchro(const Callback<>& done = {}, const Callback<>& refused = {});

 private:
  void synchronised(const Callback<>& done, double seconds);
};
