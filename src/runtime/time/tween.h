#pragma once
// Moves values over time:
//   tween(panel, 0.3, {To::alpha(1), To::x(0)}, {.ease = Ease::backOut, .onComplete = on<&MailPanel::shown>(this)});
// A tween begins in the frame in which it was made, or after its delay: then it reads its start values and takes over
// the properties that it shares with running tweens of the same object; one that loses all of its own ends without
// onComplete. All advance in the order of their making. A tween ends silently with its target. Without time and delay
// it ends inside the call, so store your fields first. Without ends it is a delayed call that can be paused.
#include <initializer_list>
#include <vector>

#include "runtime/core/callback.h"
#include "runtime/core/geometry.h"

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
double backIn(double t), backOut(double t);
double elasticIn(double t), elasticOut(double t);
double bounceOut(double t);
// clang-format on
}  // namespace Ease

// One property of an object and where it shall go.
struct To {
  static To x(double end);
  static To y(double end);
  static To scaleX(double end);
  static To scaleY(double end);
  static To rotation(double end);
  static To alpha(double end);
  static To width(double end);
  static To height(double end);
  static To shear(double end);  // component c of the matrix; name scaleY before it
  // The colour of a node is one property: each of these takes over from the others. None touches alpha.
  static To tint(uint32_t rgb, double amount);
  static To exposure(double end);    // 1 changes nothing
  static To brightness(double end);  // 1 changes nothing
  static To noColour();
  // Any number of any object: To::field<&Counter::shown>(100)
  template <auto Member>
  static To field(double end);
  // A pair value() and value(v): To::pair<VuSound, &VuSound::volume, &VuSound::volume>(0)
  template <class C, double (C::*Get)() const, void (C::*Set)(double)>
  static To pair(double end);

  To by() const;                   // the end counts from the start value
  To shorterWay() const;           // of a rotation
  To through(double point) const;  // on a curve that meets this value halfway

  const void* property = nullptr;  // its identity, for taking over
  void* (*of)(Object&) = nullptr;  // the object as the class that has the property; none: it isn't one
  double (*get)(const void*) = nullptr;
  void (*set)(void*, double) = nullptr;
  double end = 0, point = 0;
  bool relative = false, turn = false, curved = false;
  ColourTransform colour = {};
};

enum class Overwrite { SHARED, NONE, ALL };  // what a new tween ends of the others of the same object

struct TweenOptions {
  Ease::Curve ease = Ease::quadOut;
  double delay = 0;  // seconds
  int repeat = 0;    // further passes; -1: endless
  bool yoyo = false;
  bool from = false;   // jumps to the given values at once and moves to where it stood
  bool rests = false;  // stands still while the InnerLoop in which it runs is resting
  Overwrite overwrite = Overwrite::SHARED;
  Callback<> onUpdate = {}, onComplete = {};
};

class Tween : public Object {
 public:
  void kill();      // values stay, nothing is called
  void complete();  // jumps to the end and calls onComplete
  void pause();     // also holds the delay
  void resume();
  bool running() const { return !over_; }  // also while it is paused or waits for its delay

 private:
  friend struct Tweens;
  friend Ref<Tween> tween(const Ref<Object>& target, double seconds, std::vector<To> ends, TweenOptions options);
  struct Part {
    To to;
    void* self = nullptr;
    double start = 0;
    ColourTransform startColour = {};
    void show(double ratio) const;
    void read();
  };
  void begin();
  void advance(double now);
  void show();
  void finish();
  double ratio() const;
  Weak<Object> target_;
  std::vector<Part> parts_;
  TweenOptions options_;
  double length_ = 0, elapsed_ = 0, last_ = 0;  // ms; elapsed counts from −delay over all passes
  bool begun_ = false, paused_ = false, over_ = false;
};

Ref<Tween> tween(const Ref<Object>& target, double seconds, std::vector<To> ends, TweenOptions options = {});
// The same for a field that keeps the one that runs: ends that without its callback, and forgets the new one when it
// has ended inside the call.
void retween(Ref<Tween>& running, const Ref<Object>& target, double seconds, std::vector<To> ends,
             TweenOptions options = {});
void killTweensOf(const Object* target);

// Steps one after the other. It lives until its last step, or until the target of a step is gone.
class Sequence : public Object {
 public:
  Sequence& then(const Ref<Object>& target, double seconds, std::vector<To> ends, TweenOptions options = {});
  Sequence& wait(double seconds);
  Sequence& call(const Callback<>& callback);
  void start();
  void kill();

 private:
  struct Step {
    Weak<Object> target;
    double seconds;
    std::vector<To> ends;
    TweenOptions options;
  };
  void next();
  void stepDone();
  std::vector<Step> steps_;
  size_t at_ = 0;
  int run_ = 0;  // each start and end is another
  Callback<> done_;
  Ref<Tween> running_;
};

template <auto Member>
To To::field(double end) {
  return []<class C, class V>(V C::*, double end) {
    To to;
    to.property = &methodId<Member>;
    to.of = [](Object& o) -> void* { return dynamic_cast<C*>(&o); };
    to.get = [](const void* o) { return double(static_cast<const C*>(o)->*Member); };
    to.set = [](void* o, double v) { static_cast<C*>(o)->*Member = V(v); };
    to.end = end;
    return to;
  }(Member, end);
}
template <class C, double (C::*Get)() const, void (C::*Set)(double)>
To To::pair(double end) {
  To to;
  to.property = &methodId<Set>;
  to.of = [](Object& o) -> void* { return dynamic_cast<C*>(&o); };
  to.get = [](const void* o) { return (static_cast<const C*>(o)->*Get)(); };
  to.set = [](void* o, double v) { (static_cast<C*>(o)->*Set)(v); };
  to.end = end;
  return to;
}
