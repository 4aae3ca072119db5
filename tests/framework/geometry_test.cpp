// Directions, steps, depth order and the motion engine.
#include "framework/display/locator.h"
#include "framework/display/rectanger.h"
#include "framework/display/stage_driver.h"
#include "framework/maths/angler.h"
#include "framework/maths/engine2d.h"
#include "framework/maths/pointer.h"
#include "runtime/display/bitmap_view.h"
#include "support/headless.h"

namespace {
class GeometryTest : public Headless {
 protected:
  // The stage must be known before the motion engine is created without an area of its own,
  // because the engine takes its limits from it.
  GeometryTest() { StageDriver::startup(stage); }
  // Every node is 10 x 20, which is the size that the marker rectangles show below.
  Ref<Node> child(const Ref<Container>& of, const std::string& name, double x, double y) {
    auto node = make<BitmapView>(make<Bitmap>(10, 20));
    node->name = name;
    node->x = x;
    node->y = y;
    return of->addChild(node);
  }
};
}  // namespace

TEST_F(GeometryTest, AnglesTurnClockwise) {
  // The y axis points down, so a point below is at 90 degrees and one above is at -90.
  EXPECT_EQ(Angler::getP2P(0, 10), 90);
  EXPECT_EQ(Angler::getP2P(-10, 0), 180);
  EXPECT_EQ(Angler::getP2P(0, -10), -90);
  // The distance 10 is multiplied by 0.5, so the point lies 5 below the start. The comparison
  // allows a tiny error, as the cosine of 90 degrees is not exactly 0 in floating point.
  Point p = Angler::getPointByRotation(0, 0, 90, 10, 0.5);
  EXPECT_NEAR(p.x, 0, 1e-9);
  EXPECT_NEAR(p.y, 5, 1e-9);
  EXPECT_EQ(Pointer::Point2Point({0, 0}, {10, 0}, 4), (Point{4, 0}));
  // A negative length leads away from the target, but with -10, whose size equals the distance,
  // the result is the target itself.
  EXPECT_EQ(Pointer::Point2Point({0, 0}, {10, 0}, -4), (Point{-4, 0}));
  EXPECT_EQ(Pointer::Point2Point({0, 0}, {10, 0}, -10), (Point{10, 0}));
  // Two equal points have no direction between them, and the result must still be a valid point.
  EXPECT_EQ(Pointer::Point2Point({5, 5}, {5, 5}, 0), (Point{5, 5}));
}

TEST_F(GeometryTest, ExtractsMarkersFromArt) {
  auto art = make<Container>();
  child(art, "point_a", 1, 2);
  child(art, "rect_b", 3, 4);
  child(art, "point_c", 5, 6);
  auto points = Pointer::pickUpPoint(art);
  EXPECT_EQ(points, (std::map<std::string, Point>{{"point_a", {1, 2}}, {"point_c", {5, 6}}}));
  // pickUpPoint takes its markers out of the art, so rect_b is left. pickUpRect below only reads
  // and leaves its marker in place.
  EXPECT_EQ(art->childCount(), 1);
  EXPECT_EQ(Rectanger::pickUpRect(art).at("rect_b"), (Rect{3, 4, 10, 20}));
  EXPECT_EQ(art->childCount(), 1);
}

TEST_F(GeometryTest, SortsByDepth) {
  auto field = make<Container>();
  child(field, "a", 0, 30);
  child(field, "b", 9, 10);
  child(field, "c", 5, 20);
  auto order = [&] {
    std::string names;
    for (auto& node : field->children()) names += node->name;
    return names;
  };
  // The default is to sort by y in ascending order: 10, 20, 30. The third argument reverses the
  // order, so x runs 9, 5, 0.
  Locator::layerSort(field);
  EXPECT_EQ(order(), "bca");
  Locator::layerSort(field, "x", true);
  EXPECT_EQ(order(), "bca");
  Locator::layerSort(field, "x");
  EXPECT_EQ(order(), "acb");
}

TEST_F(GeometryTest, EngineGlidesFallsAndBounces) {
  auto ball = child(stage, "ball", 0, 0);
  auto glide = make<Engine2D>(1, 0, 0, 0, 0.5);
  int steps = 0;
  // The speed is halved before each move: 0.5 + 0.25 + 0.125 + 0.0625 = 0.9375. After the fourth
  // step, the remaining 0.0625 counts as no speed, otherwise this loop would go on.
  for (; glide->hasSpeed(); ++steps) glide->step(ball);
  EXPECT_EQ(steps, 4);
  EXPECT_EQ(ball->x, 0.9375);

  auto fall = make<Engine2D>(0, 0, 0, 1);
  // Gravity is added after the move, so the first step doesn't move the ball, and the next ones
  // move it by 1, 2 and 3.
  for (double y : {0, 1, 3, 6}) {
    fall->step(ball);
    EXPECT_EQ(ball->y, y);
  }
  auto bounce = make<Engine2D>(3);
  EXPECT_EQ(bounce->boardMaxX, 640);
  ball->x = 639;
  // From 639, a step of 3 passes the edge at 640, and the speed is reversed.
  EXPECT_TRUE(bounce->step(ball, true));
  EXPECT_EQ(bounce->speedX, -3);
  ball->x = 700;
  EXPECT_TRUE(bounce->step(ball, true)) << "the ball is outside, but already moves back inside";
  EXPECT_EQ(bounce->speedX, -3);
  bounce->autoSetSpeedByViewInRect(ball, {0, 0, 100, 100});
  // The ball is put on the edge of the given area and loses its speed instead of bouncing.
  EXPECT_EQ(ball->x, 100);
  EXPECT_FALSE(bounce->hasSpeed());
}
