/*
 * Steps tweens and sequences through simulated time and checks the values they leave on a node and
 * the callbacks they run. Tests on the fixture get their own node and counter. Completion
 * callbacks append short tags to the counter's log, and reading the log also empties it, so a
 * check sees just the tags added since the one before. Time passes only through the Loop calls,
 * given in milliseconds, while durations and delays are in seconds.
 */
#include "runtime/time/tween.h"

#include <gtest/gtest.h>

#include <cmath>

#include "runtime/display/node.h"
#include "runtime/time/loop.h"

namespace {
// A target that isn't a display node. It offers a plain field and a getter and setter pair, so
// both ways of naming a property can be tried on it.
struct TweenCounter : Object {
  int shown = 0;
  std::string log;
  double level() const { return level_; }
  void level(double v) { level_ = v; }
  void say(const std::string& what) { log += what; }
  // Leaves the log empty, so a second call without new callbacks returns an empty text.
  std::string taken() { return std::exchange(log, {}); }

 private:
  double level_ = 0;
};

struct Tweening : testing::Test {
  Ref<Container> node = make<Container>();
  Ref<TweenCounter> counter = make<TweenCounter>();
  Callback<> say(const std::string& what) { return on<&TweenCounter::say>(counter.get(), what); }
  void TearDown() override { Singleton::clear(); }
};
}  // namespace

TEST(Ease, EveryCurveRunsFromZeroToOne) {
  using namespace Ease;
  struct {
    const char* name;
    Curve in, out, inOut;
    // Bounce has no `in` curve but still needs this number, because the check of `out` is derived
    // from it.
    double quarter;  // value of `in` at 0.25
  } families[] = {
      {"sine", sineIn, sineOut, sineInOut, 0.0761},      {"quad", quadIn, quadOut, quadInOut, 0.0625},
      {"cubic", cubicIn, cubicOut, cubicInOut, 0.0156},  {"quart", quartIn, quartOut, quartInOut, 0.0039},
      {"quint", quintIn, quintOut, quintInOut, 0.00098}, {"expo", expoIn, expoOut, expoInOut, 0.0055},
      {"back", backIn, backOut, nullptr, -0.0641},       {"elastic", elasticIn, elasticOut, nullptr, -0.0055},
      {"bounce", nullptr, bounceOut, nullptr, 0.0273}};
  for (auto& f : families) {
    SCOPED_TRACE(f.name);
    for (auto curve : {f.in, f.out, f.inOut}) {
      if (!curve) continue;  // null: the game doesn't use this curve
      EXPECT_NEAR(curve(0), 0, 1e-9);
      EXPECT_NEAR(curve(1), 1, 1e-9);
      // The samples lie 0.002 apart on both sides of the middle, where the two halves of an in-out
      // curve have to meet.
      EXPECT_LT(std::abs(curve(0.499) - curve(0.501)), 0.05) << "the curve has no jump in the middle";
    }
    if (f.in) {
      EXPECT_NEAR(f.in(0.25), f.quarter, 0.0005);
    }
    // An out curve is the in curve turned round, out(t) = 1 - in(1 - t). For quad, in(0.25) is
    // 0.0625, so out(0.75) must be 0.9375.
    EXPECT_NEAR(f.out(0.75), 1 - f.quarter, 0.0005);
    if (f.inOut) {
      EXPECT_NEAR(f.inOut(0.5), 0.5, 1e-6);
    }
  }
}

TEST_F(Tweening, ReadsStartValuesAfterTheDelayAndEndsExactly) {
  // by() makes the 1 an amount to add, so scaleX ends at 2 and not at 1.
  auto t = tween(node, 1, {To::x(100), To::scaleX(1).by(), To::pair<Node, &Node::height, &Node::height>(7)},
                 {.ease = Ease::linear, .delay = 0.5, .onComplete = say("e")});
  node->x = 20;
  Loop::stepFor(490);
  EXPECT_EQ(node->x, 20);
  // Changed while the delay still runs. The tween must start from this 50, not from the 20 or from
  // the value at its creation.
  node->x = 50;
  // 490 + 260 = 750 ms, which is 250 ms past the delay. A quarter of the way from 50 to 100 is
  // 62.5.
  Loop::step(260);
  EXPECT_NEAR(node->x, 62.5, 1e-6);
  Loop::stepFor(750);
  EXPECT_EQ(node->x, 100);
  EXPECT_EQ(node->scaleX, 2);
  EXPECT_EQ(counter->taken(), "e");
  EXPECT_FALSE(t->running());

  tween(counter, 0.1,
        {To::field<&TweenCounter::shown>(100), To::pair<TweenCounter, &TweenCounter::level, &TweenCounter::level>(3)});
  Loop::stepFor(100);
  EXPECT_EQ(counter->shown, 100);
  EXPECT_EQ(counter->level(), 3);
  tween(counter, 0.1, {To::alpha(0)});  // the counter has no alpha, so an error is logged
  Loop::stepFor(100);
}

