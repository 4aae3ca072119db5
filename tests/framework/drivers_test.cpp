// Tests channels, and the drivers that call functions later, in each frame or in each second.
#include <gtest/gtest.h>

#include "framework/channel.h"
#include "framework/drivers/caller.h"
#include "framework/drivers/clock_driver.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/drivers/second_driver.h"
#include "framework/drivers/timer_driver.h"
#include "runtime/time/loop.h"

namespace {
// Its methods append to one log, so a single text shows which callbacks ran, in which order and
// with what arguments.
struct Listener : Object {
  std::string log;
  void a() { log += 'a'; }
  void b() { log += 'b'; }
  void say(const std::string& what) { log += what; }
  void coin(const std::string& face, int worth) { log += face + std::to_string(worth); }
  void dropB() { EnterFrameDriver::getIns()->remove(on<&Listener::b>(this)); }
  void addA() { EnterFrameDriver::getIns()->regist(on<&Listener::a>(this)); }
  // Empties the log too, so the next check sees only newer calls.
  std::string taken() { return std::exchange(log, {}); }
};

class Drivers : public testing::Test {
 protected:
  void TearDown() override { Singleton::clear(); }  // each test starts with new services
  Ref<Listener> l = make<Listener>();
};
}  // namespace

TEST_F(Drivers, ChannelsCallEachSubscriberOnceInOrder) {
  constexpr Channel<std::string, int> COIN{"coin"};
  constexpr Channel<> OTHER{"coin"};  // same name, other arguments
  auto other = make<Listener>();
  COIN.subscribe(on<&Listener::a>(l.get()));
  COIN.subscribe(on<&Listener::coin>(l.get()));
  // A repeated subscription changes nothing: a is still called once, in its first place.
  COIN.subscribe(on<&Listener::a>(l.get()));
  COIN.subscribe(on<&Listener::say>(l.get(), "!"));
  OTHER.subscribe(on<&Listener::b>(l.get()));
  Subscriptions hearing;
  hearing.add(COIN, on<&Listener::b>(other.get()));
  // a takes no arguments and ignores those announced, coin takes both, and say gets the "!" it was
  // bound to.
  announce(COIN, "x", 5);
  EXPECT_EQ(l->taken(), "ax5!");
  EXPECT_EQ(other->taken(), "b");
  COIN.unsubscribe(on<&Listener::a>(l.get()));
  hearing.end();
  announce(COIN, "y", 6);
  EXPECT_EQ(l->taken(), "y6!");
  EXPECT_EQ(other->taken(), "");
  Weak<Listener> gone = l;
  // The channel doesn't own its listeners, so this destroys the object although coin and say are
  // still subscribed.
  l.reset();
  announce(COIN, "z", 7);
  EXPECT_TRUE(gone.expired());

  // A callback with parameters must match the channel exactly: here an int is missing, then a bool
  // stands in its place, and then one argument is left over.
  EXPECT_FALSE((decltype(on<&Listener::coin>(other.get()))::takes<std::string>()));
  EXPECT_FALSE((decltype(on<&Listener::coin>(other.get()))::takes<std::string, bool>()));
  EXPECT_FALSE((decltype(on<&Listener::say>(other.get()))::takes<std::string, int>()));
}

TEST_F(Drivers, CallsFrameCallbacksAndMeasuresFrameTimes) {
  auto driver = EnterFrameDriver::getIns();
  driver->regist(on<&Listener::dropB>(l.get()));
  driver->regist(on<&Listener::b>(l.get()));
  driver->regist(on<&Listener::addA>(l.get()));
  Loop::step(20);
  EXPECT_EQ(l->taken(), "") << "b was removed before its turn, and a is first called in the next frame";
  // addA registers a again in this frame, but a is still called just once.
  Loop::step(5000);
  EXPECT_EQ(l->taken(), "a");
  EXPECT_EQ(EnterFrameDriver::frameSpaceTime, 5000u);
  driver->pause();
  Loop::step(700);
  EXPECT_EQ(l->taken(), "");
  // Resuming calls the callbacks at once, without waiting for the next frame.
  driver->resume();
  EXPECT_EQ(l->taken(), "a");
  EXPECT_EQ(EnterFrameDriver::frameSpaceTime, 0u) << "time during a pause isn't counted";
}

