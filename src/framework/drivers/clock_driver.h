#pragma once
// The server's time in whole seconds. The game sets it from replies, and each tick of SecondDriver adds one.
#include <map>
#include <vector>

#include "runtime/core/callback.h"

class ClockDriver : public Singleton {
 public:
  static Ref<ClockDriver> getIns();
  static Ref<ClockDriver> getInstance() { return getIns(); }

  static int64_t timestamp();  // a new clock starts at 1
  // Sets the clock without calling callbacks, not even those for the seconds that it skips.
  void timestamp(int64_t seconds);

  // Calls the callback when the clock reaches that second: once, or every time if `once` is false.
  void regist(int64_t timestamp, const Callback<>& callback, bool once = true);
  void remove(int64_t timestamp, const Callback<>& callback);
  void removeTimestamp(int64_t timestamp);

 protected:
  void created() override;

 private:
  struct Timed {
    Callback<> callback;
    bool once;
  };
  void tick();
  int64_t timestamp_ = 0;
  std::map<int64_t, std::vector<Timed>> timed_;
};