TEST_F(Tweening, EndsAtOnceWithoutADuration) {
  // NaN needs its own round because comparisons such as `seconds <= 0` are false for it. The loop
  // isn't stepped here, so the tween has to end within the call that creates it.
  for (double seconds : {0.0, -1.0, std::nan("")}) {
    node->alpha = 1;
    tween(node, seconds, {To::alpha(0)}, {.onComplete = say("e")});
    EXPECT_EQ(node->alpha, 0);
    EXPECT_EQ(counter->taken(), "e");
  }
}

TEST_F(Tweening, OverwritesTweensOfTheSameProperty) {
  auto first = tween(node, 1, {To::x(100), To::y(100)}, {.ease = Ease::linear, .onComplete = say("1")});
  auto beside = tween(node, 1, {To::alpha(0)}, {.ease = Ease::linear, .onComplete = say("2")});
  Loop::step(500);
  // Takes x away from the first tween at half time. That tween goes on with y and still reports
  // its end, so the log below holds all three tags.
  tween(node, 0.5, {To::x(0)}, {.onComplete = say("3")});
  tween(node, 0.1, {To::alpha(0.7)}, {.delay = 9});  // a waiting tween doesn't stop others yet
  Loop::step(500);
  EXPECT_EQ(node->x, 0);
  EXPECT_EQ(node->y, 100) << "tweens of other properties continue";
  EXPECT_EQ(counter->taken(), "123");

  auto old = tween(node, 1, {To::x(100)}, {.onComplete = say("old")});
  Loop::step(100);
  // With NONE both tweens keep writing x in each step, and the newer one has the last word.
  tween(node, 1, {To::x(-100)}, {.overwrite = Overwrite::NONE});
  Loop::step(100);
  EXPECT_TRUE(old->running());
  EXPECT_LT(node->x, 19) << "the newer tween overwrites the value of the older one";
  // ALL also stops tweens of other properties: the old one moves x, while this one moves alpha. It
  // takes effect on creation, before the next step.
  tween(node, 0.1, {To::alpha(0)}, {.overwrite = Overwrite::ALL, .onComplete = say("all")});
  EXPECT_FALSE(old->running());
  Loop::stepFor(2000);
  EXPECT_EQ(counter->taken(), "all");
}

TEST_F(Tweening, KillKeepsValuesAndCompleteJumpsToTheEnd) {
  auto t = tween(node, 1, {To::x(100)}, {.ease = Ease::linear, .onComplete = say("e")});
  Loop::step(400);
  t->kill();
  // A killed tween ignores complete(): x stays at the 40 reached after 400 ms and no callback
  // runs.
  t->complete();
  EXPECT_EQ(node->x, 40);
  EXPECT_EQ(counter->taken(), "");
  tween(node, 1, {To::x(100)}, {.onComplete = say("e")})->complete();
  EXPECT_EQ(node->x, 100);
  EXPECT_EQ(counter->taken(), "e");
}

TEST_F(Tweening, PauseStopsTheDelayAndTheMovement) {
  auto t = tween(node, 1, {To::x(100)}, {.ease = Ease::linear, .delay = 1});
  // The first 750 ms lie within the delay, so x is still 0. The next 750 ms make 1500, which is
  // 500 ms into the movement. The 5000 ms of each pause must not count.
  for (double expected : {0.0, 50.0}) {
    Loop::step(750);
    t->pause();
    Loop::step(5000);
    EXPECT_NEAR(node->x, expected, 1e-9);
    t->resume();
  }
}

TEST_F(Tweening, RepeatsForwardsAndBackwards) {
  // repeat counts the passes after the first, so this makes four passes of one second, every
  // second one backwards.
  tween(node, 1, {To::x(100)}, {.ease = Ease::linear, .repeat = 3, .yoyo = true, .onComplete = say("e")});
  // Sampled every 600 ms. At 1200 ms the second pass has run back for 200 ms, giving 80; at 3000
  // ms the third pass has just arrived at 100.
  for (double expected : {60.0, 80.0, 20.0, 40.0, 100.0, 40.0}) {
    Loop::step(600);
    EXPECT_NEAR(node->x, expected, 1e-6);
  }
  Loop::step(600);
  EXPECT_EQ(node->x, 0) << "an even number of passes ends where it began";
  EXPECT_EQ(counter->taken(), "e");
  auto endless = tween(node, 0.1, {To::x(5)}, {.repeat = -1});
  Loop::stepFor(10000);
  EXPECT_TRUE(endless->running());
}

