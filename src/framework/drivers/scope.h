#pragma once
// Delayed and repeated calls. All calls of a Scope are paused together and end together.
//
//   Does it end with a panel or a battle?  scope().after(300, on<&GachaPanel::reveal>(this));
//   Otherwise:                             Caller::delayCall(on<&Arrival::run>(this), 300);
//
// Panels, skills and mini-games have a scope(). It counts frame time, so it is also paused while the game is in the
// background. Caller's calls aren't paused; in a battle they belong to the battle, and end with it.
//
// Other classes for time: EnterFrameDriver and SecondDriver call back every frame and every second, and ClockDriver
// counts the server's seconds. Oncer avoids doing the same work twice in a frame. Cooldowner and Jumper never call
// back; they are only queried.
#include <cstdint>

#include "runtime/core/callback.h"

class Scope : public Object {
 public:
  enum Drive {
    BY_FRAMES,
    BY_CLOCK  // uses the clock of the loop in which the scope is created
  };
  explicit Scope(Drive drive = BY_FRAMES) : drive_(drive) {}

  // None of these functions calls back immediately. Calls that are due in the same step run in the order of their
  // times, then in the order of their requests. After a long gap, only the missed calls of the last seconds are made.
  void after(int ms, const Callback<>& callback);
  void every(int ms, const Callback<>& callback, int times = 0);  // 0: until stopped
  void eachSecond(const Callback<>& callback);  // a callback that is already registered isn't added again
  void eachFrame(const Callback<>& callback);
  // Cancels all calls of this callback, or only those with that interval.
  void stop(const CallbackName& callback, int ms = 0);
  bool waitsFor(const CallbackName& callback) const;

  void pause() { paused_ = true; }
  void resume() { paused_ = false; }
  bool paused() const { return paused_; }
  void end();  // cancels everything; the scope can be used again

  double now() const { return now_; }  // milliseconds for which the scope has run

 protected:
  void created() override;

 private:
  struct Due {
    double at;
    int interval, left;  // interval: ms between two calls; left: remaining calls, below 0 if endless
    Callback<> callback;
  };
  void add(Due due);
  void step(double ms);
  void listen();
  void frame();
  void tick();
  std::deque<Due> due_;  // the pending calls, sorted by time
  Callbacks<> frames_;
  double now_ = 0;
  Drive drive_;
  bool paused_ = false;
};
