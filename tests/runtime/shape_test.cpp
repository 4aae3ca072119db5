/*
 * Draws vector shapes into bitmaps and checks pixels, bounds, hit tests and the memory that their
 * pictures occupy. Two helpers lead to the pixels: drawn() puts a node into a temporary container
 * and has a bitmap draw it, while frame() fills a draw list, renders it and then advances the
 * loop. The tests of reuse and of the memory budget go through frame(), because they depend on
 * what happens from one frame to the next. Pixel memory is shared by the whole process, so the
 * reuse test measures growth from a starting value.
 */
#include "runtime/display/shape.h"

#include <gtest/gtest.h>

#include "runtime/pixels/render.h"
#include "runtime/pixels/spares.h"
#include "runtime/time/loop.h"

namespace {
// A panel like those of the game: round corners, an outline, a gradient and a dashed seam.
Ref<const Drawing> panel() {
  auto drawing = std::make_shared<Drawing>();
  Outline face, seam;
  face.path.rect({0, 0, 60, 40}, 12, 12);
  face.fill.kind = Paint::LINEAR;
  face.fill.stops = {{0, 0xFFF6E0, 1}, {1, 0xC98A4B, 1}};
  face.fill.to = {0, 40};
  face.stroke = Paint::solid(0x4A2E1A);
  face.strokeWidth = 2;
  seam.path.moveTo(14, 6).lineTo(46, 6);
  seam.stroke = Paint::solid(0x8A6A4A);
  seam.strokeWidth = 2;
  seam.cap = Outline::BUTT;
  seam.dashes = {4, 4};
  drawing->outlines = {face, seam};
  return drawing;
}

// The node leaves the temporary container at the end, so the caller can draw the same node again,
// as the nine-slice test does.
Ref<Bitmap> drawn(const Ref<Node>& node, int width = 200, int height = 120) {
  auto top = make<Container>();
  top->addChild(node);
  auto picture = make<Bitmap>(width, height, true, 0);
  picture->draw(top);
  top->removeChild(node);
  return picture;
}

// Draws a node as the stage does in each frame.
Ref<Bitmap> frame(const Ref<Node>& node) {
  auto pixels = std::make_shared<Pixels>(300, 300);
  DrawList list;
  node->draw(list, {{}, {}, {0, 0, 300, 300}});
  render(list, *pixels);
  Loop::step();
  return make<Bitmap>(pixels);
}
}  // namespace

TEST(Shape, NineSliceScalingKeepsCornersAndDashes) {
  auto shape = make<Shape>(panel());
  shape->nineSlice = Rect{14, 14, 32, 12};
  auto at10 = [&] {  // draws the shape with its outermost corner at 10, 10
    // Half of the stroke lies outside the path, so the outermost corner is at -1, -1 before
    // scaling. At a scale of 3, x becomes 13 and the corner still lands on 10.
    shape->x = 10 + shape->scaleX;
    shape->y = 10 + shape->scaleY;
    return drawn(shape, 220, 120);
  };
  auto small = at10();
  shape->width(62 * 3);
  shape->height(42 * 2);
  auto large = at10();
  for (bool right : {false, true})
    for (bool low : {false, true})
      for (int y = 0; y < 15; ++y)
        for (int x = 0; x < 15; ++x) {
          // The small shape is 62 by 42 pixels, so its last 15 columns begin at 47 and its last 15
          // rows at 27. The large one is 186 by 84, which moves the far corners by 124 and 42.
          // Only alpha is compared, so the colours of the gradient may differ.
          int atX = 10 + x + right * 47, atY = 10 + y + low * 27;
          ASSERT_EQ(small->pixel(atX, atY) >> 24, large->pixel(atX + right * 124, atY + low * 42) >> 24)
              << atX << ", " << atY;
        }
  // The seam has more stitches, not longer ones.
  int stitches = 0;
  for (int x = 25; x < 180; ++x) stitches += large->pixel(x, 17) != large->pixel(x + 1, 17);
  // A stitch and its gap take 8 pixels and cause two changes of colour, so 155 pixels have about
  // 38. If the 32 units of the seam were stretched to 156, only about 8 would remain.
  EXPECT_GT(stitches, 2 * 155 / 8 - 4);

  EXPECT_TRUE(shape->hitTestPoint(190, 30, true));
  EXPECT_FALSE(shape->hitTestPoint(12, 12, true)) << "the point is outside the round corner";
}

