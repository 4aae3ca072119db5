#pragma once
// A cooldown. It uses the runtime's clock, which isn't paused with the game, so cooldowns that depend on the game must
// be paused explicitly. A new cooldown is ready. One that is created inside an InnerLoop always uses that loop's clock,
// and is paused while the loop is resting, unless `runsOn` is true.
#include <cstdint>
#include <memory>

class Cooldowner {
 public:
  explicit Cooldowner(int otime, bool runsOn = false);

  int otime;           // full length, ms
  double speedup = 0;  // share by which the cooldown is shortened

  bool cooldown() const;  // true if the cooldown is ready
  int time() const;       // length after the speedup
  int leftTime() const;
  int passTime() const;
  double percent() const;  // elapsed share; 1 if the length is 0

  void activity();                     // starts the cooldown
  void quickCooldown();                // makes the cooldown ready immediately
  void quickCountDown(double second);  // sets the remaining time
  void quickCountDownSubMode(int ms);  // shortens the remaining time by `ms`
  void pause();
  void resume();
  bool paused = false;

 private:
  int64_t now() const;
  int64_t elapsed() const;
  std::shared_ptr<const double> clock_;
  int64_t start_, kept_ = 0;
};
