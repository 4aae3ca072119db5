/*
 * Feeds made-up pointer, mouse and key input to Input and compares the events that arrive with
 * exact lists, so a changed order fails as surely as a missing event. Boxes with a picture inside
 * serve as targets. An Ear listens on the stage or on the boxes and writes down each event, and
 * taking its list empties it, so an expectation covers just the input since the previous take. Hit
 * testing is also checked directly, by asking for the target at a position.
 */
#include "runtime/display/input.h"

#include "runtime/display/bitmap_view.h"
#include "support/headless.h"

namespace {
// Records each event as the target's name and the event's type.
struct Ear : Object {
  std::vector<std::string> heard;
  // Uses the event's target, not the node that was listened to. One listener on the stage can
  // therefore record "a touchOver" for a touch on box a.
  void hear(Event& e) { heard.push_back(e.targetAs<Node>()->name + " " + e.type); }
  void all(const Ref<Dispatcher>& at, std::initializer_list<const char*> types) {
    for (auto type : types) at->addEventListener(type, on<&Ear::hear>(this));
  }
  std::vector<std::string> take() { return std::exchange(heard, {}); }
};
using Lines = std::vector<std::string>;
constexpr auto EVERYTHING = {"touchOver", "touchBegin", "touchMove", "touchEnd", "touchTap", "touchOut",
                             "mouseOver", "mouseDown",  "mouseMove", "mouseUp",  "click",    "mouseOut"};

class InputTest : public Headless {
 protected:
  // The name belongs to the container, while the area comes from the unnamed picture inside it. A
  // recorded "a" thus shows that the container was the target. The position is relative to the
  // parent: a box at 0, 0 inside one at 50, 50 begins at 50, 50 on the stage.
  Ref<Container> box(const std::string& name, const Rect& r, const Ref<Container>& in = nullptr) {
    auto node = make<Container>();
    node->name = name;
    node->x = r.x;
    node->y = r.y;
    node->addChild(make<BitmapView>(make<Bitmap>(int(r.width), int(r.height))));
    (in ? in : stage)->addChild(node);
    return node;
  }
  std::string at(double x, double y) { return Input::targetAt({x, y})->name; }
  Ref<Ear> ear = make<Ear>();
};
}  // namespace

TEST_F(InputTest, AFingerSendsTouchAndMouseEventsInOrder) {
  stage->name = "stage";
  box("a", {0, 0, 100, 100});
  box("b", {100, 0, 100, 100});
  ear->all(stage, EVERYTHING);
  Input::pointerDown({50, 50});
  EXPECT_EQ(ear->take(), (Lines{"a touchOver", "a mouseOver", "a touchBegin", "a mouseDown"}));
  Input::pointerMove({60, 50});
  EXPECT_EQ(ear->take(), (Lines{"a touchMove", "a mouseMove"}));
  // Press and release had the same target, so a tap and a click follow. The out events come last,
  // because a lifted finger is no longer over anything.
  Input::pointerUp({60, 50});
  EXPECT_EQ(ear->take(), (Lines{"a touchEnd", "a mouseUp", "a touchTap", "a click", "a touchOut", "a mouseOut"}));

  Input::pointerDown({50, 50});
  ear->take();
  // The old target is left before the new one is entered, and the move itself already goes to the
  // new target.
  Input::pointerMove({150, 50});
  EXPECT_EQ(ear->take(),
            (Lines{"a touchOut", "a mouseOut", "b touchOver", "b mouseOver", "b touchMove", "b mouseMove"}));
  Input::pointerUp({150, 50});
  EXPECT_EQ(ear->take(), (Lines{"b touchEnd", "b mouseUp", "b touchOut", "b mouseOut"}))
      << "a release on another target isn't a tap";

  Input::pointerDown({50, 50});
  Input::pointerMove({500, 500});
  Input::pointerMove({50, 60});
  ear->take();
  Input::pointerUp({50, 60});
  // Index 2 comes after touchEnd and mouseUp. The finger went to the empty stage and back, and
  // press and release were both on a.
  EXPECT_EQ(ear->take()[2], "a touchTap") << "movement alone doesn't prevent a tap";
  EXPECT_EQ(at(500, 500), "stage");
}

TEST_F(InputTest, TheMouseStaysOverItsTargetAfterAClick) {
  box("a", {0, 0, 100, 100});
  ear->all(stage, EVERYTHING);
  Input::pointerMove({50, 50}, Input::MOUSE);
  EXPECT_EQ(ear->take(), (Lines{"a mouseOver", "a mouseMove"}));
  // The mouse was already over the box, so the press adds touchOver but no second mouseOver. The
  // release ends the touch alone; mouseOut waits until the mouse leaves.
  Input::pointerDown({50, 50}, Input::MOUSE);
  EXPECT_EQ(ear->take(), (Lines{"a touchOver", "a touchBegin", "a mouseDown"}));
  Input::pointerUp({50, 50}, Input::MOUSE);
  EXPECT_EQ(ear->take(), (Lines{"a touchEnd", "a mouseUp", "a touchTap", "a click", "a touchOut"}));
  Input::mouseLeft();
  EXPECT_EQ(ear->take(), Lines{"a mouseOut"});
}