TEST_F(Tweening, FromTweensReturnToTheOriginalValue) {
  node->y = 10;
  // A from tween jumps to the given value at once, even with a delay, and then moves to the value
  // it found.
  tween(node, 1, {To::y(-500)}, {.ease = Ease::linear, .delay = 0.5, .from = true});
  EXPECT_EQ(node->y, -500);
  Loop::step(1000);
  // Half a second after the delay, half of the 510 between -500 and 10 is covered: -500 + 255 =
  // -245.
  EXPECT_NEAR(node->y, -245, 1e-9);
  Loop::step(500);
  EXPECT_EQ(node->y, 10);
}

TEST_F(Tweening, RotatesTheShorterWayAndMovesThroughAPoint) {
  node->rotation = 170;
  // From 170 to -170 the shorter way is 20 degrees forwards, so the rotation ends at 190 and isn't
  // brought back into the range up to 180. through(80) sets the value at half time, where a
  // straight run would give 50.
  tween(node, 1, {To::rotation(-170).shorterWay(), To::x(100).through(80)}, {.ease = Ease::linear});
  Loop::step(500);
  EXPECT_EQ(node->rotation, 180);
  EXPECT_EQ(node->x, 80);
  Loop::step(500);
  EXPECT_EQ(node->rotation, 190);
  EXPECT_EQ(node->x, 100);
}

TEST_F(Tweening, ColourTweensKeepTheAlpha) {
  node->alpha = 0.5;
  tween(node, 1, {To::tint(0xFF0000, 1)}, {.ease = Ease::linear});
  Loop::step(500);
  // A full red tint takes green's factor from 1 to 0 and red's offset from 0 to 255, so half time
  // gives 0.5 and 127.5.
  EXPECT_EQ(node->colour().g, 0.5f);
  EXPECT_EQ(node->colour().rOff, 127.5f);
  tween(node, 1, {To::noColour()});
  Loop::stepFor(1000);
  EXPECT_EQ(node->colour(), (ColourTransform{.a = 0.5f}));
  tween(node, 0.1, {To::scaleY(0.9), To::shear(0.17)});
  Loop::stepFor(100);
  // scaleY must not scale the shear, which would give 0.153.
  EXPECT_NEAR(node->matrix().c, 0.17, 1e-9);
  EXPECT_EQ(node->scaleY, 0.9);
}

TEST_F(Tweening, EndsWithoutACallbackIfItsTargetIsDestroyed) {
  Weak<Node> gone = node;
  tween(node, 1, {To::x(1)}, {.onComplete = say("e")});
  // Drops the last owner while the tween is pending, which shows that a tween doesn't keep its
  // target alive.
  node.reset();
  EXPECT_TRUE(gone.expired());
  Loop::stepFor(2000);
  EXPECT_EQ(counter->taken(), "");
}

TEST_F(Tweening, SequenceRunsItsStepsInOrderWithoutAnOwner) {
  Weak<Sequence> weak;
  {
    auto s = make<Sequence>();
    weak = s;
    // The call runs inside start(), the movement ends at 200 ms, and the wait lasts until 500 ms.
    // So y is still 0 at 480 ms, and by 530 ms both the step without a duration and the last call
    // are done.
    s->call(say("a"))
        .then(node, 0.2, {To::x(10)}, {.onComplete = say("b")})
        .wait(0.3)
        .then(node, 0, {To::y(5)})
        .call(say("c"));
    s->start();
  }
  EXPECT_EQ(counter->taken(), "a");
  Loop::stepFor(200);
  EXPECT_EQ(counter->taken(), "b");
  Loop::stepFor(280);
  EXPECT_EQ(node->y, 0);
  Loop::stepFor(50);
  EXPECT_EQ(node->y, 5);
  EXPECT_EQ(counter->taken(), "c");
  // A started sequence keeps itself alive without an owner, but only until its last step is done.
  EXPECT_TRUE(weak.expired());

  auto killed = make<Sequence>();
  killed->wait(0.1).call(say("x")).start();
  killed->kill();
  Loop::stepFor(500);
  EXPECT_EQ(counter->taken(), "");
}
