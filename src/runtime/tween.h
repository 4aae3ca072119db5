#pragma once
// Moves values over time:
//   tween(panel, 0.3, {To::alpha(1), To::scale(1)}, {.ease = Ease::backOut, .onComplete =
//   on<&MailPanel::shown>(this)});
// A new tween takes over the properties it shares with running tweens of the same object. Start values are read when
// it begins. It ends silently with its target. Without time and delay it ends inside the call: store your fields first.
#include <vector>

#include "runtime/callback.h"
#include "runtime/node.h"

namespace Ease {
using Curve = double (*)(double);
// clang-format off
double linear(double t);
double sineIn(double t), sineOut(double t), sineInOut(double t);
double quadIn(double t), quadOut(double t), quadInOut(double t);
double cubicIn(double t), cubicOut(double t), cubicInOut(double t);
double quartIn(double t), quartOut(double t), quartInOut(double t);
double quintIn(double t), quintOut(double t), quintInOut(double t);
double expoIn(double t), expoOut(double t), expoInOut(double t);
double backIn(double t), backOut(double t), backInOut(double t);
double elasticIn(double t), elasticOut(double t), elasticInOut(double t);
double bounceIn(double t), bounceOut(double t), bounceInOut(double t);
// clang-format on
}  // namespace Ease

// One property of an object and where it shall go.
struct To {
  const void* property;  // its identity, for taking over
  double (*get)(Object&);
  void (*set)(Object&, double);
  double end;
  bool relative = false;  // end is added to the start value
  bool shortWay = false;  // rotation: by the shorter way
  uint32_t rgb = 0;       // tint

  static To x(double end);
  static To y(double end);
  static To scaleX(double end);
  static To scaleY(double end);
  static To rotation(double end);
  static To alpha(double end);
  static To width(double end);
  static To height(double end);
  static To skew(double end);
  static To tint(uint32_t rgb, double amount);
  static To exposure(double end);    // 1 changes nothing
  static To brightness(double end);  // 1 changes nothing
  // Any number of any object: To::field<&Counter::shown>(100)
  template <auto Member>
  static To field(double end);
  // A pair value() and value(v): To::pair<&Sound::volume, &Sound::volume> needs taking<>; name the class's own get/set.
  template <auto Get, auto Set>
  static To pair(double end);

  To by() const {  // relative
    To t = *this;
    t.relative = true;
    return t;
  }
};

enum class Overwrite { SHARED, NONE, ALL };  // what a new tween takes over from others of the same object

struct TweenOptions {
  Ease::Curve ease = Ease::quadOut;
  double delay = 0;  // seconds
  int repeat = 0;    // further passes; -1: endless
  bool yoyo = false;
  bool from = false;  // jumps to the given values at once and moves to where it stood
  Overwrite overwrite = Overwrite::SHARED;
  Callback<> onStart = {}, onUpdate = {}, onComplete = {};
};

class Tween : public Object {
 public:
  void kill();      // values stay, nothing is called
  void complete();  // jumps to the end and calls onComplete
  void pause();
  void resume();
  bool running() const;
  double progress() const;  // share of the time, 0 to 1
  void progress(double share);
  // Other ends while it runs; elapsed share and curve stay.
  void retarget(const std::vector<To>& ends);

 private:
  friend struct Tweens;
  struct State;
  Ref<State> state_;
};

Ref<Tween> tween(const Ref<Object>& target, double seconds, std::vector<To> ends, TweenOptions options = {});
void killTweensOf(const Object* target);

// Steps one after the other: tweens, waits, calls.
class Sequence : public Object {
 public:
  Sequence& then(const Ref<Object>& target, double seconds, std::vector<To> ends, TweenOptions options = {});
  Sequence& wait(double seconds);
  Sequence& call(const Callback<>& callback);
  void start();
  void kill();

 private:
  struct Step;
  std::vector<Ref<Step>> steps_;
  size_t at_ = 0;
  void next();
  Ref<Tween> running_;
};

template <auto Member>
To To::field(double end) {
  return []<class C, class V>(V C::*, double e) {
    return To{&methodId<Member>, [](Object& o) { return double(dynamic_cast<C&>(o).*Member); },
              [](Object& o, double v) { dynamic_cast<C&>(o).*Member = V(v); }, e};
  }(Member, end);
}
template <auto Get, auto Set>
To To::pair(double end) {
  return []<class C, class V>(V (C::*)() const, double e) {
    return To{&methodId<Set>, [](Object& o) { return double((dynamic_cast<C&>(o).*Get)()); },
              [](Object& o, double v) { (dynamic_cast<C&>(o).*Set)(v); }, e};
  }(Get, end);
}
