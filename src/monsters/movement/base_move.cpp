/*
 * Plays a monster's entrance on its container and then hands over to the gait of a subclass.
 * init() must come first; startWithAction() sets entering_ and starts one entrance, whose end
 * calls actionToStart(). Until then start() and stop() do nothing, and a callback given to
 * stopWithFunction() waits in whenStopComplete_. A subclass reports through stopComplete() that it
 * has settled, which releases that callback.
 */
#include "monsters/movement/base_move.h"

#include "framework/frames/bit_sprite.h"
#include "game/model/game_sound.h"
#include "monsters/attacks/fighter.h"
#include "monsters/motion.h"
#include "runtime/time/inner_loop.h"
#include "ui/sound/sound_center.h"

namespace {
constexpr double SKY = -500;
constexpr double HEAVY = Fighter::OSCALE * 1.2;  // monsters with a larger scale shake the ground when they land
}  // namespace

void BaseMove::init(const Ref<Container>& target, double settleScale) {
  target_ = target;
  scale = settleScale;
  motion_ = make<Motion>(target);
  motion_->rests = false;  // runs on while a cast show pauses the battle, so that the caster comes to rest
}

MonView& BaseMove::mon() const {
  auto view = dynamic_cast<MonView*>(target_->parent());
  if (!view) throw std::logic_error("BaseMove: legs belong to the container of a MonView");
  return *view;
}

void BaseMove::startWithAction(const std::string& action) {
  if (!target_) return;
  // Comes before the entrances because the flights take -high as their goal.
  setHigh();
  readyActioning = entering_ = true;
  if (action == "flyDown" || action == "flyUp") {
    bool down = action == "flyDown";
    target_->y = down ? SKY : 0;
    motion_->play(Motion::Steps{{down ? 0.5 : 0.3, {{{To::y(-high)}, down ? Ease::sineOut : Ease::cubicInOut}}}},
                  on<&BaseMove::actionToStart>(this));
  } else if (action == "jumpOut" || action == "jumpOut2" || action == "jumpOut3") {
    jumpOut(action == "jumpOut" ? 50 : action == "jumpOut2" ? 80 : 110);
  } else if (action == "drop") {
    drop();
  } else if (action == "flyFromR" || action == "flyFromL") {
    flyFrom(action == "flyFromR" ? 240 : -240);
  } else {
    readyActioning = entering_ = false;
  }
}

void BaseMove::jumpOut(double height) {
  // The stretch is relative to the present scale and ends on it: a base of 1 goes to 1.1, 0.9 at
  // the top of the jump, and back to 1.
  double base = target_->scaleY;
  target_->y = 0;
  target_->scaleY = base + 0.1;
  target_->alpha = 0.3;
  motion_->play(Motion::Steps{{0.2, {{{To::alpha(1), To::y(-height), To::scaleY(base - 0.1)}, Ease::sineOut}}},
                              {0.2, {{{To::y(0), To::scaleY(base)}, Ease::sineIn}}}},
                on<&BaseMove::actionToStart>(this));
}

void BaseMove::drop() {
  double base = target_->scaleY;
  target_->y = SKY;
  target_->scaleY = base + 0.3;
  // land() is the step's own callback, so the shake comes before actionToStart() lets the gait
  // begin.
  motion_->play(Motion::Steps{{1, {{{To::y(0), To::scaleY(base)}, Ease::sineIn}}, on<&BaseMove::land>(this, 6, 0.8)}},
                on<&BaseMove::actionToStart>(this));
}

void BaseMove::flyFrom(double side) {
  target_->x = side;
  target_->y = -300;
  landed_ = false;
  // Called once by hand to bring the shadow to the side at once, without waiting for the first
  // update of the motion.
  glideIn();
  motion_->onUpdate = on<&BaseMove::glideIn>(this);
  motion_->play(Motion::Steps{{1.5, {{{To::x(0)}}, {{To::y(0)}, Ease::bounceOut}}}},
                on<&BaseMove::actionToStart>(this));
}

void BaseMove::glideIn() {
  if (auto& shadow = mon().shadow) shadow->x = target_->x;
  // The bounce brings y close to 0 more than once; landed_ lets only the first touch count as the
  // landing.
  if (target_->y > -7 && !std::exchange(landed_, true)) land(11, 0.9);
}

void BaseMove::land(double shake, double damping) {
  if (target_->scaleX <= HEAVY) return;
  SoundCenter::getIns()->play(GameSound::soundName("effect_fall"));
  mon().shakeGround(shake, damping);
}

void BaseMove::actionToStart() {
  // Motion keeps onUpdate when a run ends, so without this the gait's own steps would go on
  // calling glideIn().
  motion_->onUpdate = {};
  readyActioning = entering_ = false;
  start();
  // A stop that was asked for during the entrance is made up for here. start() goes first, since
  // legs at rest may never report that they have stopped.
  if (whenStopComplete_) stop();
}

void BaseMove::start() {
  if (!busy()) run();
}

void BaseMove::stop() {
  if (!busy()) settle();
}

void BaseMove::stopWithFunction(const Callback<>& onStop) {
  // Stored before stop(), because settling may finish within that call. A newer callback replaces
  // one that still waits.
  whenStopComplete_ = onStop;
  stop();
}

// Emptied before the call, so that the callback runs once and can itself ask for another stop.
void BaseMove::stopComplete() { std::exchange(whenStopComplete_, {})(); }

bool BaseMove::isStopCompletely() const { return !motion_ || !motion_->running(); }

void BaseMove::pause(bool lock) {
  lockPause = lockPause || lock;
  if (motion_) motion_->pause();
}

void BaseMove::resume(bool lock) {
  if (lockPause && !lock) return;
  lockPause = false;
  auto fight = InnerLoop::entered();
  // This motion does not rest with the battle by itself, so legs resumed while the battle rests
  // are paused again here.
  if (motion_) fight && fight->resting ? motion_->pause() : motion_->resume();
}

void BaseMove::dispose() {
  if (motion_) motion_->kill();
  // A waiting callback is dropped without being called. With target_ empty, busy() holds, so later
  // calls of start() and stop() do nothing.
  whenStopComplete_ = {};
  target_ = nullptr;
}