TEST_F(Drivers, SecondCallbacksCatchUpAfterALongFrame) {
  auto seconds = SecondDriver::getIns();
  seconds->regist(on<&Listener::a>(l.get()));
  seconds->regist(on<&Listener::a>(l.get()));
  EXPECT_EQ(l->taken(), "aa") << "registering calls the callback at once";
  struct {
    int ms;
    const char* calls;
  } cases[] = {{999, ""}, {1, ""}, {1, "a"}, {3500, "aaa"}, {499, ""}, {1, "a"}};
  // A call needs more than 1000 ms: it comes at 1001, which leaves 1 over. Another 3500 make 3501,
  // enough for three calls with 501 left, and 499 more only reach 1000. The callback was
  // registered twice but is called once each time.
  for (auto& c : cases) {
    Loop::step(c.ms);
    EXPECT_EQ(l->taken(), c.calls) << c.ms;
  }
  seconds->pause();
  Loop::step(5000);
  EXPECT_EQ(l->taken(), "");
  seconds->resume();
  EXPECT_EQ(l->taken(), "a");
  SecondDriver::speed(0);  // must not loop forever
  Loop::step(3);
  EXPECT_EQ(l->taken(), "aa");
  SecondDriver::speed(1);
}

TEST_F(Drivers, ClockCallsBackAtTheRequestedTimestamp) {
  EXPECT_EQ(ClockDriver::timestamp(), 1);
  auto clock = ClockDriver::getIns();
  clock->regist(100, on<&Listener::b>(l.get()));
  clock->regist(101, on<&Listener::a>(l.get()));
  clock->regist(101, on<&Listener::say>(l.get(), std::string("s")), false);
  for (auto* calls : {"as", "s"}) {  // "a" is called once; "s" is called again after the clock was set back
    // Setting the time to 100 doesn't call b, which is registered for 100. Callbacks run when the
    // clock reaches their second by counting, which here takes 1001 ms.
    clock->timestamp(100);
    Loop::step(1001);
    EXPECT_EQ(ClockDriver::timestamp(), 101);
    EXPECT_EQ(l->taken(), calls);
  }
  clock->removeTimestamp(101);
  // Removing a time or a callback that was not registered has no effect.
  clock->removeTimestamp(7);
  clock->remove(7, on<&Listener::a>(l.get()));
  clock->timestamp(100);
  Loop::step(1001);
  EXPECT_EQ(l->taken(), "");
}

TEST_F(Drivers, ASharedTimerStopsWithItsLastCallback) {
  auto driver = TimerDriver::getInstance();
  auto timer = make<Timer>(100);
  driver->regist(on<&Listener::a>(l.get()), timer);
  driver->regist(on<&Listener::b>(l.get()), timer, true);
  Loop::step(100);
  EXPECT_EQ(l->taken(), "ab");
  // The timer keeps running because b still uses it. Removing b below leaves it without callbacks
  // and stops it.
  driver->remove(on<&Listener::a>(l.get()), timer, true);
  Loop::step(100);
  EXPECT_EQ(l->taken(), "b");
  driver->removeFunction(on<&Listener::b>(l.get()), true);
  EXPECT_FALSE(timer->running());
}

TEST_F(Drivers, CallerDelaysRepeatsAndCancelsCalls) {
  Caller::delayCall(on<&Listener::a>(l.get()), 0, 5);
  EXPECT_EQ(l->taken(), "a") << "without a delay, the callback is called at once, and only once";
  Caller::delayCall(on<&Listener::say>(l.get(), std::string("x")), 300, 3);
  Loop::stepFor(290);
  EXPECT_EQ(l->taken(), "");
  // Five periods of 300 ms fit into the total time, but the count of 3 ends the calls.
  Loop::stepFor(1500);
  EXPECT_EQ(l->taken(), "xxx");

  struct {
    int stop;
    const char* calls;
  } cases[] = {{0, ""}, {300, "a"}, {200, "aa"}};  // delay passed to stopCall(), 0 for all; calls that remain
  // The same callback waits twice, with delays of 300 and 400. Passing 300 cancels just that one,
  // and 200 matches neither.
  for (auto& c : cases) {
    Caller::delayCall(on<&Listener::a>(l.get()), 300);
    Caller::delayCall(on<&Listener::a>(l.get()), 400);
    Caller::stopCall(on<&Listener::a>(l.get()), c.stop);
    Loop::stepFor(500);
    EXPECT_EQ(l->taken(), c.calls) << c.stop;
  }
}

TEST_F(Drivers, CallerCatchesUpOnlyAfterShortDelays) {
  // A count of 0 repeats without end.
  Caller::delayCall(on<&Listener::a>(l.get()), 1000, 0);
  Caller::delayCall(on<&Listener::b>(l.get()), 4000);
  // One long frame makes up for all three calls that were due, at 1000, 2000 and 3000 ms.
  Loop::step(3100);
  EXPECT_EQ(l->taken(), "aaa");
  // Eight hours would be 28800 calls of a. After such a gap, the missed calls must not all be made
  // up.
  Loop::step(8 * 3600 * 1000);
  EXPECT_LT(l->taken().size(), 9u);
}
