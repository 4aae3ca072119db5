/*
 * The layout is tried with windows of many shapes, to see that masks, backdrops and the layout
 * itself leave no strip of the screen uncovered. Some tests restart everything for each size and
 * set the size before the layout starts; another resizes a running stage and expects the covers to
 * follow. Stage units and device pixels differ, so deviceMatrix converts between them before areas
 * or points are compared.
 */
#include "framework/device/mobi_tools.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_driver.h"
#include "framework/display/stage_locator.h"
#include "runtime/display/bitmap_view.h"
#include "support/headless.h"
#include "ui/hand_art.h"
#include "ui/popups/blacker.h"
#include "ui/popups/pop_center.h"
#include "ui/popups/trel_pop_panel.h"
#include "ui/start_up.h"

namespace {
class AutoFullTest : public Headless {};
}  // namespace

TEST_F(AutoFullTest, MaskAndBackdropCoverTheWholeScreen) {
  struct Phone {
    int width, height;
    double fullScale;
    Rect mask;
  };
  // At 640 × 1280 the design of 640 × 960 fits the width, which leaves 320 of height, 160 at each
  // end: the mask begins at -160, and filling the screen takes a scale of 1280 / 960. At 720 × 960
  // there are 80 of width to spare, hence -40 and 720 / 640 = 1.125.
  for (auto phone : {Phone{640, 1280, 1280 / 960.0, {0, -160, 640, 1280}}, {720, 960, 1.125, {-40, 0, 720, 960}}}) {
    Tour::end();
    Tour::start();
    // Each size has a new run, so the stage must be fetched again before it is set up.
    stage = Stage::getIns();
    MobiTools::platformsString = "android";
    stage->windowSize(phone.width, phone.height);
    stage->designSize = {640, 960};
    StageDriver::startup(stage);
    StageDriver::autoScaleMode();
    PopCenter::getIns()->startup(stage);
    auto extra = make<VuFixVo>("fs1");
    for (int call : {1, 2}) {
      // The mask is displaced on purpose: autoFull must put it back, also on the second call, when
      // the window size hasn't changed.
      PopCenter::getIns()->mask()->x = 7;
      StageLocator::autoFull(640, 960, {extra});
      EXPECT_NEAR(StageLocator::MainFixVo()->fullScale, phone.fullScale, 1e-9) << call;
      auto& mask = PopCenter::getIns()->mask();
      EXPECT_EQ((Rect{mask->x, mask->y, mask->width(), mask->height()}), phone.mask);
    }
    auto backdrop = make<Container>();
    backdrop->addChild(make<BitmapView>(make<Bitmap>(640, 960)));
    stage->addChild(backdrop);
    StageLocator::setfullWithNoFix(backdrop);
    Rect covered = backdrop->bounds(stage.get());
    // The union equals `covered` only if the mask lies wholly inside it.
    EXPECT_EQ(covered.with(phone.mask), covered);
    StageLocator::setfullWithNoFix(backdrop, 0);
    EXPECT_EQ((Point{backdrop->x, backdrop->y}), (Point{0, 0}));
  }
}

TEST_F(AutoFullTest, PopupMaskAndBlackCoverFollowEveryWindowSize) {
  MobiTools::platformsString = "android";
  stage->windowSize(1080, 1920);
  startUserInterface();
  // The box reaches from -400 to 1040 across and from -400 to 1536 down, so a tap finds it
  // wherever a cover leaves a gap.
  auto ranch = hand::box("ranch", {-400, -400, 1440, 1936});
  AppLayer::app()->LAYER_MAIN->addChild(ranch);
  auto covers = [&] {
    for (auto [width, height] : {std::pair(1080, 1920), {768, 1024}, {400, 1136}}) {
      stage->windowSize(width, height);
      // These fractions fall in the first and the last pixel: of 1920 pixels, 0.0001 is 0.19 and
      // 0.9999 is 1919.8.
      for (double x : {0.0001, 0.5, 0.9999})
        for (double y : {0.0001, 0.5, 0.9999}) {
          auto hit = Input::targetAt(stage->deviceMatrix().inverse() * Point{width * x, height * y});
          EXPECT_NE(hit, ranch) << width << " × " << height << " at " << x << ", " << y;
        }
    }
  };
  auto panel = make<TRELPopPanel>();
  panel->popIn();
  covers();
  // The panel leaves first, so that its mask can't hide a gap in the black cover.
  panel->showOut();
  Blacker::getIns()->show();
  covers();
}

TEST_F(AutoFullTest, TheLayoutReachesTheLastPixelOfTheScreen) {
  for (auto [width, height] : {std::pair(1080, 2400), {1080, 2340}, {1170, 2532}, {1440, 3120}, {1668, 2224}}) {
    Tour::end();
    Tour::start();
    stage = Stage::getIns();
    MobiTools::platformsString = "android";
    stage->windowSize(width, height);
    startUserInterface();
    auto& area = StageLocator::area();
    // fix[3] serves as the left edge and fix[0] as the top.
    Rect layout = stage->deviceMatrix() * Rect{area.fix[3], area.fix[0], area.fixWidth, area.fixHeight};
    Rect middles{0.5, 0.5, width - 1.0, height - 1.0};  // from the centre of the first pixel to that of the last
    EXPECT_EQ(layout.with(middles), layout) << width << " × " << height;
  }
}

TEST_F(AutoFullTest, LimitsTheVisibleAreaOnWideScreens) {
  MobiTools::platformsString = "android";
  stage->windowSize(2208, 1840);
  startUserInterface();
  // At a height of 1136 the window's shape would give 1136 × 2208 / 1840 = 1363.2 units of width,
  // which is cut to 1080.
  EXPECT_NEAR(stage->safeArea.width, 1080, 1e-6);
  EXPECT_NEAR(stage->safeArea.height, 1136, 1e-6);
}
