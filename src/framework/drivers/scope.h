#pragma once
// One lifetime for a panel's showing, a fight, a mini-game: what was begun in it stands still with it and ends with it.
//   scope().after(300, on<&GachaPanel::reveal>(this));
// Its time is frame time, so it also stands still while the game is in the background.
#include <cstdint>

#include "runtime/core/callback.h"

class Scope : public Object {
 public:
  enum Drive { BY_FRAMES, BY_HAND };  // by hand: only step() moves it, for what must run alike at every frame rate
  explicit Scope(Drive drive = BY_FRAMES) : drive_(drive) {}

  // None of these calls inside the call. What is due in one step runs in the order of its times, then of its asking.
  void after(int ms, const Callback<>& callback);
  void every(int ms, const Callback<>& callback, int times = 0);  // 0: until stopped
  void eachSecond(const Callback<>& callback);                    // asking twice is asking once, here and below
  void eachFrame(const Callback<>& callback);
  void stop(const CallbackName& callback);  // all that was asked for this one
  bool waitsFor(const CallbackName& callback) const;

  void pause() { paused_ = true; }
  void resume() { paused_ = false; }
  bool paused() const { return paused_; }
  void end();  // forgets all; it can be used anew

  void step(double ms);                // one frame of that length
  double now() const { return now_; }  // milliseconds that it has run

 private:
  struct Due {
    double at;
    int interval, left;  // left below 0: endless
    Callback<> callback;
  };
  void add(Due due);
  void listen();
  void frame();
  std::deque<Due> due_;  // the next one first
  Callbacks<> frames_;
  double now_ = 0;
  Drive drive_;
  bool paused_ = false;
};