TEST(Shape, ClippedPiecesMeetWithoutAVisibleSeam) {
  auto cut = [](const Rect& window) {
    auto drawing = std::make_shared<Drawing>();
    Outline begin, ground, end;
    begin.layer = Outline::BEGIN_LAYER, end.layer = Outline::END_LAYER;
    begin.path.rect(window);
    ground.path.rect({-10, -10, 60, 60});
    ground.fill = Paint::solid(0xFFFFFF);
    drawing->outlines = {begin, ground, end};
    return drawing;
  };
  for (double scale : {1.0, 1.29, 1.69, 2.34}) {
    auto both = make<Container>();
    both->scaleX = both->scaleY = scale;
    // The pieces meet at y = 13, which is 16.77 at a scale of 1.29 and so lies within a row of
    // pixels. As both are half transparent, an overlap would make that row more opaque and a gap
    // would make it less so.
    for (auto& window : {Rect{0, 0, 30, 13}, Rect{0, 13, 30, 20}}) {
      auto piece = make<Shape>(cut(window));
      piece->alpha = 0.5;
      both->addChild(piece);
    }
    auto picture = drawn(both);
    for (int y = 2; y < int(30 * scale); ++y)
      ASSERT_EQ(picture->pixel(10, y) >> 24, picture->pixel(10, 1) >> 24) << "row " << y << " at " << scale;
  }
}

TEST(Shape, ReusesPixelsForEqualAndGrowingShapes) {
  auto drawing = panel();
  auto top = make<Container>();
  size_t before = Rasters::bytes();
  for (int i = 0; i < 2000; ++i) {
    auto one = make<Shape>(drawing);
    one->x = i % 50 * 5;
    top->addChild(one);
  }
  frame(top);
  size_t one = Rasters::bytes() - before;
  // The panel covers 62 by 42 pixels, or 10416 bytes. The limit of 14000 leaves room for a margin,
  // but not for a second picture.
  EXPECT_LT(one, 70u * 50 * 4) << "equal shapes share one picture";

  auto grows = make<Shape>(drawing);
  for (int i = 0; i <= 100; ++i) {
    grows->scaleX = grows->scaleY = 1 + i * 0.02;
    frame(grows);
  }
  EXPECT_LT(Rasters::bytes() - before, 30 * one) << "one picture per frame would take 500 times as much memory";
  // The scale now stays at 3 for a few frames before the result is compared with a fresh shape.
  for (int i = 0; i < 5; ++i) frame(grows);
  auto fresh = make<Shape>(drawing);
  fresh->scaleX = fresh->scaleY = 3;
  EXPECT_TRUE(frame(grows)->equals(*frame(fresh)))
      << "after growing, the shape is as sharp as one that was always this large";
}

TEST(Shape, KeepsItsPixelsWithinTheBudget) {
  std::vector<Ref<Shape>> all;
  for (int i = 0; i < 28; ++i) {
    auto shape = make<Shape>();
    // The radius differs each time, so no disc can share the picture of another.
    shape->fillPath(Path().ellipse(500, 500, 500 + i, 500 + i), Paint::solid(0x3FA7E0));
    frame(shape);
    Loop::stepFor(300);
    all.push_back(shape);
  }
  EXPECT_LE(pixelMemory, Spares::BUDGET);
  EXPECT_EQ(frame(all[0])->pixel(250, 250), 0xFF3FA7E0) << "the freed picture is drawn again when it is needed";
}

TEST(Shape, FillsAnAreaWithPartOfABitmap) {
  auto tile = make<Bitmap>(4, 4, true, 0xFF0000FF);
  tile->pixel(1, 2, 0xFFFF0000);
  auto shape = make<Shape>();
  // The matrix enlarges the tile five times and moves it 20 to the right. Its pixel 1, 2 therefore
  // covers x from 25 to 30 and y from 10 to 15, which is exactly the filled area.
  shape->fillBitmap(tile, {5, 0, 0, 5, 20, 0}, {25, 10, 5, 5});
  auto picture = drawn(shape, 50, 20);
  EXPECT_EQ(picture->pixel(27, 12), 0xFFFF0000);
  EXPECT_EQ(picture->pixel(24, 12), 0u);
  EXPECT_EQ(picture->pixel(30, 12), 0u);
  EXPECT_EQ(shape->bounds(shape.get()), (Rect{25, 10, 5, 5}));
}

TEST(Shape, IsStillDrawnAfterItsSizeWasRead) {
  auto shape = make<Shape>(panel());
  EXPECT_EQ(shape->width(), 62);
  EXPECT_FALSE(drawn(shape)->visibleRect().empty());
}
