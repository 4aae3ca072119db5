// Tests calls that are limited to one per frame or to every n-th time, cooldowns, and the device with its keys.
#include <gtest/gtest.h>

#include "framework/device/mobi_event.h"
#include "framework/device/mobi_tools.h"
#include "framework/drivers/cooldowner.h"
#include "framework/drivers/enter_frame_driver.h"
#include "framework/drivers/jumper.h"
#include "framework/drivers/oncer.h"
#include "framework/drivers/seconder.h"
#include "runtime/time/date.h"
#include "runtime/time/inner_loop.h"
#include "support/headless.h"

namespace {
struct GateListener : Object {
  std::string log;
  void say(const std::string& what) { log += what; }
  void b() { log += 'b'; }
  void c() { log += 'c'; }
  // Asks for more calls while the queue is being worked off, and then fails. The call to c must
  // still run in the same frame, and the exception must not end the calls after it.
  void askMore() {
    Oncer::lastRun(on<&GateListener::c>(this));
    Oncer::lastRun(on<&GateListener::b>(this));  // already in the queue
    throw std::runtime_error("ends alone");
  }
  // Returns the log and empties it, so each check sees what was called since the previous one.
  std::string taken() { return std::exchange(log, {}); }
};

class Gates : public Headless {
 protected:
  Ref<GateListener> l = make<GateListener>();
};
}  // namespace

TEST_F(Gates, OncerAllowsOneCallPerFrame) {
  // The second round shows that a new frame allows each name and each call again.
  for (int frame = 0; frame < 2; ++frame) {
    EXPECT_TRUE(Oncer::runnable("a"));
    EXPECT_FALSE(Oncer::runnable("a"));
    EXPECT_TRUE(Oncer::runnable("b"));
    Oncer::firstRun(on<&GateListener::b>(l.get()));
    Oncer::firstRun(on<&GateListener::b>(l.get()));
    EXPECT_EQ(l->taken(), "b");
    Loop::step();
  }
  Oncer::lastRun(on<&GateListener::say>(l.get(), std::string("1")));
  // Calls are told apart by listener and method, not by arguments. This one counts as a repeat of
  // the call with "1" and is dropped.
  Oncer::lastRun(on<&GateListener::say>(l.get(), std::string("2")));
  Oncer::lastRun(on<&GateListener::b>(l.get()));
  Oncer::lastRun(on<&GateListener::askMore>(l.get()));
  EXPECT_EQ(l->taken(), "");
  Loop::step();
  // The calls ran in the order of their requests. Although b had already run when askMore asked
  // for it again, it was not called a second time.
  EXPECT_EQ(l->taken(), "1bc");
  Loop::step();
  EXPECT_EQ(l->taken(), "");
}

TEST_F(Gates, JumperAllowsEveryNthCall) {
  struct {
    double value;
    // The first call passes, and the value tells how many are skipped after it: one for 1, three
    // for 3, and two for 1.5.
    const char* calls;
  } cases[] = {{1, "10101"}, {3, "10001"}, {1.5, "10010"}};
  for (auto& c : cases) {
    Jumper jumper(c.value);
    std::string calls;
    for (int i = 0; i < 5; ++i) calls += jumper.jump() ? '1' : '0';
    EXPECT_EQ(calls, c.calls) << c.value;
  }
  // A value below 1 is a probability. A quarter of 4000 calls is 1000 with a standard deviation of
  // about 27, so a tolerance of 150 leaves ample room for chance.
  Jumper chance(0.25);
  int passed = 0;
  for (int i = 0; i < 4000; ++i) passed += chance.jump();
  EXPECT_NEAR(passed, 1000, 150);
}

