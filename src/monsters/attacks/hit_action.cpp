/*
 * Turns an action id into a short sequence of tweened steps that move and stretch a monster's
 * body. The functions below build the steps from a Stance, and MOTIONS finds the function for an
 * id. start() plays the sequence on the container: the step with the blow leads to onHit, and the
 * end leads through stop() to onComplete.
 */
#include "monsters/attacks/hit_action.h"

#include "monsters/mon_view.h"
#include "monsters/motion.h"

namespace {
using Steps = Motion::Steps;
using namespace Ease;

struct Stance {
  double ahead;  // the direction in which the monster faces along x: 1 or -1
  double scale;
  Callback<> blow;

  // The body rests at x 0 with its normal scale. leanBack() returns it there, so a sequence with
  // leanIn() has to end with leanBack().
  Motion::Move leanIn() const { return {{To::x(20 * ahead), To::scaleY(scale + 0.1)}, quintIn}; }
  Motion::Move leanBack() const { return {{To::x(0), To::scaleY(scale)}, quintOut}; }
};

Steps hop(const Stance& s) {
  return {{0.2, {{{To::y(-15)}, quintOut}, s.leanIn()}, s.blow}, {0.2, {{{To::y(0)}, quintIn}, s.leanBack()}}};
}
Steps stretchUp(const Stance& s) {
  return {{0.1, {{{To::scaleY(s.scale * 1.2)}, linear}}, s.blow}, {0.2, {{{To::scaleY(s.scale)}}}}};
}
Steps lean(const Stance& s) { return {{0.2, {s.leanIn()}, s.blow}, {0.2, {s.leanBack()}}}; }
// The moves in y are relative, so a body in the air returns to the height it had, whereas hop()
// ends at y 0.
Steps dip(const Stance& s) {
  return {{0.2, {{{To::y(25).by()}, quintOut}, s.leanIn()}, s.blow},
          {0.2, {{{To::y(-25).by()}, quintIn}, s.leanBack()}}};
}
Steps still(const Stance& s) { return {{0, {}, s.blow}}; }
// The blow sits on a step of zero length before the lean, so the hit doesn't wait for the motion.
Steps lateLean(const Stance& s) { return {{0, {}, s.blow}, {0.2, {s.leanIn()}}, {0.2, {s.leanBack()}}}; }
Steps quickLean(const Stance& s) { return {{0.1, {s.leanIn()}, s.blow}, {0.1, {s.leanBack()}}}; }
Steps lunge(const Stance& s) {
  return {{0.1, {{{To::x(-15 * s.ahead)}, cubicOut}}},
          {0.1, {{{To::x(30 * s.ahead)}, cubicIn}}, s.blow},
          {0.1, {{{To::x(0), To::scaleY(s.scale)}, cubicOut}}}};
}
Steps pounce(const Stance& s) {
  return {{0.1, {{{To::y(-15)}, cubicOut}, {{To::x(10 * s.ahead), To::scaleY(s.scale + 0.1)}, linear}}},
          {0.1, {{{To::y(0), To::scaleY(s.scale)}, cubicIn}, {{To::x(20 * s.ahead)}, linear}}, s.blow},
          {0.1},
          {0.1, {{{To::x(0), To::y(0)}, cubicIn}}}};
}
Steps stretchOut(const Stance& s) {
  return {{0.2, {{{To::scaleX(s.scale * 1.15)}, cubicOut}}, s.blow}, {0.1, {{{To::scaleX(s.scale)}, backOut}}}};
}

// The motions. The first one has the id 1.
constexpr Steps (*MOTIONS[])(const Stance&) = {hop,      stretchUp, lean,  dip,    still,
                                               lateLean, quickLean, lunge, pounce, stretchOut};
}  // namespace

void BaseHitAction::init(const Ref<Container>& target) {
  target_ = target;
  motion_ = make<Motion>(target);
}

void BaseHitAction::start() {
  motion_->play(
      [this] {
        auto mon = dynamic_cast<MonView*>(target_->parent());
        if (!mon) return Steps();  // the monster was disposed during its attack
        // Facing and scale are read for each attack, because they may have changed since init().
        // curFaceto() is negated: a value of 1 means a lean towards smaller x.
        return MOTIONS[id_ - 1]({-double(mon->curFaceto()), mon->oscale, on<&BaseHitAction::sendHit>(this)});
      },
      on<&BaseHitAction::stop>(this));
}

void BaseHitAction::stop() {
  if (motion_) motion_->kill();
  // onComplete is emptied before the call, so the callback can set a new one and start again, and
  // a second stop() doesn't repeat it.
  std::exchange(onComplete, {})();
}

void BaseHitAction::dispose() {
  // Must come first, because stop() would call onComplete.
  onHit = onComplete = {};
  stop();
}

Ref<BaseHitAction> HitActionType::getHitAction(const std::string& actionType) {
  // The text must match exactly: "1" is found, "01" isn't. This also keeps id_ - 1 within MOTIONS.
  for (int id = 1; id <= int(std::size(MOTIONS)); ++id)
    if (actionType == std::to_string(id)) return make<BaseHitAction>(id);
  return nullptr;
}
