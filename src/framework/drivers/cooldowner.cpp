/*
 * Derives everything from a start time, or from the stored elapsed time `kept_` while paused, so
 * no timer is needed.
 */
#include "framework/drivers/cooldowner.h"

#include <algorithm>

#include "runtime/time/inner_loop.h"

Cooldowner::Cooldowner(int otime, bool runsOn) : otime(otime), start_(-int64_t(otime)) {
  if (auto inner = InnerLoop::entered()) clock_ = runsOn ? inner->clock() : inner->playClock();
}

int64_t Cooldowner::now() const { return clock_ ? int64_t(*clock_) : clockMs(); }
int64_t Cooldowner::elapsed() const { return paused ? kept_ : now() - start_; }
int Cooldowner::time() const { return int(otime * (1 - speedup)); }
int Cooldowner::leftTime() const { return int(std::max<int64_t>(time() - elapsed(), 0)); }
int Cooldowner::passTime() const { return int(std::min<int64_t>(elapsed(), time())); }
double Cooldowner::percent() const { return time() > 0 ? double(passTime()) / time() : 1; }
// The comparison is strict: at exactly time() nothing is left, but the cooldown is ready only
// afterwards.
bool Cooldowner::cooldown() const { return !(paused && leftTime() > 0) && now() - start_ > time(); }

void Cooldowner::activity() { start_ = now(); }

void Cooldowner::quickCooldown() {
  start_ = -int64_t(otime);
  kept_ = otime;
}

// Sets both values, so it works paused or running: otime 5000 and 2 seconds give 3000 elapsed.
void Cooldowner::quickCountDown(double second) {
  kept_ = int64_t(otime - 1000 * second);
  start_ = now() - kept_;
}

void Cooldowner::quickCountDownSubMode(int ms) {
  if (paused)
    kept_ += ms;
  else
    start_ -= ms;
}

void Cooldowner::pause() {
  if (paused || cooldown()) return;
  kept_ = elapsed();
  paused = true;
}

// Moves the start so that the pause doesn't count: 3000 elapsed, resumed at 10000, gives a start
// of 7000.
void Cooldowner::resume() {
  if (!paused) return;
  start_ = now() - kept_;
  paused = false;
}
