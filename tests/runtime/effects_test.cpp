/*
 * Draws small scenes into a bitmap and checks single pixels to test masks, filters and blending.
 * Most scenes start from EffectScene, whose blue square covers 30 to 70 on both axes, and the
 * expected values follow from that square. The last two tests look at the draw list and at the
 * filter list instead of pixels.
 */
#include <gtest/gtest.h>

#include "runtime/display/bitmap_view.h"
#include "runtime/display/shape.h"

namespace {
Ref<Bitmap> drawnWithEffects(const Ref<Node>& node) {
  auto picture = make<Bitmap>(100, 100, true, 0);
  picture->draw(node);
  return picture;
}
Ref<Shape> squareAt(double x, double y, double side, uint32_t rgb) {
  auto shape = make<Shape>();
  shape->fillRect({0, 0, side, side}, rgb);
  shape->x = x, shape->y = y;
  return shape;
}
struct EffectScene {
  Ref<Container> top = make<Container>(), inner = make<Container>();
  Ref<Shape> square = ::squareAt(0, 0, 40, 0x3FA7E0);
  EffectScene() {
    top->addChild(inner);
    inner->addChild(square);
    inner->x = inner->y = 30;
  }
  // Redraws the whole scene for each query, so it sees changes made since the last one. The top 8
  // bits of a pixel are its opacity.
  int alpha(int x, int y) const { return int(drawnWithEffects(top)->pixel(x, y) >> 24); }
};
}  // namespace

TEST(Effects, MasksHideEverythingOutsideTheirShape) {
  EffectScene s;
  auto round = make<Shape>();
  round->fillPath(Path().ellipse(0, 0, 20, 20),
                  Paint::solid(0, 0.4));  // half transparent, so that artists can see through it
  auto holder = make<Container>();
  holder->scaleX = 0.5;
  holder->addChild(round);
  holder->x = 50, holder->y = 50;
  s.top->addChild(holder);
  s.inner->mask(round);
  // The mask counts by its outline alone: its opacity of 0.4 doesn't dim the square.
  EXPECT_EQ(drawnWithEffects(s.top)->pixel(50, 50), 0xFF3FA7E0);
  EXPECT_EQ(s.alpha(50, 35), 255);
  EXPECT_EQ(s.alpha(35, 50), 0) << "the shape is 10 px wide and 20 px high";
  // From the centre this point is 8 left and 17 up. (8/10)² + (17/20)² is about 1.36, which is
  // more than 1 and so outside the ellipse.
  EXPECT_EQ(s.alpha(42, 33), 0) << "the shape has round corners";
  // Moving the parent of the mask moves the mask, although the masked node has another parent. It
  // now covers 50 to 70.
  holder->x += 10;
  EXPECT_EQ(s.alpha(42, 50), 0);
  EXPECT_EQ(s.alpha(67, 50), 255);

  auto window = make<Shape>();
  window->fillRect({0, 0, 10, 10}, 0, 0);  // invisible, but valid as a mask
  window->x = window->y = 35;
  s.top->addChild(window);
  s.inner->mask(window);
  EXPECT_EQ(s.alpha(35, 44), 255);
  EXPECT_EQ(s.alpha(34, 44), 0);
  // The window covers 35 up to but not including 45.
  EXPECT_EQ(s.alpha(44, 45), 0);
  s.top->rotation = 45;  // the mask is no longer an upright rectangle
  auto turned = make<Bitmap>(100, 100, true, 0);
  // The matrix turns by 45 degrees and moves right by 50, so the centre of the window, (40, 40),
  // lands near (50, 56.6).
  turned->draw(s.top, {std::sqrt(0.5), std::sqrt(0.5), -std::sqrt(0.5), std::sqrt(0.5), 50, 0});
  EXPECT_EQ(turned->pixel(50, 56), 0xFF3FA7E0);
  // This point is inside the upright box around the turned window but outside the window itself,
  // so clipping to that box would fail here.
  EXPECT_EQ(turned->pixel(44, 51), 0u);
  s.inner->mask(nullptr);
  EXPECT_EQ(s.alpha(60, 60), 255);
}

