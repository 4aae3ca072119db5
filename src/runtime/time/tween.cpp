/*
 * Moves numbers and colours of objects to end values, a little each frame. The To functions
 * describe a property by its identity, getter and setter; tween() wraps them in parts and lists
 * the tween with the current loop's Tweens, which advances it in the TWEENS phase. There a tween
 * waits out its delay, begins once, and writes eased values until it finishes or is killed. An
 * ended tween is only marked by over_ and stays listed until a later pass removes it. Sequence
 * chains tweens by putting its own callback in place of a timed step's onComplete.
 */
#include "runtime/time/tween.h"

#include <algorithm>
#include <cmath>

#include "runtime/core/log.h"
#include "runtime/display/node.h"
#include "runtime/time/inner_loop.h"

namespace {
// Tolerance in ms, because the rounded lengths of sixty frames don't add up to exactly a second.
constexpr double ROUNDING = 1e-6;

// The pointer must be converted to Node* before it becomes void*, because the getters and setters
// cast it straight back to Node.
void* asNode(Object& object) { return dynamic_cast<Node*>(&object); }

template <double Node::*Member>
To plainTo(double end) {
  To to;
  to.property = &methodId<Member>;
  to.of = asNode;
  to.get = [](const void* node) { return static_cast<const Node*>(node)->*Member; };
  to.set = [](void* node, double v) { static_cast<Node*>(node)->*Member = v; };
  to.end = end;
  return to;
}

// The setter stays null, which tells Part::read() and Part::show() to treat the part as a colour.
// All colour ends share the address of `id` as their identity, so they replace each other.
To colourTo(const ColourTransform& end) {
  static char id;
  To to;
  to.property = &id;
  to.of = asNode;
  to.colour = end;
  return to;
}

// Returns `to` itself at the end, because the sum could miss it by a rounding error.
float between(float from, float to, double ratio) { return ratio == 1 ? to : float(from + (to - from) * ratio); }
}  // namespace

To To::x(double end) { return plainTo<&Node::x>(end); }
To To::y(double end) { return plainTo<&Node::y>(end); }
To To::scaleX(double end) { return plainTo<&Node::scaleX>(end); }
To To::scaleY(double end) { return plainTo<&Node::scaleY>(end); }
To To::rotation(double end) { return plainTo<&Node::rotation>(end); }
To To::alpha(double end) { return plainTo<&Node::alpha>(end); }
To To::width(double end) { return pair<Node, &Node::width, &Node::width>(end); }
To To::height(double end) { return pair<Node, &Node::height, &Node::height>(end); }

// Keeps the identity of Node::skew, since that is the field it writes. The setter solves for the
// skew with the node's present scaleY and rotation. A c of 3 with scaleY 2 would give 1.5, outside
// the domain of asin, so it is limited to 1; with scaleY 0 the skew stays as it is.
To To::shear(double end) {
  To to = plainTo<&Node::skew>(end);
  to.get = [](const void* node) { return static_cast<const Node*>(node)->matrix().c; };
  to.set = [](void* object, double c) {
    auto& node = *static_cast<Node*>(object);
    if (node.scaleY != 0) node.skew = -std::asin(std::clamp(c / node.scaleY, -1.0, 1.0)) / DEGREE - node.rotation;
  };
  return to;
}

To To::tint(uint32_t rgb, double amount) { return colourTo(ColourTransform::tint(rgb, amount)); }
To To::exposure(double end) { return colourTo(ColourTransform::exposure(end)); }
To To::brightness(double end) { return colourTo(ColourTransform::brightness(end)); }
To To::noColour() { return colourTo({}); }

To To::by() const {
  To to = *this;
  to.relative = true;
  return to;
}
To To::shorterWay() const {
  To to = *this;
  to.turn = true;
  return to;
}
To To::through(double point) const {
  To to = *this;
  to.point = point;
  to.curved = true;
  return to;
}

