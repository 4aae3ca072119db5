// Fitting the stage to the screen, placing nodes, and layers.
#include "framework/device/mobi_tools.h"
#include "framework/display/app_layer.h"
#include "framework/display/locator.h"
#include "framework/display/stage_driver.h"
#include "runtime/display/bitmap_view.h"
#include "support/headless.h"

namespace {
class StageFitTest : public Headless {
 protected:
  // Simulates a phone of this size. The stage is designed for 640 × 960.
  void phone(int width, int height) {
    // The desktop test leaves this platform out, and its main fix is all zeros.
    MobiTools::platformsString = "android";
    stage->windowSize(width, height);
    stage->designSize = {640, 960};
    StageDriver::startup(stage);
    StageDriver::autoScaleMode();
  }
  // Shows a picture of w × h pixels whose origin lies inside it.
  Ref<Container> display(int w, int h, double originX = 0, double originY = 0) {
    // The picture is shifted inside the node, so the node's position differs from the corner of
    // what is drawn. Tests of placement need this to show that the drawn bounds are aligned, not
    // the node's origin.
    auto node = make<Container>(), picture = make<Container>();
    picture->addChild(make<BitmapView>(make<Bitmap>(w, h)));
    picture->x = -originX;
    picture->y = -originY;
    node->addChild(picture);
    stage->addChild(node);
    return node;
  }
  using Fix = std::array<double, 4>;
};
}  // namespace

TEST_F(StageFitTest, ATallPhoneShowsMoreAboveAndBelow) {
  phone(640, 1280);
  auto notch = make<VuFixVo>("fs1", 1.8), roomy = make<VuFixVo>("fs2", 2.2), flat = make<VuFixVo>("fs3", 1.5);
  StageLocator::autoFix({notch, roomy, flat});
  // The screen is 1280 − 960 = 320 taller than the design, half of it above and half below. The
  // first and third numbers are the vertical shifts, the second and fourth the horizontal ones.
  EXPECT_EQ(StageLocator::MainFixVo()->fix, (Fix{-160, 0, 160, 0}));
  EXPECT_EQ(StageLocator::MainFixVo()->fixWidth, 640);
  EXPECT_EQ(StageLocator::MainFixVo()->fixHeight, 1280);
  // A ratio of 1.8 limits the height to 640 × 1.8 = 1152, which leaves (1152 − 960) / 2 = 96 on
  // either side.
  EXPECT_EQ(notch->fix, (Fix{-96, 0, 96, 0}));
  // The screen's ratio is 1280 / 640 = 2, short of the 2.2 required here.
  EXPECT_FALSE(roomy->hasFix);
  EXPECT_FALSE(flat->hasFix) << "this screen isn't taller than the stage's own ratio";
  EXPECT_EQ(StageLocator::SubFixVos().at("fs1"), notch);

  auto button = display(50, 20, 10, 10);
  // As roomy has no fix of its own, the main one applies, and the top edge is at −160.
  StageLocator::setSide(button, "right", "top", 15, 15, roomy);
  EXPECT_EQ(button->bounds(stage.get()), (Rect{640 - 15 - 50, -160 + 15, 50, 20}));
  // Distances count inwards from the edge, so −21 puts the node 21 beyond the bottom edge that
  // notch sets.
  StageLocator::setSide(button, "right", "bottom", 0, -21, notch);
  EXPECT_EQ(button->bounds(stage.get()).bottom(), 960 + 96 + 21);
  EXPECT_EQ(StageLocator::stageTop(), -160);
  StageLocator::autoFix({flat}, false);
  EXPECT_EQ(StageLocator::MainFixVo()->fixHeight, 1280) << "autoFix() only has an effect once";
}

TEST_F(StageFitTest, AWideTabletShowsMoreAtTheSides) {
  phone(720, 960);
  // The ratio of 1.4 limits the width to 960 / 1.4 ≈ 685.7. Half of the extra 45.7 is 22.9,
  // rounded to 23.
  auto extra = make<VuFixVo>("fs1", 0, 1.4);
  StageLocator::autoFix({extra});
  EXPECT_EQ(StageLocator::MainFixVo()->fix, (Fix{0, 40, 0, -40}));
  EXPECT_EQ(StageDriver::fixStageWidth(), 720);
  EXPECT_EQ(extra->fix, (Fix{0, 23, 0, -23}));
  EXPECT_EQ(stage->scaleMode(), Stage::ScaleMode::SHOW_ALL);
  // The scale stays 1, and the stage is moved right by 40 to sit in the middle of the 720 pixels.
  EXPECT_EQ(stage->deviceMatrix(), (Matrix{1, 0, 0, 1, 40, 0}));
}

TEST_F(StageFitTest, TheDesktopShowsOnlyTheStage) {
  stage->windowSize(900, 1136);
  StageDriver::startup(stage);
  StageDriver::autoScaleMode();
  StageLocator::autoFix({});
  EXPECT_EQ(StageLocator::MainFixVo()->fix, (Fix{0, 0, 0, 0}));
  auto panel = display(100, 60, 30, 50);
  // Without further arguments the node is centred on the 640 × 1136 stage: (640 − 100) / 2 = 270
  // and (1136 − 60) / 2 = 538.
  StageLocator::setSide(panel);
  EXPECT_EQ(panel->bounds(stage.get()), (Rect{270, 538, 100, 60}));
  panel->x = 7;
  // "none" aligns to no side and adds the distance to the present position: 7 + 5 = 12.
  StageLocator::setSide(panel, "none", "top", 5);
  EXPECT_EQ(panel->x, 12);
}