TEST_F(InputTest, StoppingATapBeforeItsTargetPreventsTheClick) {
  auto a = box("a", {0, 0, 100, 100});
  struct Filter : Object {
    void stop(Event& e) { e.stopAll(); }
  };
  auto filter = make<Filter>();
  ear->all(a, {"touchTap", "click"});
  // With true, the stage's listener runs before the event reaches the target. Stopping the tap
  // there also suppresses the click that would follow it.
  stage->addEventListener("touchTap", on<&Filter::stop>(filter.get()), true);
  Tour::tapAt({50, 50});
  EXPECT_EQ(ear->take(), Lines{});
  stage->removeEventListener("touchTap", on<&Filter::stop>(filter.get()), true);
  // The ear registered on this box first, so it has heard the tap by the time the filter stops it,
  // and the click still follows.
  a->addEventListener("touchTap", on<&Filter::stop>(filter.get()));
  Tour::tapAt({50, 50});
  EXPECT_EQ(ear->take(), (Lines{"a touchTap", "a click"}))
      << "the listener can only stop the event after the target has received it";
}

TEST_F(InputTest, FindsTheTopmostNodeThatTakesTaps) {
  stage->name = "stage";
  // On the stage, low covers 0 to 200, high 50 to 150 and button 50 to 100. So 60, 60 lies in all
  // three, and 120, 120 in low and high alone.
  auto low = box("low", {0, 0, 200, 200}), high = box("high", {50, 50, 100, 100});
  auto button = box("button", {0, 0, 50, 50}, high);
  EXPECT_EQ(at(60, 60), "button");
  EXPECT_EQ(at(120, 120), "high");
  button->alpha = 0;
  EXPECT_EQ(at(60, 60), "button") << "a node with alpha 0 still receives input";
  button->visible = false;
  EXPECT_EQ(at(60, 60), "high");
  button->visible = true;
  button->takesTaps = false;
  EXPECT_EQ(at(60, 60), "high") << "the node below receives the tap";
  button->takesTaps = true;
  // Switching off the container's own taps leaves its children active: button still answers, while
  // the rest of high lets the tap through to low.
  high->takesTaps = false;
  EXPECT_EQ(at(60, 60), "button");
  EXPECT_EQ(at(120, 120), "low");
  high->childrenTakeTaps = false;
  EXPECT_EQ(at(60, 60), "low");
  high->takesTaps = true;
  EXPECT_EQ(at(60, 60), "high") << "the container receives the taps of all its children";
  // With a scale of 0, high has no area left to hit.
  high->scaleX = 0;
  EXPECT_EQ(at(60, 60), "low");
  // The turn is around the node's origin and takes x, y to -y, x. The square from 0 to 200 now
  // covers x from -200 to 0, which is why -60, 60 hits it and 60, 60 doesn't.
  low->rotation = 90;
  EXPECT_EQ(at(60, 60), "stage");
  EXPECT_EQ(at(-60, 60), "low");
}

TEST_F(InputTest, PartsHiddenByAMaskReceiveNoInput) {
  stage->name = "stage";
  // The window covers y from 100 to 200 and cell y from 150 to 250. At 50, 160 they overlap, and
  // although the window was added above the list, a mask takes no input itself. The other two
  // points lie in cell or list but outside the window.
  auto list = box("list", {0, 0, 10, 10}), window = box("window", {0, 100, 100, 100});
  auto cell = box("cell", {0, 150, 100, 100}, list);
  list->mask(window);
  EXPECT_EQ(at(50, 160), "cell");
  EXPECT_EQ(at(50, 220), "stage");
  EXPECT_EQ(at(5, 5), "stage");
  list->mask(nullptr);
  window->parent()->removeChild(window);
  EXPECT_EQ(at(50, 220), "cell");
}

TEST_F(InputTest, MovingBetweenChildrenDoesntRollOutOfTheParent) {
  auto outer = box("outer", {0, 0, 200, 200});
  auto a = box("a", {0, 0, 50, 50}, outer), b = box("b", {50, 0, 50, 50}, outer);
  // The outer box listens too, yet "a rollOver" is recorded once, so these events don't bubble.
  // Entering goes from the parent to the child, leaving from the child to the parent.
  for (auto& node : {outer, a, b}) ear->all(node, {"rollOver", "rollOut"});
  Input::pointerMove({20, 20}, Input::MOUSE);
  EXPECT_EQ(ear->take(), (Lines{"outer rollOver", "a rollOver"}));
  Input::pointerMove({70, 20}, Input::MOUSE);
  EXPECT_EQ(ear->take(), (Lines{"a rollOut", "b rollOver"}));
  Input::pointerMove({300, 300}, Input::MOUSE);
  EXPECT_EQ(ear->take(), (Lines{"b rollOut", "outer rollOut"}));
}