// All running and waiting tweens, in the order of creation.
struct Tweens : Singleton {
  struct Entry {
    // Only compared, never followed. A new object can get the address of a destroyed one, so
    // eachOther() also checks that the tween's own target still exists.
    const Object* target;
    Ref<Tween> tween;
  };
  std::vector<Entry> all;

  ~Tweens() override {  // breaks cycles: a callback may keep the object alive that keeps its tween alive
    for (auto& one : all) one.tween->kill();
  }

  static Ref<Tweens> getIns() { return InnerLoop::service<Tweens>(); }

  void created() override {
    Singleton::created();
    InnerLoop::at(Loop::TWEENS).add(on<&Tweens::advance>(this));
  }

  // Advances all tweens. Tweens that a callback creates also begin in this frame.
  void advance() {
    double now = InnerLoop::nowMs();
    bool some = false;
    // The size is read anew each time and nothing is removed inside the loop, because callbacks
    // may append tweens.
    for (size_t i = 0; i < all.size(); ++i) {
      auto tween = all[i].tween.get();
      if (!tween->over_) tween->advance(now);
      some = some || tween->over_;
    }
    if (!some) return;
    auto from = std::stable_partition(all.begin(), all.end(), [](auto& one) { return !one.tween->over_; });
    // Ended tweens are moved out and destroyed on return, when `all` is consistent again. Their
    // destruction can run other code that uses the list.
    std::vector<Entry> ending(std::make_move_iterator(from), std::make_move_iterator(all.end()));
    all.erase(from, all.end());
  }

  template <class Do>
  void eachOther(const Object* target, const Tween* but, Do act) {
    for (size_t i = 0; i < all.size(); ++i) {
      auto tween = all[i].tween.get();
      if (all[i].target == target && tween != but && !tween->over_ && !tween->target_.expired()) act(*tween);
    }
  }

  // Takes shared properties away from tweens that have begun. Against a fresh {x}, a running {x,
  // y} keeps y; against {x, y} it is killed. A tween still in its delay loses nothing, and one
  // without parts is a delayed call, which the check for empty parts below must not kill.
  void takeOver(const Tween& fresh, const Object* target) {
    eachOther(target, &fresh, [&](Tween& other) {
      if (!other.begun_ || other.parts_.empty()) return;
      std::erase_if(other.parts_, [&](auto& part) {
        return std::any_of(fresh.parts_.begin(), fresh.parts_.end(),
                           [&](auto& mine) { return mine.to.property == part.to.property; });
      });
      if (other.parts_.empty()) other.kill();
    });
  }
};

// Changes to.end in place, so it may run only once for each part; begun_ sees to that.
void Tween::Part::read() {
  if (!to.set) {
    startColour = static_cast<Node*>(self)->colour();
    return;
  }
  start = to.get(self);
  if (to.relative) to.end += start;
  // The remainder lies between -180 and 180. From 350 to 10 the difference of -340 becomes 20, so
  // the end is 370.
  if (to.turn) to.end = start + std::remainder(to.end - start, 360);
}

void Tween::Part::show(double ratio) const {
  if (!to.set) {
    auto node = static_cast<Node*>(self);
    ColourTransform c = node->colour();  // alpha is a property of its own
    for (auto part : {&ColourTransform::r, &ColourTransform::g, &ColourTransform::b, &ColourTransform::rOff,
                      &ColourTransform::gOff, &ColourTransform::bOff})
      c.*part = between(startColour.*part, to.colour.*part, ratio);
    node->colour(c);
  } else if (to.curved && ratio != 1) {
    // A quadratic Bézier curve whose control value is chosen so that ratio 0.5 gives the point.
    // With start 0, end 10 and point 20 the control is 35, and halfway 17.5 + 2.5 = 20.
    double control = 2 * to.point - (start + to.end) / 2, back = 1 - ratio;
    to.set(self, back * back * start + 2 * back * ratio * control + ratio * ratio * to.end);
  } else {
    to.set(self, ratio == 1 ? to.end : start + (to.end - start) * ratio);
  }
}

