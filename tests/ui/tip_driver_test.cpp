/*
 * Checks when and where tips appear. TipDriver links a target on the stage to a tip; the pointer,
 * showTip() or a touch brings the tip up, and leaving, removing the target or opening a panel
 * takes it away. The fixture starts the driver with its own container for tips and poses as a PC,
 * so hovering applies unless a test switches the platform.
 */
#include "ui/hints/tip_driver.h"

#include "framework/device/mobi_tools.h"
#include "framework/display/stage_driver.h"
#include "support/headless.h"
#include "ui/hand_art.h"
#include "ui/popups/alpha_pop_panel.h"
#include "ui/popups/pop_center.h"

namespace {
// Adds the box and returns it, so the fixture can use it to initialize a member.
Ref<Container> boxIn(const Ref<Container>& parent, double x, double y, double width, double height) {
  auto box = hand::box("", {x, y, width, height});
  parent->addChild(box);
  return box;
}

class Tips : public Headless {
 protected:
  Tips() {
    StageDriver::startup(stage);
    StageDriver::autoScaleMode();
    driver->startup(TipDirectionType::RIGHT_DOWN, tips);
    stage->addChild(tips);
    // Gives the tip its size of 40 × 30, on which the expected places below depend.
    boxIn(tip, 0, 0, 40, 30);
    MobiTools::platformsString = "pc";
  }
  void pointAt(double x, double y) { Input::pointerMove({x, y}, Input::MOUSE); }
  Point place() const { return {tip->x, tip->y}; }

  Ref<Container> tips = make<Container>(), target = boxIn(stage, 100, 200, 80, 60);
  Ref<BaseTip> tip = make<BaseTip>();
  Ref<TipDriver> driver = TipDriver::getInstance();
};
}  // namespace

TEST_F(Tips, ShowAfterADelayAndFollowThePointer) {
  driver->regist(target, tip, "喂食");
  pointAt(110, 210);
  EXPECT_EQ(tip->parent(), nullptr);
  Tour::wait(150);
  EXPECT_EQ(tip->data(), Value("喂食"));
  // The tip stands 14 to the right of the pointer and 22 below it: 110 + 14 and 210 + 22. It keeps
  // that distance when the pointer moves.
  EXPECT_EQ(place(), (Point{124, 232}));
  EXPECT_TRUE(driver->isOnTip(target));
  pointAt(120, 210);
  Tour::wait();
  EXPECT_EQ(place(), (Point{134, 232}));
  pointAt(10, 10);
  EXPECT_FALSE(driver->isOnTip(target));
  EXPECT_TRUE(tip->data().none());

  pointAt(110, 210);
  Tour::wait(50);
  pointAt(10, 10);  // the pointer leaves the target before the tip shows
  Tour::wait(150);
  EXPECT_EQ(tip->parent(), nullptr);
}

TEST_F(Tips, AppearBesideTheirTargetWithinTheStage) {
  struct Case {
    int direction;
    Point place;
  };
  // The target covers x 100 to 180 and y 200 to 260, with its center at (140, 230). UP centers the
  // tip at 140 - 20 = 120 and puts it 6 above the target: 200 - 30 - 6 = 164. RIGHT leaves a gap
  // of 14: 180 + 14 = 194, 230 - 15 = 215.
  for (auto& [direction, expected] : {Case{TipDirectionType::UP, {120, 164}},
                                      {TipDirectionType::DOWN, {120, 224}},
                                      {TipDirectionType::RIGHT, {194, 215}},
                                      {TipDirectionType::LEFT_DOWN, {54, 160}},
                                      {TipDirectionType::MOBI_UP3, {120, 85}}}) {
    driver->regist(target, tip, {}, direction, true);
    driver->showTip(target);
    EXPECT_EQ(place(), expected) << direction;
    driver->hideTip(target);
  }
  target->x = 590;
  driver->regist(target, tip, {}, TipDirectionType::RIGHT, true);
  driver->showTip(target);
  // Beside the target the tip would start at 590 + 80 + 14 = 684, outside the stage, so it is
  // pushed back.
  EXPECT_EQ(tip->x, 590);  // 10 px from the right edge
}

TEST_F(Tips, DisappearWithTheirTarget) {
  auto other = boxIn(stage, 300, 200, 80, 60);
  // The last argument is the delay; with 0 the tip is up as soon as the pointer arrives, without a
  // wait.
  driver->regist(target, tip, "one", 0, false, true, 0);
  driver->regist(other, tip, "two", 0, false, true, 0);
  pointAt(110, 210);
  EXPECT_EQ(tip->data(), Value("one"));
  driver->remove(other);  // both nodes share the tip, but it is shown for `target`
  EXPECT_TRUE(driver->isOnTip(target));
  // Taking the target off the stage hides the tip but keeps the registration, so showTip() works
  // again once the target is back.
  stage->removeChild(target);
  EXPECT_EQ(tip->parent(), nullptr);

  stage->addChild(target);
  driver->showTip(target);
  driver->remove(target);
  EXPECT_EQ(tip->parent(), nullptr);
  // After remove() the driver no longer knows the target and returns null.
  EXPECT_EQ(driver->showTip(target), nullptr);
}

TEST_F(Tips, DisappearWhenAPanelOpens) {
  driver->regist(target, tip);
  pointAt(110, 210);
  Tour::wait(150);
  EXPECT_TRUE(driver->isOnTip(target));
  PopCenter::getIns()->startup(stage);
  PopCenter::POP(make<AlphaPopPanel>());  // opens without a movement of the mouse, as if by a key
  EXPECT_FALSE(driver->isOnTip(target));
}

TEST_F(Tips, AppearAtOnceOnPhones) {
  MobiTools::platformsString = "android";
  driver->regist(target, tip, "喂食");
  // On a phone the press itself shows the tip with no delay, and lifting the finger hides it.
  Input::pointerDown({110, 210});
  EXPECT_TRUE(driver->isOnTip(target));
  Input::pointerUp({110, 210});
  EXPECT_FALSE(driver->isOnTip(target));
}