TEST_F(InputTest, NodesRemovedByATapReceiveItsRemainingEvents) {
  struct Closing : Container {
    void close() { parent()->removeChild(refTo(this)); }
  };
  auto panel = make<Closing>();
  panel->name = "panel";
  panel->addChild(make<BitmapView>(make<Bitmap>(50, 50)));
  stage->addChild(panel);
  ear->all(panel, {"click", "touchOut", "mouseOut"});
  // Removes the panel in the middle of the tap. The ear listens on the panel itself, since events
  // sent to a removed node can no longer pass through the stage.
  panel->addEventListener("touchTap", on<&Closing::close>(panel.get()));
  Tour::tap("Closing");
  EXPECT_EQ(ear->take(), (Lines{"panel click", "panel touchOut", "panel mouseOut"}));
  EXPECT_EQ(panel->stage(), nullptr);
  Weak<Container> gone = panel;
  // Drops the test's last strong reference. Anything that still held the panel after the tap would
  // keep the weak one from expiring.
  panel = nullptr;
  EXPECT_TRUE(gone.expired()) << "the pointer doesn't keep nodes alive";
}

TEST_F(InputTest, FurtherFingersSendNoMouseEvents) {
  box("a", {0, 0, 100, 100});
  box("b", {100, 0, 100, 100});
  ear->all(stage, {"touchBegin", "mouseDown", "touchTap", "click"});
  Input::pointerDown({50, 50}, 1);
  Input::pointerDown({150, 50}, 2);
  EXPECT_EQ(ear->take(), (Lines{"a touchBegin", "a mouseDown"})) << "without multi-touch, the second finger is ignored";
  Application::getIns()->multiTouch = true;
  Input::pointerDown({150, 50}, 2);
  // The first finger is still down from before multi-touch was switched on, so its release gives a
  // tap and a click. The second finger gives a tap without a click.
  Input::pointerUp({50, 50}, 1);
  Input::pointerUp({150, 50}, 2);
  EXPECT_EQ(ear->take(), (Lines{"b touchBegin", "a touchTap", "a click", "b touchTap"}));
  Input::pointerDown({50, 50}, 1);
  // Cancelling ends the press without a tap or a click.
  Input::cancelPointers();
  EXPECT_EQ(ear->take(), (Lines{"a touchBegin", "a mouseDown"}));
}

TEST_F(InputTest, ConvertsWindowPositionsToStagePositions) {
  box("a", {0, 0, 100, 100});
  stage->windowSize(1280, 2472);  // twice the design size, and 200 rows more
  EXPECT_EQ(stage->deviceMatrix(), (Matrix{2, 0, 0, 2, 0, 100}));
  ear->all(stage, {"mouseDown"});
  // The matrix scales by 2 and moves down by 100, half of the extra rows. Going back, 190 / 2 = 95
  // and (290 - 100) / 2 = 95.
  Input::pointerDown({190, 290});
  EXPECT_EQ(ear->take(), Lines{"a mouseDown"});
  EXPECT_EQ(Input::pointer(), (Point{95, 95}));

  auto fine = stage->picture()->clone();
  stage->quality = Stage::Quality::LOW;  // at low quality, everything must stay in its place
  auto coarse = stage->picture();
  // The box fills the window's pixels from 0, 100 up to 200, 300. The points lie inside its first
  // corner, on both sides of its right and lower edges, and at the window's last pixel.
  for (auto [x, y] : {std::pair(1, 101), {196, 296}, {204, 296}, {196, 304}, {1279, 2471}})
    EXPECT_EQ(coarse->pixel(x, y), fine->pixel(x, y)) << x << ", " << y;
}

TEST_F(InputTest, TheApplicationReceivesKeysBeforeTheStage) {
  struct Hears : Object {
    std::vector<int> codes;
    void app(KeyEvent& e) {
      codes.push_back(e.keyCode);
      e.cancelDefault();
    }
    // The minus sign tells the stage's entries from the application's, and the factor 10 shows
    // that ctrl arrived: 65 with ctrl becomes -650.
    void stage(KeyEvent& e) { codes.push_back(-e.keyCode * (e.ctrlKey ? 10 : 1)); }
  };
  auto keys = make<Hears>();
  EXPECT_TRUE(Input::keyDown(Keys::BACK));
  Application::getIns()->addEventListener(KeyEvent::KEY_DOWN, on<&Hears::app>(keys.get()));
  stage->addEventListener(KeyEvent::KEY_DOWN, on<&Hears::stage>(keys.get()));
  // The result is false because the application cancelled the default action. Cancelling doesn't
  // stop the event, so the stage still hears the key.
  EXPECT_FALSE(Input::keyDown(65, true));
  EXPECT_EQ(keys->codes, (std::vector<int>{65, -650}));
}
