#pragma once
// Changes values over time:
//   tween(panel, 0.3, {To::alpha(1), To::x(0)}, {.ease = Ease::backOut, .onComplete = on<&MailPanel::shown>(this)});
// A tween begins in the frame in which it was created, or after its delay. It then reads its start values, and takes
// over the properties that it shares with running tweens of the same object. A tween that loses all its properties this
// way ends without onComplete. Tweens advance in the order of their creation.
//
// If its target is destroyed, a tween ends without calling anything. If its time and its delay are 0, it ends inside
// the call, so first set all fields that its callbacks use. Without end values, it is a delayed call that can be
// paused.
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

// A property of an object, and the value that it shall reach.
struct To {
  static To x(double end);
  static To y(double end);
  static To scaleX(double end);
  static To scaleY(double end);
  static To rotation(double end);
  static To alpha(double end);
  static To width(double end);
  static To height(double end);
  // Component c of the matrix; if scaleY changes as well, put To::scaleY() before To::shear().
  static To shear(double end);
  // These functions all change the node's colour, which counts as a single property. So a new colour tween replaces a
  // running one. The node's alpha doesn't change.
  static To tint(uint32_t rgb, double amount);
  static To exposure(double end);    // 1 changes nothing
  static To brightness(double end);  // 1 changes nothing
  static To noColour();
  // Any numeric field of any object: To::field<&Counter::shown>(100)
  template <auto Member>
  static To field(double end);
  // A getter and a setter: To::pair<VuSound, &VuSound::volume, &VuSound::volume>(0)
  template <class C, double (C::*Get)() const, void (C::*Set)(double)>
  static To pair(double end);

  To by() const;                   // the end value is relative to the start value
  To shorterWay() const;           // for a rotation: turns in the direction of the smaller angle
  To through(double point) const;  // moves on a curve that passes this value halfway

  const void* property = nullptr;  // identifies the property when another tween takes it over
  // Returns the object as the class that has the property, or null if it has another class.
  void* (*of)(Object&) = nullptr;
  double (*get)(const void*) = nullptr;
  void (*set)(void*, double) = nullptr;
  double end = 0, point = 0;
  bool relative = false, turn = false, curved = false;
  ColourTransform colour = {};
};

// Which other tweens of the same object a new tween ends: those of the same properties, none, or all.
enum class Overwrite { SHARED, NONE, ALL };

struct TweenOptions {
  Ease::Curve ease = Ease::quadOut;
  double delay = 0;  // seconds
  int repeat = 0;    // repetitions after the first pass; -1: endless
  bool yoyo = false;
  bool from = false;   // starts at the given values and moves to the current ones
  bool rests = false;  // paused while its InnerLoop is resting
  Overwrite overwrite = Overwrite::SHARED;
  Callback<> onUpdate = {}, onComplete = {};
};

class Tween : public Object {
 public:
  void kill();      // keeps the current values and calls nothing
  void complete();  // jumps to the end and calls onComplete
  void pause();     // also pauses the delay
  void resume();
  bool running() const { return !over_; }  // also true while it is paused or delayed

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
  double length_ = 0, elapsed_ = 0, last_ = 0;  // ms; elapsed_ starts at −delay and includes all passes
  bool begun_ = false, paused_ = false, over_ = false;
};

Ref<Tween> tween(const Ref<Object>& target, double seconds, std::vector<To> ends, TweenOptions options = {});
// Like tween(), for a field that holds the running tween. Ends the old tween without calling its callbacks. If the new
// tween ends inside the call, the field stays empty.
void retween(Ref<Tween>& running, const Ref<Object>& target, double seconds, std::vector<To> ends,
             TweenOptions options = {});
void killTweensOf(const Object* target);

// Runs steps one after the other. It stays alive until the last step has ended, or the target of a step is gone.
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
  // Changes with each start() and kill(), so that a callback of an earlier run can't continue the new one.
  int run_ = 0;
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
