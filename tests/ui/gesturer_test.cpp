/*
 * Pointer input goes to one Gesturer, and the events it sends are written down in order as words.
 * Comparing the whole text shows which events came, in what sequence, and that none came besides.
 * `drag` makes a complete press, move and release and then empties the record, so each call stands
 * by itself.
 */
#include "ui/controls/gesturer.h"

#include "framework/display/stage_driver.h"
#include "support/headless.h"

namespace {
struct GestureEar : Object {
  std::string heard;
  Gesturer* from = nullptr;
  void hear(Event& e) { heard += e.type + " "; }
  // Called by the stage's click, so it records what `draging` is at the moment a click handler
  // would ask.
  void tap() { heard += from->draging ? "dragged " : "tapped "; }
};

class GesturerTest : public Headless {
 protected:
  GesturerTest() {
    StageDriver::startup(stage);
    gesturer = make<Gesturer>(nullptr, true);
    gesturer->start();
    ear->from = gesturer.get();
    for (auto type : {Gesturer::SLIDE_LEFT, Gesturer::SLIDE_RIGHT, Gesturer::SLIDE_UP, Gesturer::SLIDE_DOWN,
                      Gesturer::TAP_OVER, Gesturer::LONG_PRESS, Gesturer::DRAG})
      gesturer->addEventListener(type, on<&GestureEar::hear>(ear.get()));
  }
  std::string drag(double dx, double dy, double ms) {
    Tour::dragFrom({300, 600}, dx, dy, ms);
    return std::exchange(ear->heard, {});
  }
  Ref<Gesturer> gesturer;
  Ref<GestureEar> ear = make<GestureEar>();
};
}  // namespace

TEST_F(GesturerTest, DistinguishesSwipesDragsAndLongPresses) {
  // A move of 120 in 250 ms is a swipe, but in 350 ms only a drag. A move of 10 isn't even a drag,
  // and after 450 ms it is a long press.
  EXPECT_EQ(drag(-120, 20, 250), "drag slideLeft tapover ");
  EXPECT_EQ(drag(30, 120, 250), "drag slideDown tapover ");
  EXPECT_EQ(drag(-120, 0, 350), "drag tapover ");
  EXPECT_EQ(drag(120, 120, 250), "drag tapover ") << "a diagonal drag isn't a swipe";
  EXPECT_EQ(drag(10, 0, 450), "longpress tapover ");
  // In this mode a long press swallows its tapover; a press of 50 ms still sends it.
  gesturer->passTapWhenLongPressMode = true;
  EXPECT_EQ(drag(10, 0, 450), "longpress ");
  EXPECT_EQ(drag(10, 0, 50), "tapover ");
  gesturer->dispose();
  EXPECT_EQ(drag(120, 0, 50), "");
}

TEST_F(GesturerTest, ADragLastsUntilAfterItsClick) {
  stage->addEventListener(PointerEvent::CLICK, on<&GestureEar::tap>(ear.get()));
  // A move of 26 is a drag and one of 24 a tap. The click comes after tapover, so `draging` must
  // stay set until then for handlers to tell the two apart.
  EXPECT_EQ(drag(26, 0, 100), "drag tapover dragged ");
  EXPECT_FALSE(gesturer->draging) << "the drag ends in the next frame";
  EXPECT_EQ(drag(24, 0, 100), "tapover tapped ");
}

TEST_F(GesturerTest, MeasuresTheSpeedOfTheRelease) {
  // The speed of a flick must not depend on how often the device reports positions, nor on how short the flick is.
  for (auto& frames : std::vector<std::vector<double>>{std::vector(24, 1000 / 120.0),
                                                       std::vector(12, 1000 / 60.0),
                                                       std::vector(6, 1000 / 30.0),
                                                       {17, 17, 17, 90},
                                                       {17, 17}}) {
    double y = 300;
    Input::pointerDown({300, y});
    // The finger rests before the flick, and this time must not be averaged into its speed, even
    // when only two frames follow.
    Tour::wait(400);
    for (double ms : frames) {
      Loop::step(ms);
      // At 0.6 units per millisecond, the expected speed of 15 is the distance covered in 25 ms,
      // however long the frames are.
      Input::pointerMove({300, y += ms * 0.6});
    }
    Input::pointerUp({300, y});
    EXPECT_NEAR(gesturer->speedY, 15, 0.5) << frames.size() << " frames, the last of " << frames.back() << " ms";
  }
  Input::pointerDown({300, 300});
  Input::pointerMove({300, 350});
  // The move of 50 is 60 ms old at the release, too old to count.
  Tour::wait(60);
  Input::pointerUp({300, 350});
  EXPECT_EQ(gesturer->speedY, 0) << "the finger had stopped before the release";
}

TEST_F(GesturerTest, AnInterruptedPressIsMarkedAsCancelled) {
  // A move of -150 without delay is far and fast enough for a swipe, yet a cancelled press sends
  // no slideLeft.
  for (int dx : {0, -150}) {
    Input::pointerDown({300, 300});
    Input::pointerMove({300.0 + dx, 300});
    Input::cancelPointers();
    EXPECT_EQ(std::exchange(ear->heard, {}), dx ? "drag tapover " : "tapover ") << "drags end with it";
    EXPECT_TRUE(gesturer->cancelled);
  }
  Tour::tapAt({300, 300});
  EXPECT_FALSE(gesturer->cancelled);
}

TEST_F(GesturerTest, FollowsOnlyTheFirstFinger) {
  Application::getIns()->multiTouch = true;
  Input::pointerDown({300, 300}, 1);
  Input::pointerDown({400, 300}, 2);
  // The second finger's release must not end the gesture, because the first still rests on the
  // screen.
  Input::pointerUp({400, 300}, 2);
  EXPECT_EQ(ear->heard, "");
  Input::pointerUp({300, 300}, 1);
  EXPECT_EQ(ear->heard, "tapover ");
}
