/*
 * Tests the life of a sprite from listeners to disposal, and its movement by dragging or by calls.
 * Dragging tests send pointer events through Input, while the others call the sprite directly and
 * compare its position or a count of events.
 */
#include "framework/display/vu_sprite.h"

#include "runtime/display/bitmap_view.h"
#include "support/headless.h"

namespace {
struct EventCounter : Object {
  int count = 0;
  void add() { ++count; }
};

struct Closing : VuSprite {
  std::string text = "still here";
  // Static, because the test reads it after the sprite is gone.
  static inline std::string seen;
  void close() {
    dispose();
    // Reads a field after dispose(), which works only if something still holds the sprite until
    // the event is over.
    seen = text;
  }
};

class VuSpriteTest : public Headless {
 protected:
  Ref<VuSprite> sprite(const std::string& name = "sprite") {
    auto s = make<VuSprite>();
    s->name = name;
    s->addChild(make<BitmapView>(make<Bitmap>(50, 50)));
    stage->addChild(s);
    return s;
  }
};
}  // namespace

TEST_F(VuSpriteTest, DisposeRemovesListenersAndDisposableChildren) {
  auto top = sprite(), child = make<VuSprite>();
  auto plain = make<Container>();
  top->addChild(child);
  top->addChild(plain);
  auto counter = make<EventCounter>();
  auto count = on<&EventCounter::add>(counter.get());
  top->addEventListener("a", count);
  top->addEventListener("a", count, true);
  // An exact repeat adds no second call, but the listener with true counts separately. One event
  // therefore gives 2, and the child's listener isn't reached.
  top->addEventListener("a", count);
  child->addEventListener("a", count);
  top->dispatchEvent("a");
  EXPECT_EQ(counter->count, 2);
  top->dispose();
  top->dispatchEvent("a");
  child->dispatchEvent("a");
  EXPECT_EQ(counter->count, 2);
  EXPECT_EQ(top->parent(), nullptr);
  EXPECT_EQ(child->parent(), nullptr);
  // A plain container isn't disposed along with the sprite and stays attached to it.
  EXPECT_EQ(plain->parent(), top.get());
}

TEST_F(VuSpriteTest, StaysAliveDuringTheEventThatDisposesIt) {
  auto panel = make<Closing>();
  panel->addChild(make<BitmapView>(make<Bitmap>(50, 50)));
  stage->addChild(panel);
  panel->addEventListener("touchTap", on<&Closing::close>(panel.get()));
  Weak<Closing> weak = panel;
  // Gives up the test's own reference, so that disposing the sprite can free it.
  panel = nullptr;
  Tour::tap("Closing");
  EXPECT_EQ(Closing::seen, "still here");
  EXPECT_TRUE(weak.expired());
}

TEST_F(VuSpriteTest, DragsWithinBounds) {
  auto s = sprite();
  s->moveTo(20, 30);
  // A negative size means the rectangle extends left and up: 110 − 100 = 10 and 70 − 50 = 20.
  // startMoveDrag() rewrites the caller's rectangle in this order.
  Rect bounds{110, 70, -100, -50};
  Input::pointerDown({30, 40});
  s->startMoveDrag(false, &bounds);
  EXPECT_EQ(bounds, (Rect{10, 20, 100, 50}));
  struct Move {
    Point pointer, place;
  };
  // The pointer keeps its distance of 10 from the sprite's origin: 35 − 10 = 25. The other two
  // moves lead outside the bounds and stop at their corners.
  for (auto [pointer, place] : {Move{{35, 41}, {25, 31}}, Move{{0, 0}, {10, 20}}, Move{{600, 600}, {110, 70}}}) {
    Input::pointerMove(pointer);
    EXPECT_EQ((Point{s->x, s->y}), place);
  }
  s->stopMoveDrag();
  Input::pointerMove({35, 41});
  EXPECT_EQ(s->x, 110);

  // With true, the sprite's origin jumps to the pointer instead of keeping the distance.
  s->startMoveDrag(true);
  Input::pointerMove({7, 8});
  EXPECT_EQ((Point{s->x, s->y}), (Point{7, 8}));
  s->removeFromStage();
  Input::pointerMove({70, 80});
  EXPECT_EQ(s->x, 7);
  s->stopMoveDrag();
  stage->addChild(s);
  Input::pointerMove({71, 80});
  EXPECT_EQ(s->x, 7) << "the drag ended while the sprite was off the stage";
  s->removeFromStage();
  Rect wrong{0, 0, -5, 5};
  // The bounds are put in order even though the sprite is off the stage: 0 − 5 = −5.
  s->startMoveDrag(false, &wrong);
  EXPECT_EQ(wrong.x, -5);
}

TEST_F(VuSpriteTest, MovesToPositionsAndTargets) {
  auto holder = sprite(), s = make<VuSprite>(), target = sprite();
  holder->moveTo(100, 100);
  holder->setScale(2);
  s->moveToGlobal(120, 140);
  EXPECT_EQ((Point{s->x, s->y}), (Point{120, 140})) << "off the stage, the coordinates are used unchanged";
  holder->addChild(s);
  s->moveToGlobal(120, 140);
  // The parent's position and scale are taken out: (120 − 100) / 2 = 10 and (140 − 100) / 2 = 20.
  EXPECT_EQ((Point{s->x, s->y}), (Point{10, 20}));
  s->moveTo(0, 0);
  target->moveTo(7, 0);
  s->moveToTarget(target, 5, 3);
  EXPECT_EQ(s->x, 5);
  // The step isn't shortened near the target at 7, so the sprite passes it: 5 + 5 = 10.
  s->moveToTarget(target, 5, 3);
  EXPECT_EQ(s->x, 10);
  // A negative step leads away from the target: from 10, right of 7, to 12.
  s->moveToTarget(target, -2);
  EXPECT_EQ(s->x, 12);
}