// The order matters: parts that don't fit the target are dropped first, so that they take nothing
// from other tweens, and start values are read last.
void Tween::begin() {
  begun_ = true;
  auto target = target_.lock();
  if (!target) return;
  for (auto& part : parts_) part.self = part.to.of(*target);
  std::erase_if(parts_, [&](auto& part) {
    if (!part.self) logLine("[tween]", className(*target), "has no such property");
    return !part.self;
  });
  if (options_.overwrite == Overwrite::SHARED) Tweens::getIns()->takeOver(*this, target.get());
  for (auto& part : parts_) {
    part.read();
    if (!options_.from) continue;
    // With `from`, the value just read becomes the end and the given one the start. An alpha of 1
    // with To::alpha(0) jumps to 0 here and then moves back to 1.
    std::swap(part.start, part.to.end);
    std::swap(part.startColour, part.to.colour);
    part.show(0);
  }
}

double Tween::ratio() const {
  if (length_ <= 0) return elapsed_ < 0 ? 0 : 1;
  // The whole part counts finished passes, the fraction is the place within the current one. With
  // a length of 1000 and yoyo, 1250 ms is pass 1 at 0.25, which runs backwards and so eases 0.75.
  // Times just below 0 occur because advance() begins with a tolerance.
  double passes = std::max(elapsed_, 0.0) / length_, pass = std::floor(passes);
  if (options_.repeat >= 0 && pass > options_.repeat) return options_.yoyo && options_.repeat % 2 ? 0 : 1;
  double t = passes - pass;
  return options_.ease(options_.yoyo && std::fmod(pass, 2) == 1 ? 1 - t : t);
}

void Tween::show() {
  double now = ratio();
  // Uses an index instead of iterators, because a setter may start another tween, which removes parts from this one.
  for (size_t i = 0; i < parts_.size(); ++i) parts_[i].show(now);
}

void Tween::advance(double now) {
  // The time is taken before the check for a pause, so that paused time is dropped and not caught
  // up on resume.
  double passed = now - std::exchange(last_, now);
  auto loop = InnerLoop::entered();
  if (paused_ || (options_.rests && loop && loop->resting)) return;
  // Holds the target until the end of this call, because the parts point into it without owning
  // it.
  auto target = target_.lock();
  if (!target) return kill();
  elapsed_ += passed;
  if (elapsed_ < -ROUNDING) return;
  if (!begun_) begin();
  // The setters called by begin() may have ended or paused this tween.
  if (over_ || paused_) return;
  if (options_.repeat >= 0 && elapsed_ >= length_ * (options_.repeat + 1) - ROUNDING) return finish();
  show();
  options_.onUpdate.guarded();
}

void Tween::finish() {
  // With yoyo and an odd number of repetitions the last pass runs backwards, so the tween ends at
  // its start values. An endless tween (-1) that is completed by hand ends at its end values.
  bool back = options_.yoyo && options_.repeat % 2 == 1;
  for (size_t i = 0; i < parts_.size(); ++i) parts_[i].show(back ? 0 : 1);
  // Moved out first, because kill() clears both. When they run, the tween is already over, so a
  // callback sees running() as false.
  auto onUpdate = std::move(options_.onUpdate), onComplete = std::move(options_.onComplete);
  kill();
  onUpdate.guarded();
  onComplete.guarded();
}

void Tween::kill() {
  over_ = true;
  // The callbacks are destroyed at the end of this function, because this may destroy their owner, and with it this
  // tween.
  auto callbacks = std::pair(std::exchange(options_.onUpdate, {}), std::exchange(options_.onComplete, {}));
}

void Tween::complete() {
  if (over_) return;
  // A callback may drop the last other reference to this tween.
  auto self = refTo(this);
  if (!begun_) begin();
  if (!over_) finish();
}

void Tween::pause() { paused_ = true; }
void Tween::resume() { paused_ = false; }

