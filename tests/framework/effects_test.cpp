/*
 * Runs display effects on a bare node or text field and checks the values they set, the moment
 * they end and whether they report it. Loop moves the time on, in one step or in many, and the
 * shared counter shows how often the ended callback was called. Stopping doesn't mean the same for
 * all effects: a stopped flash of light reports its end, while a stopped fade or number count
 * doesn't.
 */
#include <gtest/gtest.h>

#include "framework/display/stage_obj.h"
#include "framework/effects/number_effects.h"
#include "framework/effects/shake_effect.h"
#include "framework/effects/tween_effects.h"
#include "runtime/text/text_field.h"
#include "support/headless.h"

namespace {
class Effects : public Headless {
 protected:
  struct Counter : Object {
    int n = 0;
    void add() { ++n; }
  };
  Ref<Counter> counter = make<Counter>();
  // Has to be declared after counter, since members are initialized in this order and this one
  // uses its pointer.
  Callback<> ended = on<&Counter::add>(counter.get());
  Ref<Container> node = make<Container>();
};
}  // namespace

TEST_F(Effects, AlphaEffectsShowAndHideTheirTarget) {
  node->visible = false;
  node->alpha = 0;
  make<AlphaEffect>(500, 1)->startEffect(node, ended);
  // A fade to 1 makes a hidden node visible at its start, not at its end.
  EXPECT_TRUE(node->visible);
  Loop::stepFor(500);
  EXPECT_EQ(node->alpha, 1);
  // With false, the node stays visible at alpha 0; by default it is hidden when the fade ends.
  make<AlphaEffect>(500, 0, false)->startEffect(node, ended);
  Loop::stepFor(500);
  EXPECT_TRUE(node->visible);
  make<AlphaEffect>(500, 0)->startEffect(node, ended);
  Loop::stepFor(500);
  EXPECT_FALSE(node->visible);
  EXPECT_EQ(counter->n, 3);

  auto stopped = make<AlphaEffect>(1000, 1);
  // Stopping an effect that hasn't started must not keep it from starting later.
  stopped->stopEffect();
  stopped->startEffect(node, ended);
  EXPECT_TRUE(stopped->effecting());
  Loop::step(400);
  stopped->stopEffect();
  Loop::stepFor(1000);
  // The fade stays where it was stopped, at 400 of 1000 ms, and doesn't report an end.
  EXPECT_NEAR(node->alpha, 0.4, 1e-9);
  EXPECT_EQ(counter->n, 3);
}

TEST_F(Effects, FlashesRestoreTheColourAndCallTheirCallback) {
  node->alpha = 0.5;
  make<FlashEffect>(300, 0xFF0000, 0.8)->startEffect(node, ended);
  // The red part is 255 * 0.8 = 204.
  EXPECT_FLOAT_EQ(node->colour().rOff, 204);
  EXPECT_EQ(node->alpha, 0.5);
  Loop::stepFor(300);
  EXPECT_EQ(node->colour().rOff, 0);
  EXPECT_EQ(counter->n, 1);
  auto light = make<LightingEffect>(300);
  light->startEffect(node, ended);
  EXPECT_EQ(node->colour().gOff, 255);
  light->stopEffect();
  // The second stop must not call the callback again.
  light->stopEffect();
  EXPECT_EQ(node->colour().gOff, 0);
  EXPECT_EQ(counter->n, 2);
}

TEST_F(Effects, ShakingFadesAndReturnsToTheStart) {
  struct {
    double xd;
    // The offsets fit a swing that shrinks to 0.8 per frame, changes sides and is cut to whole
    // numbers: 10 gives 8, 6.4 and 5.12, shown as 8, -6 and 5.
    std::vector<double> offsets;
  } cases[] = {{10, {8, -6, 5, -4, 3, -2, 2, -1, 1, -1, 0, 0}}, {7, {5, -4, 3, -2, 2, -1, 1, -1, 0, 0}}};
  for (auto& c : cases) {
    node->x = 100;
    counter->n = 0;
    auto shake = make<ShakeEffect>(c.xd);
    // The second call restarts the effect, which must not run faster.
    for (int starts = 0; starts < 2; ++starts) shake->startEffect(node, ended);
    for (size_t i = 0; i < c.offsets.size(); ++i) {
      EXPECT_EQ(counter->n, 0);
      Loop::step(30);
      EXPECT_EQ(node->x, 100 + c.offsets[i]) << i;
    }
    EXPECT_EQ(counter->n, 1);
  }
  auto stopped = make<ShakeEffect>(10, 6);
  stopped->startEffect(node);
  Loop::step(30);
  EXPECT_NE(node->y, 0);
  // Stopping puts the node back to where it was before the shaking.
  stopped->stopEffect();
  Loop::step(300);
  EXPECT_EQ(node->x, 100);
  EXPECT_EQ(node->y, 0);
}

