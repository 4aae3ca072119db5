#pragma once
// The server's time, as far as the game knows it.
#include <optional>

#include "runtime/core/callback.h"

class TimeCenter : public Singleton {
 public:
  static int64_t timestamp();  // seconds; every countdown and day check reads it

  static Ref<TimeCenter> getIns();
  void startTimeSynchro(const Callback<>& done = {}, const Callback<>& refused = {});
  // Each second: the game's clock stands still while the computer sleeps, and a date can be corrected. When the
  // device's date parts from the clock, the server is asked for its time again.
  void followDate();

 private:
  void synchronised(const Callback<>& done, double seconds);
  static int64_t lead();             // of the device's date over the game's clock
  std::optional<int64_t> leadThen_;  // when the server was asked last
};
