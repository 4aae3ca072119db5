/*
 * Checks the helpers that scale, crop and convert bitmaps, tint colours and locate the end of a
 * text. Most cases use plain coloured bitmaps, so a few pixels or the size are enough to tell the
 * result.
 */
#include <gtest/gtest.h>

#include "framework/display/colorator.h"
#include "framework/display/drawer.h"
#include "framework/display/texter.h"

namespace {
Ref<Bitmap> bitmap(int width, int height, uint32_t argb = 0xFF00FF00) {
  return make<Bitmap>(width, height, true, argb);
}
}  // namespace

TEST(Drawer, ScalesPicturesToFitOrCoverABox) {
  struct Case {
    int width, height;
    double insideWidth, insideHeight, coverWidth, coverHeight;
  };
  // Fitting inside doesn't enlarge: 50 x 50 stays as it is, but it grows to 100 x 100 to cover the
  // box. A 200 x 100 picture is halved to fit, and covers the box unchanged.
  for (auto c : {Case{200, 100, 100, 50, 200, 100}, {50, 50, 50, 50, 100, 100}, {100, 400, 25, 100, 100, 400}}) {
    auto inside = make<BitmapView>(bitmap(c.width, c.height)), cover = make<BitmapView>(bitmap(c.width, c.height));
    Drawer::scaleInBox(inside, 100, 100);
    Drawer::scaleOutBox(cover, 100, 100);
    EXPECT_EQ((Point{inside->width(), inside->height()}), (Point{c.insideWidth, c.insideHeight}));
    EXPECT_EQ((Point{cover->width(), cover->height()}), (Point{c.coverWidth, c.coverHeight}));
  }
}

TEST(Drawer, MakesThumbnailsOnWhite) {
  auto large = Drawer::createTinyImg(bitmap(400, 400), 100, 100);
  EXPECT_EQ(large->pixel(1, 1), 0xFF00FF00);
  EXPECT_EQ(large->pixel(98, 98), 0xFF00FF00);
  // A small picture isn't enlarged but centred, so it covers 25 to 75 and leaves white around it.
  auto small = Drawer::createTinyImg(bitmap(50, 50), 100, 100);
  EXPECT_EQ(small->pixel(24, 50), 0xFFFFFFFF);
  EXPECT_EQ(small->pixel(26, 50), 0xFF00FF00);
  EXPECT_EQ(small->pixel(76, 50), 0xFFFFFFFF);
}

TEST(Drawer, CropsTransparentBorders) {
  auto all = bitmap(20, 20, 0);
  all->fill({5, 6, 3, 4}, 0x80FF0000);
  auto cut = Drawer::cutAlpha(all);
  // fix tells where the cut piece was in the full picture.
  EXPECT_EQ(cut.fix, (Point{5, 6}));
  EXPECT_TRUE(cut.bmd->equals(*bitmap(3, 4, 0x80FF0000)));
  auto clear = bitmap(9, 9, 0);
  // A fully transparent bitmap has nothing to crop to and is returned itself.
  EXPECT_EQ(Drawer::cutAlpha(clear).bmd, clear);

  EXPECT_TRUE(Drawer::arr2bit(Drawer::bit2arr(all))->equals(*all));
  // Empty data gives a single white pixel.
  EXPECT_TRUE(Drawer::arr2bit({})->equals(*bitmap(1, 1, 0xFFFFFFFF)));
}

TEST(Colorator, AddsAFractionOfAColour) {
  auto c = Colorator::createColorTrans(0x443626, 0.5);
  // Half of 0x44, 0x36 and 0x26 is 34, 27 and 19. The multiplier stays at 1.
  EXPECT_EQ((std::array{c.rOff, c.gOff, c.bOff, c.r}), (std::array{34.f, 27.f, 19.f, 1.f}));
  EXPECT_EQ(Colorator::createDarkTrans(0.3).gOff, -76);
}

TEST(Texter, FindsTheEndOfTheText) {
  auto field = make<TextField>();
  field->baseFormat({.size = 20});
  field->width(300);
  field->x = 10;
  field->y = 5;
  EXPECT_EQ(Texter::getEndPosition(field), (Point{10, 5}));
  // Two characters of size 20 are 40 wide.
  field->text("小火");
  EXPECT_EQ(Texter::getEndPosition(field), (Point{10 + 40 + 5, 5 + field->textHeight() - 20}));
  field->append("\n苗");
  Texter::setFormat(field, {}, {}, 40);
  // Only the last line counts for x: one character of size 40.
  EXPECT_EQ(Texter::getEndPosition(field), (Point{10 + 40, 5 + field->textHeight() - 20}));
  field->height(30);
  // The text is now taller than its field, so the field's bottom edge counts: 5 + 30.
  EXPECT_EQ(Texter::getEndPosition(field).y, 35);
}
