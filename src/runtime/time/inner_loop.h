#pragma once
// A loop inside the loop, for what must run alike at every frame rate, drawn or not: a fight. It has a clock and a
// source of chance of its own, and all its frames have the same length.
//
// While it is entered, ordinary code belongs to it: tweens, timers and delayed calls, cooldowns, frame handlers and
// bitmap clips that are begun take its time and end with it, and uniform() draws from its seed. Its own steps enter it;
// whoever comes from outside says so, and what lies outside (a screen, a sound) leaves it when it is called:
//   InnerLoop::Inside inside(fight);          InnerLoop::Outside outside;
// Vector clips, sounds, loads and clockMs() never belong to it.
//
// Its second clock, by which cooldowns go, stands while it is `resting`, though its frames go on.
#include <random>

#include "runtime/time/loop.h"

class InnerLoop : public Object {
 public:
  static constexpr double FRAME_MS = 1000.0 / Loop::FRAME_RATE;
  explicit InnerLoop(uint64_t seed) : chance_(seed) {}
  ~InnerLoop() override;

  void step();        // one frame
  void run();         // from now on it keeps pace with the loop around it
  void end();         // all that runs in it is dropped, and it never steps again
  double speed = 1;   // of that pace
  bool held = false;  // it stands still meanwhile
  bool resting = false;
  int frame() const { return frame_; }

  class Inside {
   public:
    explicit Inside(Ref<InnerLoop> loop);
    Inside(const Inside&) = delete;
    ~Inside();

   private:
    Ref<InnerLoop> loop_;
    InnerLoop* before_;
  };
  struct Outside : Inside {
    Outside() : Inside(nullptr) {}
  };

  // For the services that follow the entered loop; without one they get the outer loop's.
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
  // Both stay readable.
  Ref<const double> clock() const { return now_; }
  Ref<const double> playClock() const { return played_; }  // the second
  std::mt19937_64& chance() { return chance_; }

 private:
  friend class Loop;
  void keepPace();
  Ref<double> now_ = std::make_shared<double>(1), played_ = std::make_shared<double>(1);
  int frame_ = 0, rested_ = 0;
  double last_ = 0, owed_ = 0;  // the outer clock, and how far this one is behind it
  bool ended_ = false, stepping_ = false;
  std::mt19937_64 chance_;
  Callbacks<> phases_[Loop::PHASES];
  std::vector<Weak<Dispatcher>> frameListeners_;
  std::vector<Ref<Object>> released_;
  std::vector<std::pair<const std::type_info*, Ref<Object>>> services_;
};
