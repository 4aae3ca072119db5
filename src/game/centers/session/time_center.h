#pragma once
// The server's time, as calculated by the game.
#include <optional>

#include "runtime/core/callback.h"

class TimeCenter : public Singleton {
 public:
  static int64_t timestamp();  // in seconds; used by all countdowns and day checks

  static Ref<TimeCenter> getIns();
  void startTimeSynchro(const Callback<>& done = {}, const Callback<>& refused = {});
  // Called every second. Requests the server's time again if the device's date and the game's clock have drifted apart.
  // That happens because the game's clock stops during a standby, and when the device's date is corrected.
  void resyncIfDateChanged();

 private:
  void synchronised(const Callback<>& done, double seconds);
  static int64_t deviceOffset();         // seconds from the game's clock to the device's date
  std::optional<int64_t> offsetAtSync_;  // deviceOffset() at the last synchronisation
};