TEST_F(Gates, CooldownsCanBePausedAndShortened) {
  Cooldowner c(1000);
  EXPECT_TRUE(c.cooldown());
  c.activity();
  Loop::step(1000);
  EXPECT_FALSE(c.cooldown()) << "the cooldown ends only after its full length has passed";
  Loop::step(1);
  EXPECT_TRUE(c.cooldown());
  // A speedup of 0.5 takes half off the length, which leaves 500 ms, so the cooldown is over after
  // 600.
  c.speedup = 0.5;
  c.activity();
  Loop::step(600);
  EXPECT_TRUE(c.cooldown());
  // Without the speedup, the same cooldown is 1000 ms long again. As 600 have passed, 400 are
  // left, and the 5000 ms during the pause don't count.
  c.speedup = 0;
  c.pause();
  Loop::step(5000);
  EXPECT_FALSE(c.cooldown());
  EXPECT_EQ(c.leftTime(), 400);
  EXPECT_EQ(c.percent(), 0.6);
  c.quickCountDownSubMode(100);
  EXPECT_EQ(c.leftTime(), 300);
  c.resume();
  Loop::step(100);
  EXPECT_EQ(c.leftTime(), 200);
  for (bool paused : {false, true}) {
    if (paused) c.pause();
    // The argument is the part that shall remain: 0.2 of 1000 ms is 200. That much is left
    // already, so the call changes nothing, paused or not.
    c.quickCountDown(0.2);
    EXPECT_EQ(c.leftTime(), 200);
  }
  c.quickCooldown();
  EXPECT_TRUE(c.cooldown());
  // In seconds, this time exceeds 32 bits. The 900 ms at its end are cut off, not rounded up.
  setNowMs(5'000'000'000'900);
  EXPECT_EQ(Seconder::getSysTimestamp(), 5'000'000'000);
}

TEST_F(Gates, CooldownsPauseWithTheirInnerLoop) {
  auto loop = make<InnerLoop>(1);
  // The cooldowns must be created while this object is alive, as they take their time from the
  // loop that is entered.
  InnerLoop::EnterLoop inside(loop);
  Cooldowner stands(1000), runsOn(1000, true);
  for (auto one : {&stands, &runsOn}) one->activity();
  auto step = [&](int frames) {
    while (frames-- > 0) loop->step();
  };
  // Thirty steps of the loop are 500 ms. While it rests, stands keeps its remaining 500, but
  // runsOn, created with true, counts on and passes 1000 ms after 61 steps in all.
  step(30);
  loop->resting = true;
  step(31);
  EXPECT_EQ(std::pair(stands.leftTime(), runsOn.cooldown()), std::pair(500, true));
  loop->resting = false;
  // These steps bring stands to exactly 1000 ms, which is not yet enough. It takes one more step
  // to end the cooldown.
  step(30);
  EXPECT_FALSE(stands.cooldown());
  step(1);
  EXPECT_TRUE(stands.cooldown());
}

TEST_F(Gates, DetectsThePlatformAndItsInputEvents) {
  struct {
    // Linux alone does not decide the platform: with arm64 it is android, as a desktop it is pc.
    // An empty name falls back to pc.
    const char *os, *platform;
  } cases[] = {{"Windows 10", "pc"}, {"Linux 5.10 arm64", "android"}, {"iPhone OS 12", "ios"},
               {"iOS 17", "ios"},    {"Desktop Linux 6.1", "pc"},     {"", "pc"}};
  for (auto& c : cases) EXPECT_EQ(MobiTools::platformOf(c.os), c.platform);
  EXPECT_STREQ(MobiEvent::CLICK(), "click");
  EXPECT_FALSE(Application::getIns()->multiTouch);
  MobiTools::platformsString = "ios";
  // The event name is a function because it follows the current platform, as does multiTouch.
  EXPECT_STREQ(MobiEvent::CLICK(), "touchTap");
  EXPECT_TRUE(Application::getIns()->multiTouch);
  // An event without a pointer position gives 0.
  EXPECT_EQ(MobiEvent::getStageX(Event("x")), 0);
}

TEST_F(Gates, TheBackKeyCallsListenersOrTheDefaultHandler) {
  auto tools = MobiTools::getIns();
  tools->startup();
  tools->onBackFun = on<&GateListener::b>(l.get());
  EXPECT_FALSE(Input::keyDown(Keys::BACK)) << "a handled back key cancels the system's own action";
  EXPECT_EQ(l->taken(), "b");
  tools->addEventListener("androidBack", on<&GateListener::c>(l.get()));
  Input::keyDown(Keys::BACK);
  // A listener takes the key away from onBackFun: the log would also contain b if both were
  // called.
  EXPECT_EQ(l->taken(), "c");
  // Switching this off bypasses the listener, though it is still registered, and the default
  // handler gets the key again.
  tools->onBackTempEnable = false;
  Input::keyDown(Keys::BACK);
  EXPECT_EQ(l->taken(), "b");
  // While the application is inactive, the back key is left to the system and neither handler
  // runs.
  Application::getIns()->dispatchEvent(Event::DEACTIVATE);
  EXPECT_TRUE(Input::keyDown(Keys::BACK));
  EXPECT_EQ(l->taken(), "");
  Application::getIns()->dispatchEvent(Event::ACTIVATE);
  EXPECT_TRUE(Input::keyDown('A'));
}