TEST(Effects, DrawsGlowShadowBlurAndColourFilters) {
  EffectScene s;
  auto with = [&](Filter filter) {
    s.inner->filters({filter});
    return drawnWithEffects(s.top);
  };
  auto glow = with(Glow{.rgb = 0xFF0000, .blurX = 8, .blurY = 8, .strength = 4});
  EXPECT_EQ(glow->pixel(50, 50), 0xFF3FA7E0) << "the glow is behind the picture";
  // Two pixels outside the edge at 30, where a strength of 4 still makes the glow opaque.
  EXPECT_EQ(glow->pixel(28, 50), 0xFFFF0000);
  EXPECT_GT(glow->pixel(25, 50) >> 24, 0u);
  EXPECT_EQ(glow->pixel(15, 50), 0u);

  auto shadow = with(DropShadow{.distance = 10, .angle = 90, .blurX = 2, .blurY = 2});
  EXPECT_EQ(shadow->pixel(50, 50), 0xFF3FA7E0);
  // An angle of 90 points down, so the shadow covers 40 to 80 and shows below the square.
  EXPECT_EQ(shadow->pixel(50, 75), 0xFF000000);
  EXPECT_EQ(shadow->pixel(50, 25), 0u);

  auto soft = with(Blur{.blurX = 12, .blurY = 0});
  uint64_t sum = 0;
  for (int x = 0; x < 100; ++x) sum += soft->pixel(x, 50) >> 24;
  EXPECT_NEAR(double(sum), 40 * 255, 40) << "blurring doesn't change the total opacity";
  // The first pixel inside the edge, so its opacity is a little over half.
  EXPECT_NEAR(soft->pixel(30, 50) >> 24, 140, 15);
  EXPECT_EQ(soft->pixel(50, 28), 0u) << "only horizontal blur was requested";

  auto grey = with(ColourMatrix{{0.3, 0.6, 0.1, 0, 0, 0.3, 0.6, 0.1, 0, 0, 0.3, 0.6, 0.1, 0, 0, 0, 0, 0, 1, 0}});
  // 0.3 * 63 + 0.6 * 167 + 0.1 * 224 is about 141.5, rounded to 0x8E.
  EXPECT_EQ(grey->pixel(50, 50), 0xFF8E8E8E);
}

TEST(Effects, LightenKeepsTheBrighterValueOfEachChannel) {
  EffectScene s;
  auto light = squareAt(50, 50, 40, 0x60C020);
  light->blend(Blend::LIGHTEN);
  s.top->addChild(light);
  // The maximum of 3FA7E0 and 60C020, taken for each channel. At (80, 80) nothing lies below the
  // light square, so its own colour remains.
  EXPECT_EQ(drawnWithEffects(s.top)->pixel(60, 60), 0xFF60C0E0);
  EXPECT_EQ(drawnWithEffects(s.top)->pixel(80, 80), 0xFF60C020);
}

TEST(Effects, AreRedrawnOnlyWhenTheirContentChanges) {
  EffectScene s;
  s.inner->filters({Glow{}});
  auto stamp = [&] {
    DrawList list;
    s.top->draw(list, {{}, {}, {0, 0, 100, 100}});
    EXPECT_EQ(list.items.size(), 1u);
    return list.items.at(0).stamp;
  };
  auto first = stamp();
  s.inner->x += 7.3;
  s.inner->alpha = 0.5;
  s.inner->rotation = 20;
  // Position, opacity and rotation of the filtered node itself leave its stamp alone. Moving a
  // child or changing a filter alters the picture and needs a new stamp.
  EXPECT_EQ(stamp(), first);
  s.square->x = 3;
  auto second = stamp();
  EXPECT_NE(second, first);
  s.inner->filters({Glow{.blurX = 9}});
  EXPECT_NE(stamp(), second);
}

TEST(Filter, RemovingGreyKeepsTheOtherFilters) {
  auto node = make<BitmapView>();
  Filter::discoloration(node);
  Filter::lightBorder(node, 0xFF0000, 6);
  Filter::discoloration(node);
  Filter::colorration(node);
  // Grey was applied twice, before and after the border, and a single colorration() leaves just
  // the Glow.
  ASSERT_EQ(node->filters().size(), 1u);
  EXPECT_EQ(std::get<Glow>(node->filters()[0]).blurX, 6);
  // A blur of 0 by 0 clears the list, including the Glow.
  Filter::blur(node, 0, 0);
  EXPECT_TRUE(node->filters().empty());
}