TEST_F(StageFitTest, KeepsNodesInsideTheStage) {
  StageDriver::startup(stage);
  auto d = display(100, 100);
  d->x = 590;
  // The right edge would be at 690, so the node moves back to 640 − 100 − 10 = 530.
  StageDriver::keepInStage(d, 10);
  EXPECT_EQ(d->x, 530);
  // The result tells whether the node had to be moved. It is already inside, so nothing changes.
  EXPECT_FALSE(StageDriver::keepInStageEX(d));
  EXPECT_EQ(d->x, 530);
  d->x = -5;
  EXPECT_TRUE(StageDriver::keepInStageEX(d, 8));
  EXPECT_EQ(d->x, 8);
  d->x = -100;
  EXPECT_TRUE(StageDriver::isInScreen(d)) << "a node that touches the edge of the screen counts as visible";
  d->x = -101;
  EXPECT_FALSE(StageDriver::isInScreen(d));
  // A negative coordinate is measured from the far edge, here the bottom one, while 0 means the
  // near edge.
  StageDriver::setPosition(d, 0, -20);
  EXPECT_EQ((Point{d->x, d->y}), (Point{0, 1136 - 100 - 20}));
}

TEST_F(StageFitTest, CallsResizeCallbacksOnlyWhenTheSizeChanges) {
  EXPECT_THROW(StageDriver::getInstance(), std::logic_error);
  StageDriver::startup(stage);
  struct Counter : Object {
    int count = 0;
    void add() { ++count; }
  };
  auto counter = make<Counter>();
  // Registering calls the callback once straight away, which gives it the chance to lay itself out
  // for the current size.
  StageDriver::getInstance()->regist(on<&Counter::add>(counter.get()));
  EXPECT_EQ(counter->count, 1);
  // Changing the scale mode leaves the window size as it was, so the count must stay at 1.
  StageDriver::autoScaleMode();
  StageDriver::nonScaleMode();
  Loop::step();
  EXPECT_EQ(counter->count, 1);
  stage->windowSize(800, 600);
  Loop::step();
  // The second step shows that one change of size is reported once, not on each frame.
  Loop::step();
  EXPECT_EQ(counter->count, 2);
  StageDriver::getInstance()->remove(on<&Counter::add>(counter.get()));
  // Even a forced resize no longer reaches the callback after its removal.
  StageDriver::getInstance()->forceStageResize();
  EXPECT_EQ(counter->count, 2);
}

TEST_F(StageFitTest, UpperLayersLetTapsPass) {
  StageDriver::startup(stage);
  auto app = AppLayer::app();
  stage->addChild(app);
  // All three pictures cover the point (50, 50), so the tap has to pass through the two upper ones
  // to reach the background.
  for (auto& layer : {app->LAYER_BG, app->LAYER_TIP, app->LAYER_MOUSE}) layer->addChild(display(100, 100));
  EXPECT_TRUE(app->LAYER_BG->contains(Input::targetAt({50, 50}).get()));
  AppLayer::block();
  EXPECT_EQ(Input::targetAt({50, 50}), stage);
  AppLayer::unblock();
  EXPECT_TRUE(app->LAYER_BG->contains(Input::targetAt({50, 50}).get()));
  app->hideAll();
  EXPECT_EQ(Input::targetAt({50, 50}), stage);
  app->showAll();
  app->removeChildren();
  app->addColorBg(0x123456, 10);
  // The shadow must leave the inside of the stage uncovered, so the pixel still has the
  // background's colour.
  StageDriver::buildScreenOutShadow(20);
  EXPECT_EQ(stage->picture()->pixel(300, 300), 0xFF123456);
}

TEST_F(StageFitTest, DragBoundsKeepTheScreenCovered) {
  stage->windowSize(1000, 500);
  StageDriver::startup(stage);
  auto map = display(2000, 400);
  map->x = 3;
  map->y = 40;
  // The map is 2000 wide on a stage of 1000, so x may go from −1000 to 0. It is lower than the
  // stage, so y is held at its current 40.
  EXPECT_EQ(Locator::getInStageRectangleByDisplay(map), (Rect{-1000, 40, 1000, 0}));
  // The border widens the range at both ends: −1000 − 10 and 1000 + 2 × 10 across, 40 − 5 and 0 +
  // 2 × 5 down.
  EXPECT_EQ(Locator::getInStageRectangleByDisplay(map, 10, 5, true), (Rect{-1010, 35, 1020, 10}));
  auto notched = make<VuFixVo>("x");
  notched->hasFix = true;
  notched->fix = {0, 100, 0, -100};
  // The fix moves both ends: −1000 + 100 = −900 and 0 − 100 = −100, which leaves a width of 800.
  EXPECT_EQ(Locator::getInStageRectangleByDisplay(map, 0, 0, false, notched), (Rect{-900, 40, 800, 0}));
  EXPECT_EQ(Locator::getInStageRectangle(1000, 10, 7, 8), (Rect{7, 8, 0, 0}));
  // Applies the first rectangle above: x = 3 would bare the left edge and is pulled back to 0,
  // while y keeps its value.
  Locator::setInStageRectangleByDisplay(map);
  EXPECT_EQ((Point{map->x, map->y}), (Point{0, 40}));
  Rect r{0, 50, 10, 20};
  Locator::fixDragRecWithBorder(r, 2, 10, 30);
  EXPECT_EQ(r, (Rect{0, 35, 10, 40}));
}