TEST_F(Effects, NumbersCountToTheirTarget) {
  auto text = make<TextField>();
  make<JumpNumEffect>(-40)->startEffect(text, ended);
  // The first frame shows the start, and 100 more lead to the target. The third frame is thus at
  // -40 * 2 / 100 = -0.8, shown as -1.
  Loop::step();
  EXPECT_EQ(text->text(), "0");
  Loop::step();
  Loop::step();
  EXPECT_EQ(text->text(), "-1");
  for (int i = 0; i < 97; ++i) Loop::step();
  EXPECT_EQ(counter->n, 0);
  Loop::step();
  EXPECT_EQ(text->text(), "-40");
  EXPECT_EQ(counter->n, 1);

  make<JumpToNumEffect>(1000, 10.25, 1)->startEffect(text, ended);
  Loop::step(500);
  // Counting starts at the number already shown and slows down: at half the time, three quarters
  // of the way are done, so -40 + 0.75 * 50.25 = -2.3125.
  EXPECT_EQ(text->text(), "-2.3");
  Loop::step(500);
  EXPECT_EQ(text->text(), "10.3");
  EXPECT_EQ(counter->n, 2);
  auto stopped = make<JumpToNumEffect>(1000, 50);
  stopped->startEffect(text, ended);
  Loop::step(0);
  stopped->stopEffect();
  Loop::stepFor(2000);
  EXPECT_EQ(counter->n, 2);
}

TEST_F(Effects, EndWhenTheirTargetIsDestroyed) {
  auto text = make<TextField>();
  make<ShakeEffect>()->startEffect(node, ended);
  make<FlashEffect>()->startEffect(node, ended);
  make<JumpNumEffect>(5)->startEffect(text, ended);
  auto counts = make<JumpToNumEffect>(1000, 9);
  Weak<Object> weak = counts;
  counts->startEffect(text, ended);
  // The test gives up its own reference, so the weak one shows whether the effect is freed once
  // its target is gone, long before its 1000 ms are over.
  counts.reset();
  node.reset();
  text.reset();
  Loop::stepFor(200);
  EXPECT_EQ(counter->n, 1) << "the end of the shaking is reported once";
  EXPECT_TRUE(weak.expired());
}

TEST_F(Effects, StageObjectsCollideByTheirRectangles) {
  auto a = make<StageObj>(Rect{-10, -10, 20, 20}), b = make<StageObj>(Rect{0, 0, 10, 10});
  a->x = a->y = 10;
  b->x = 20;
  // Hits are tested against the stored rectangles, so a move counts only after updateRect(). Here
  // a covers 0 to 20 and b starts at 20.
  a->updateRect();
  b->updateRect();
  EXPECT_FALSE(a->hittestObj(*b)) << "touching edges don't count as a hit";
  EXPECT_TRUE(a->hittestPoint({0, 0}));
  // The left and top edges belong to the rectangle, but the right edge doesn't.
  EXPECT_FALSE(a->hittestPoint({20, 0}));
  b->x = 19;
  b->updateRect();
  EXPECT_FALSE(a->hittestObj(*b)) << "a position is only updated once per frame";
  Loop::step();
  b->updateRect();
  EXPECT_TRUE(a->hittestObj(*b));
  // The centres are at (10, 10) and (24, 5).
  EXPECT_NEAR(a->getCenterDis(*b), std::hypot(14, 5), 1e-9);
  a->setStageObjInCenter(*b);
  // b is 10 wide, so its left edge goes to 10 - 5.
  EXPECT_EQ(b->x, 5);
}
