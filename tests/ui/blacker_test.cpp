/*
 * The black cover is shown and hidden over the stage, to check its fades and how long it keeps
 * taps from what lies below. Fades advance only with Loop, and their callbacks add to the log of
 * Ear; `taken` empties that log, so an expectation sees just what was reported since the last one.
 * The later tests play a player who keeps tapping while the cover waits for calm.
 */
#include "ui/popups/blacker.h"

#include "framework/display/stage_driver.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/display/input.h"
#include "support/headless.h"

namespace {
class BlackerTest : public Headless {
 protected:
  struct Ear : Object {
    std::string log;
    void say(const std::string& what) { log += what; }
    std::string taken() { return std::exchange(log, {}); }
  };
  BlackerTest() { StageDriver::startup(stage); }
  Ref<Ear> ear = make<Ear>();
  Callback<> say(const char* what) { return on<&Ear::say>(ear.get(), std::string(what)); }
};
}  // namespace

TEST_F(BlackerTest, ContinuesAFadeFromItsCurrentAlpha) {
  auto black = Blacker::getIns();
  black->container = stage;
  black->hide(say("h"));
  EXPECT_EQ(ear->taken(), "h") << "the cover was already hidden";
  black->show(say("s"));
  EXPECT_TRUE(stage->contains(black.get()));
  Loop::stepFor(500);
  EXPECT_EQ(black->alpha, 1);
  EXPECT_EQ(ear->taken(), "s");
  EXPECT_EQ(black->bounds(stage.get()).width, StageDriver::fixStageWidth());
  // An alpha of 0.4 is the state of a fade broken off halfway. hide replaces the new show before a
  // frame has passed, so "late" is dropped, and 200 ms are enough for the rest of the way.
  black->alpha = 0.4;
  black->show(say("late"));
  black->hide(say("h"));
  Loop::stepFor(200);
  EXPECT_EQ(ear->taken(), "h") << "a fade that was replaced isn't reported as complete";
  EXPECT_FALSE(black->parent());
}

TEST_F(BlackerTest, FastTappingDoesntReachTheScreenBelow) {
  auto black = Blacker::getIns();
  black->container = stage;
  // All the points tapped below lie within these 600 × 200 units, so a tap can't get past the
  // cover by missing it.
  black->changeView(make<BitmapView>(make<Bitmap>(600, 200, false, 0xFF000000)));
  auto covers = [&] { return Input::targetAt({100, 100}) == black; };
  // The second pass doesn't show the cover first: hideAndAwaitCalm must block taps even when it
  // starts from a hidden cover.
  for (bool shown : {true, false}) {
    Tour::tapAt({100, 100});
    if (shown) black->show(), Loop::stepFor(500);
    black->hideAndAwaitCalm();
    for (int taps = 0; taps < 5; ++taps) {
      Loop::stepFor(400);
      EXPECT_TRUE(covers());
      // The taps go from x = 100 to 340 in steps of 60, which still counts as one place; the later
      // one at 500 is 160 further on.
      Tour::tapAt({100.0 + 60 * taps, 90});  // fingers wander
    }
    Loop::stepFor(300);
    Tour::tapAt({500, 100});
    Loop::stepFor(250);
    EXPECT_FALSE(covers()) << "a tap at another place is meant for the screen below";
  }
}

TEST_F(BlackerTest, FastTappingOnBackLeavesTheScreenAfterAMoment) {
  auto button = make<Container>();
  button->addChild(make<BitmapView>(make<Bitmap>(100, 100, false, 0xFFFFFFFF)));
  button->addEventListener(PointerEvent::CLICK, on<&Ear::say>(ear.get(), std::string("!")));
  stage->addChild(button);
  auto black = Blacker::getIns();
  black->container = stage;
  black->changeView(make<BitmapView>(make<Bitmap>(100, 100, false, 0xFF000000)));
  for (std::string name : {"btn_start", "btn_close"}) {
    button->name = name;
    Tour::tapAt({50, 50});
    // The first tap reached the button itself, so its "!" is thrown away.
    ear->taken();
    black->hideAndAwaitCalm();
    for (int taps = 0; taps < 4; ++taps) Loop::stepFor(300), Tour::tapAt({50, 50});
    EXPECT_EQ(ear->taken(), "") << "the player hasn't seen the screen yet";
    // These taps last from 1500 to 3600 ms after the hide. Some of them reach btn_close, but none
    // reaches btn_start.
    for (int taps = 0; taps < 8; ++taps) Loop::stepFor(300), Tour::tapAt({50, 50});
    EXPECT_EQ(ear->taken().empty(), name == "btn_start") << name;
    Loop::stepFor(600);
  }
}