Ref<Tween> tween(const Ref<Object>& target, double seconds, std::vector<To> ends, TweenOptions options) {
  auto one = make<Tween>();
  // The caller gets a tween that is already over instead of null, and no callback is called.
  if (!target) {
    one->over_ = true;
    return one;
  }
  one->target_ = target;
  one->length_ = seconds > 0 ? seconds * 1000 : 0;
  one->elapsed_ = options.delay > 0 ? -options.delay * 1000 : 0;
  one->last_ = InnerLoop::nowMs();
  for (auto& to : ends) one->parts_.push_back({to});
  if (!options.ease) options.ease = Ease::quadOut;
  one->options_ = std::move(options);
  auto tweens = Tweens::getIns();
  // ALL ends the others right now, even if this tween has a delay; SHARED waits until the tween
  // begins.
  if (one->options_.overwrite == Overwrite::ALL)
    tweens->eachOther(target.get(), nullptr, [](Tween& other) { other.kill(); });
  // Without time and delay the tween lives and ends here and never enters the list.
  if (one->length_ == 0 && one->elapsed_ == 0) {
    one->begin();
    if (!one->over_) one->finish();
    return one;
  }
  // Begins before the delay, so that the given values already show while it waits.
  if (one->options_.from) one->begin();
  tweens->all.push_back({target.get(), one});
  return one;
}

void retween(Ref<Tween>& running, const Ref<Object>& target, double seconds, std::vector<To> ends,
             TweenOptions options) {
  if (auto old = std::exchange(running, nullptr)) old->kill();
  auto fresh = tween(target, seconds, std::move(ends), std::move(options));
  if (fresh->running()) running = fresh;  // otherwise its callback may have stored another tween in `running`
}

void killTweensOf(const Object* target) {
  Tweens::getIns()->eachOther(target, nullptr, [](Tween& one) { one.kill(); });
}

// ---- Sequence ----------------------------------------------------------------------------------------------------

Sequence& Sequence::then(const Ref<Object>& target, double seconds, std::vector<To> ends, TweenOptions options) {
  steps_.push_back({target, seconds, std::move(ends), std::move(options)});
  return *this;
}
// The sequence itself serves as the target, and without end values the tween only measures time.
Sequence& Sequence::wait(double seconds) { return then(refTo(this), seconds, {}); }
Sequence& Sequence::call(const Callback<>& callback) { return then(refTo(this), 0, {}, {.onComplete = callback}); }

void Sequence::start() {
  kill();
  at_ = 0;
  next();
}

// The steps stay, so start() can run them again from the first.
void Sequence::kill() {
  ++run_;
  done_ = {};
  if (auto running = std::exchange(running_, nullptr)) running->kill();
}

void Sequence::next() {
  auto self = refTo(this);
  // Steps without time run one after the other in this loop. If a callback of such a step calls
  // start() or kill(), run_ changes and this loop gives way to the new run.
  for (int run = run_; run == run_ && at_ < steps_.size();) {
    // A copy, because a callback may add steps and so move the vector, and because a later start()
    // needs the step again.
    Step step = steps_[at_++];
    auto target = step.target.lock();
    // A step whose target is gone ends the sequence; the steps after it don't run.
    if (!target) return;
    if (step.seconds > 0 || step.options.delay > 0) {
      // The step's own onComplete waits in done_ while stepDone() takes its place in the tween.
      done_ = std::exchange(step.options.onComplete, on<&Sequence::stepDone>(this).kept());
      running_ = tween(target, step.seconds, std::move(step.ends), std::move(step.options));
      return;
    }
    tween(target, 0, std::move(step.ends), std::move(step.options));
  }
}

void Sequence::stepDone() {
  running_ = nullptr;
  int run = run_;
  // The step's callback runs before the next step starts. If it restarts or kills the sequence,
  // run_ differs and next() is not called here.
  std::exchange(done_, {}).guarded();
  if (run == run_) next();
}
