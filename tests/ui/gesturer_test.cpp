#include "ui/controls/gesturer.h"

#include "framework/display/stage_driver.h"
#include "support/headless.h"

namespace {
struct GestureEar : Object {
  std::string heard;
  Gesturer* from = nullptr;
  void hear(Event& e) { heard += e.type + " "; }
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

TEST_F(GesturerTest, TellsSlidesFromSlowMovesAndLongPresses) {
  EXPECT_EQ(drag(-120, 20, 250), "drag slideLeft tapover ");
  EXPECT_EQ(drag(30, 120, 250), "drag slideDown tapover ");
  EXPECT_EQ(drag(-120, 0, 350), "drag tapover ");
  EXPECT_EQ(drag(120, 120, 250), "drag tapover ") << "neither way";
  EXPECT_EQ(drag(10, 0, 450), "longpress tapover ");
  gesturer->passTapWhenLongPressMode = true;
  EXPECT_EQ(drag(10, 0, 450), "longpress ");
  EXPECT_EQ(drag(10, 0, 50), "tapover ");
  gesturer->dispose();
  EXPECT_EQ(drag(120, 0, 50), "");
}

TEST_F(GesturerTest, ATapAfterADragSeesTheDrag) {
  stage->addEventListener(PointerEvent::CLICK, on<&GestureEar::tap>(ear.get()));
  EXPECT_EQ(drag(26, 0, 100), "drag tapover dragged ");
  EXPECT_FALSE(gesturer->draging) << "over in the next frame";
  EXPECT_EQ(drag(24, 0, 100), "tapover tapped ");
}

TEST_F(GesturerTest, MeasuresTheSpeedOfTheRelease) {
  drag(0, 120, 200);                     // 10 pixels a frame
  EXPECT_NEAR(gesturer->speedY, 15, 1);  // over three frames, halved
  Input::pointerDown({300, 300});
  Input::pointerMove({300, 350});
  Tour::wait(60);
  Input::pointerUp({300, 350});
  EXPECT_EQ(gesturer->speedY, 0) << "it stood still before";
}

TEST_F(GesturerTest, FollowsOneFinger) {
  Application::getIns()->multiTouch = true;
  Input::pointerDown({300, 300}, 1);
  Input::pointerDown({400, 300}, 2);
  Input::pointerUp({400, 300}, 2);
  EXPECT_EQ(ear->heard, "");
  Input::pointerUp({300, 300}, 1);
  EXPECT_EQ(ear->heard, "tapover ");
}
