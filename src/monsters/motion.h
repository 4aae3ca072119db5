#pragma once
// Plays a list of steps on an object, with pause, resume and kill: poses, gaits, blows and flights.
//   motion->play(Motion::Steps{{0.2, {{{To::y(-50)}, Ease::cubicOut}}}}, on<&X::landed>(this));
// A step ends on time even when another tween has taken over all that it moves, so nobody waits for a blow in vain.
#include "runtime/time/tween.h"

class Motion : public Object {
 public:
  struct Move {
    std::vector<To> ends;
    Ease::Curve ease = Ease::quadOut;
    double seconds = 0;  // when it is done sooner than its step
  };
  struct Step {
    double seconds = 0;            // without time it ends as it begins, inside the call too
    std::vector<Move> moves = {};  // side by side
    Callback<> then = {};
  };
  using Steps = std::vector<Step>;
  // Asked anew as each step begins, so that a step sees the facing and the scale of that moment.
  using Script = std::function<Steps()>;

  explicit Motion(const Ref<Object>& target) : target_(target) {}
  ~Motion() override { kill(); }

  // Each takes the place of what plays, and ends a pause.
  void play(Script script, const Callback<>& done = {});
  void play(Steps steps, const Callback<>& done = {});
  void loop(Script script);  // some step of it must take time
  void kill();               // values stay, nothing is called

  void pause();
  void resume();
  bool running() const { return bool(script_); }  // also while it is paused

  Overwrite overwrite = Overwrite::NONE;
  bool rests = true;    // while the fight in which it plays does
  Callback<> onUpdate;  // after each change of the values

 private:
  void start(Script script, bool loops, const Callback<>& done);
  void beginStep();
  void endStep(const Callback<>& then, bool last);

  Weak<Object> target_;
  Script script_;
  Callback<> done_;
  std::vector<Ref<Tween>> tweens_;  // of this step
  size_t at_ = 0;
  int run_ = 0;  // each start and end is another
  bool loops_ = false, paused_ = false;
};
