/*
 * Checks on several screen sizes that masks are added only beyond the ends of tall screens, at a
 * distance that depends on the mode.
 */
#include "game/model/img_center.h"

#include "framework/device/mobi_tools.h"
#include "support/headless.h"
#include "ui/start_up.h"

using Masks = Headless;

TEST_F(Masks, OnlyTallScreensGetMasksAtBothEnds) {
  struct Phone {
    int width, height;
    const char* mode;
    double reach;  // distance from the stage to the masks; 0: no masks
  };
  for (auto phone : {Phone{1080, 1920, "fs1", 0},
                     {1536, 2048, "fs1", 0},
                     {1080, 2160, "fs1", 0},
                     {1080, 2400, "fs1", 72},
                     {1080, 2400, "fs2", 104},
                     {828, 1700, "fs2", 0}}) {
    // Each phone needs a fresh start, with platform and window size set before the user interface
    // is built.
    Tour::end();
    Tour::start();
    MobiTools::platformsString = "android";
    Stage::getIns()->windowSize(phone.width, phone.height);
    startUserInterface();
    auto below = make<Container>(), above = make<Container>();
    // Both containers ask for masks, but only the last one ends up with them.
    for (auto& screen : {below, above}) ImgCenter::addFsMask(*screen, phone.mode);
    EXPECT_EQ(below->childCount(), 0);
    ASSERT_EQ(above->childCount(), phone.reach ? 2 : 0) << phone.height;
    if (!phone.reach) continue;
    EXPECT_EQ(above->childAt(0)->bounds(above.get()).bottom(), -phone.reach);
    // The stage is 1136 high, so with a reach of 72 the lower mask begins at 1208.
    EXPECT_EQ(above->childAt(1)->bounds(above.get()).y, 1136 + phone.reach);
  }
}
