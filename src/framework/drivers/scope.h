#pragma once
// Time. Whatever waits or ticks does so in a Scope: one lifetime, whose calls stand still together and end together.
//
//   Does it end with a panel or a fight?  scope().after(300, on<&GachaPanel::reveal>(this));
//   Else:                                 Caller::delayCall(on<&Arrival::run>(this), 300);
//
// Panels, skills and mini-games have a scope(), in frame time, which also stands still while the game is in the
// background. Caller's runs on; in a fight it is the fight's, and ends with it.
//
// The others don't wait: EnterFrameDriver and SecondDriver are the game's beat, ClockDriver counts the server's seconds
// on it, Oncer spares work that was already done in a frame, and Cooldowner and Jumper only answer when they are asked.
#include <cstdint>

#include "runtime/core/callback.h"

class Scope : public Object {
 public:
  enum Drive {
    BY_FRAMES,
    BY_CLOCK  // of the loop in which it is made
  };
  explicit Scope(Drive drive = BY_FRAMES) : drive_(drive) {}

  // None of these calls inside the call. What is due in one step runs in the order of its times, then of its asking.
  // After a long gap the last seconds are made up for, not the whole night.
  void after(int ms, const Callback<>& callback);
  void every(int ms, const Callback<>& callback, int times = 0);  // 0: until stopped
  void eachSecond(const Callback<>& callback);                    // asking twice is asking once, here and below
  void eachFrame(const Callback<>& callback);
  void stop(const CallbackName& callback, int ms = 0);  // all that was asked for this one, or only at that interval
  bool waitsFor(const CallbackName& callback) const;

  void pause() { paused_ = true; }
  void resume() { paused_ = false; }
  bool paused() const { return paused_; }
  void end();  // forgets all; it can be used anew

  double now() const { return now_; }  // milliseconds that it has run

 protected:
  void created() override;

 private:
  struct Due {
    double at;
    int interval, left;  // left below 0: endless
    Callback<> callback;
  };
  void add(Due due);
  void step(double ms);
  void listen();
  void frame();
  void tick();
  std::deque<Due> due_;  // the next one first
  Callbacks<> frames_;
  double now_ = 0;
  Drive drive_;
  bool paused_ = false;
};
