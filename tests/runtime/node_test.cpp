/*
 * Checks how a node's matrix, position, size and alpha work together, and that the tree stays
 * consistent when nodes change parents while they are being removed. Leaver provides the hard
 * case: its listener moves or removes the node again from inside the removal.
 */
#include "runtime/display/node.h"

#include "runtime/display/bitmap_view.h"
#include "support/headless.h"

namespace {
Ref<BitmapView> square(int side, uint32_t argb) { return make<BitmapView>(make<Bitmap>(side, side, true, argb)); }

struct Leaver : Container {  // moves elsewhere when it is removed from the stage
  int left = 0;
  Ref<Container> next;
  void created() override {
    Container::created();
    addEventListener(Event::REMOVED_FROM_STAGE, on<&Leaver::leave>(this));
  }
  void leave() {
    ++left;
    // Runs while the node's removal is still under way, so addChild and removeChild are entered a
    // second time for the same node.
    if (next)
      next->addChild(refTo(this));
    else
      parent()->removeChild(refTo(this));
  }
};
using NodeOnStage = Headless;
}  // namespace

TEST(Node, ReturnsTheMatrixThatWasSet) {
  auto node = make<Container>();
  for (Matrix m : {Matrix{2, 0, 0, 3, 5, 6}, Matrix{-1, 0, 0, 1, 0, 0}, Matrix{1, 0, 0, -1, 0, 0},
                   Matrix{0, 1, -1, 0, 0, 0}, Matrix{1, 0.2, 0.5, 1, 7, 8}, Matrix{0.3, 2, 1, 0.1, 0, 0}}) {
    node->matrix(m);
    Matrix n = node->matrix();
    for (auto part : {&Matrix::a, &Matrix::b, &Matrix::c, &Matrix::d, &Matrix::tx, &Matrix::ty})
      EXPECT_NEAR(n.*part, m.*part, 1e-9);
  }
  // A mirrored node must come back as a scale of -1, not as half a turn with the other axis
  // mirrored, which gives the same matrix.
  node->matrix({-1, 0, 0, 1, 0, 0});
  EXPECT_EQ(node->scaleX, -1);
  EXPECT_EQ(node->rotation, 0);
}

TEST(Node, DrawsChildrenWithTheirPositionAndAlpha) {
  auto top = make<Container>(), inner = make<Container>();
  auto red = square(4, 0xFFFF0000), blue = square(2, 0xFF0000FF);
  top->addChild(red);
  top->addChild(inner);
  inner->x = 2;
  inner->alpha = 0.5;
  inner->addChild(blue);
  auto picture = make<Bitmap>(6, 4, true, 0);
  picture->draw(top);
  EXPECT_EQ(picture->pixel(0, 0), 0xFFFF0000);
  EXPECT_EQ(picture->pixel(5, 0), 0u);
  // At half alpha, blue over red gives about 127 red and 128 blue. The inner picture covers x from
  // 2 to 4, so it doesn't widen the bounds.
  uint32_t mixed = picture->pixel(2, 1);
  EXPECT_NEAR(mixed >> 16 & 255, 127, 1);
  EXPECT_NEAR(mixed & 255, 128, 1);
  EXPECT_EQ(top->bounds(top.get()), (Rect{0, 0, 4, 4}));
  inner->width(8);
  EXPECT_EQ(inner->scaleX, 4);
}

TEST_F(NodeOnStage, MayBeMovedWhileItIsBeingRemoved) {
  auto outer = make<Leaver>(), inner = make<Leaver>();
  outer->addChild(inner);
  stage->addChild(outer);
  stage->removeChild(outer);
  // Each of the two nodes hears of its removal once, even though outer removes itself again.
  EXPECT_EQ(outer->left + inner->left, 2);
  EXPECT_EQ(outer->stage(), nullptr);
  EXPECT_EQ(outer->parent(), nullptr);

  auto other = make<Container>(), shelter = make<Container>();
  outer->next = shelter;
  stage->addChild(outer);
  // The move to shelter happens inside this call and wins. The node must end up in one parent, not
  // in both.
  other->addChild(outer);
  EXPECT_EQ(outer->parent(), shelter.get());
  EXPECT_EQ(shelter->childCount() + other->childCount(), 1);
  outer->next = nullptr;  // breaks the circular reference
}
