#pragma once
// A cooldown on the runtime's clock, which runs on while the game is paused: pause those that must not. A new one is
// ready. One that is made inside an InnerLoop keeps to that loop, whoever reads it, and stands while that is resting,
// unless it `runsOn`.
#include <cstdint>
#include <memory>

class Cooldowner {
 public:
  explicit Cooldowner(int otime, bool runsOn = false);

  int otime;           // full length, ms
  double speedup = 0;  // share by which it is shorter

  bool cooldown() const;  // ready
  int time() const;       // length with speedup
  int leftTime() const;
  int passTime() const;
  double percent() const;  // passed share; 1 for a cooldown without length

  void activity();                     // starts now
  void quickCooldown();                // ready at once
  void quickCountDown(double second);  // so much is left
  void quickCountDownSubMode(int ms);  // moves on by so much
  void pause();
  void resume();
  bool paused = false;

 private:
  int64_t now() const;
  int64_t elapsed() const;
  std::shared_ptr<const double> clock_;
  int64_t start_, kept_ = 0;
};
