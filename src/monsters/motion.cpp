/*
 * Runs a script step by step with tweens on a target that it holds weakly. beginStep() asks the
 * script for its steps, starts a tween for each move and adds one without ends as the step's
 * clock. When the clock completes, endStep() goes on to the next step, back to the first in a
 * loop, or to the end of the run.
 */
#include "monsters/motion.h"

void Motion::play(Script script, const Callback<>& done) { start(std::move(script), false, done); }

void Motion::play(Steps steps, const Callback<>& done) {
  play([steps = std::move(steps)] { return steps; }, done);
}

void Motion::loop(Script script) { start(std::move(script), true, {}); }

void Motion::start(Script script, bool loops, const Callback<>& done) {
  kill();
  script_ = std::move(script);
  loops_ = loops;
  done_ = done;
  at_ = 0;
  beginStep();
}

void Motion::kill() {
  ++run_;
  script_ = {};
  done_ = {};
  paused_ = false;
  for (auto& one : std::exchange(tweens_, {})) one->kill();
}

void Motion::pause() {
  paused_ = true;
  for (auto& one : tweens_) one->pause();
}

void Motion::resume() {
  paused_ = false;
  for (auto& one : tweens_) one->resume();
}

void Motion::beginStep() {
  auto target = target_.lock();
  // If the target is gone there are no steps, so the run ends through kill() and done is not
  // called.
  auto steps = target ? script_() : Steps();
  if (at_ >= steps.size()) return kill();
  auto& step = steps[at_];
  tweens_.clear();
  for (auto& move : step.moves)
    tweens_.push_back(tween(target, move.seconds > 0 ? move.seconds : step.seconds, std::move(move.ends),
                            {.ease = move.ease, .rests = rests, .overwrite = overwrite}));
  Callback<> end = on<&Motion::endStep>(this, step.then, at_ + 1 == steps.size());
  if (step.seconds <= 0) return end();
  tweens_.push_back(tween(target, step.seconds, {},
                          {.rests = rests, .overwrite = Overwrite::NONE, .onUpdate = onUpdate, .onComplete = end}));
  if (paused_) pause();  // pauses the new tweens if the callback of the previous step has called pause()
}

void Motion::endStep(const Callback<>& then, bool last) {
  int run = run_;
  then.guarded();
  if (run != run_) return;
  if (last && !loops_) {
    // Copied because kill() clears done_. It is called last, when this run is fully over, so that
    // it can start the next one.
    auto done = done_;
    kill();
    return done();
  }
  at_ = last ? 0 : at_ + 1;
  beginStep();
}
