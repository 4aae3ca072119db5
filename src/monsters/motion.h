#pragma once
// Plays a list of animation steps on an object, with pause, resume and kill. Used for poses, walking, attacks and
// bullets.
//   motion->play(Motion::Steps{{0.2, {{{To::y(-50)}, Ease::cubicOut}}}}, on<&X::landed>(this));
// A step ends on time even if another tween has overwritten all of its properties, so the callbacks always come.
#include "runtime/time/tween.h"

class Motion : public Object {
 public:
  struct Move {
    std::vector<To> ends;
    Ease::Curve ease = Ease::quadOut;
    double seconds = 0;  // 0: the move takes as long as its step
  };
  struct Step {
    double seconds = 0;            // 0: the step ends at once, possibly before play() returns
    std::vector<Move> moves = {};  // all moves run at the same time
    Callback<> then = {};
  };
  using Steps = std::vector<Step>;
  // Called again at the beginning of each step, so that the step uses the current facing and scale.
  using Script = std::function<Steps()>;

  explicit Motion(const Ref<Object>& target) : target_(target) {}
  ~Motion() override { kill(); }

  // Each call replaces the steps that are playing, and ends a pause.
  void play(Script script, const Callback<>& done = {});
  void play(Steps steps, const Callback<>& done = {});
  void loop(Script script);  // at least one step must have a duration
  void kill();               // leaves the values as they are and calls no callbacks

  void pause();
  void resume();
  bool running() const { return bool(script_); }  // also true during a pause

  Overwrite overwrite = Overwrite::NONE;
  bool rests = true;    // true: the animation pauses together with the battle in which it plays
  Callback<> onUpdate;  // called after each change of the values

 private:
  void start(Script script, bool loops, const Callback<>& done);
  void beginStep();
  void endStep(const Callback<>& then, bool last);

  Weak<Object> target_;
  Script script_;
  Callback<> done_;
  std::vector<Ref<Tween>> tweens_;  // the tweens of the current step
  size_t at_ = 0;
  int run_ = 0;  // changes with every start and end, so that endStep() notices if a callback has started something else
  bool loops_ = false, paused_ = false;
};
