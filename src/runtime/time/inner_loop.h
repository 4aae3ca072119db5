#pragma once
// A loop inside the main loop, for a battle, which must run the same at every frame rate, with or without drawing. It
// has its own clock and random numbers, and all its frames have the same length.
//
// While an InnerLoop is entered, tweens, timers, delayed calls, cooldowns, frame handlers and bitmap clips that are
// started use its clock and end with it, and uniform() returns its random numbers. step() enters the loop
// automatically. Code that is called from elsewhere must enter it. Code that belongs outside, such as a screen or a
// sound, leaves it:
//   InnerLoop::EnterLoop inside(fight);          InnerLoop::LeaveLoop outside;
// Vector clips, sounds, loads and clockMs() never belong to an InnerLoop.
//
// A second clock, playClock(), is used for cooldowns. It is paused while `resting` is true, although frames go on.
#include <random>

#include "runtime/time/loop.h"

class InnerLoop : public Object {
 public:
  static constexpr double FRAME_MS = 1000.0 / Loop::FRAME_RATE;
  explicit InnerLoop(uint64_t seed) : rng_(seed) {}
  ~InnerLoop() override;

  void step();          // runs one frame
  void run();           // from now on, steps together with the outer loop
  void end();           // ends everything that runs in the loop, for good
  double speed = 1;     // speed of the loop's clock, relative to the outer loop
  bool paused = false;  // stops the frames that run() has started
  bool resting = false;
  int frame() const { return frame_; }

  class EnterLoop {
   public:
    explicit EnterLoop(Ref<InnerLoop> loop);
    EnterLoop(const EnterLoop&) = delete;
    ~EnterLoop();

   private:
    Ref<InnerLoop> loop_;
    InnerLoop* before_;
  };
  struct LeaveLoop : EnterLoop {
    LeaveLoop() : EnterLoop(nullptr) {}
  };

  // For services that belong to the entered loop. If no InnerLoop is entered, these use the main loop.
  static InnerLoop* entered();
  static double nowMs();
  static Callbacks<>& at(Loop::Phase phase);
  template <class T>
  static Ref<T> service() {
    auto loop = entered();
    if (!loop) return Singleton::getInstanceOrCreate<T>();
    for (auto& [type, one] : loop->services_)
      if (*type == typeid(T)) return std::static_pointer_cast<T>(one);
    auto fresh = Maker::make<T>(false);
    loop->services_.emplace_back(&typeid(T), fresh);
    return fresh;
  }
  // Both clocks can still be read after the loop is destroyed.
  Ref<const double> clock() const { return now_; }
  Ref<const double> playClock() const { return played_; }  // the clock for cooldowns
  std::mt19937_64& rng() { return rng_; }

 private:
  friend class Loop;
  void keepPace();
  Ref<double> now_ = std::make_shared<double>(1), played_ = std::make_shared<double>(1);
  int frame_ = 0, rested_ = 0;
  double last_ = 0, owed_ = 0;  // last_: the outer clock at the last call; owed_: how far this loop is behind
  bool ended_ = false, stepping_ = false;
  std::mt19937_64 rng_;
  Callbacks<> phases_[Loop::PHASES];
  std::vector<Weak<Dispatcher>> frameListeners_;
  std::vector<Ref<Object>> released_;
  std::vector<std::pair<const std::type_info*, Ref<Object>>> services_;
};
