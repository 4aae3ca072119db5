/*
 * Checks the button classes with a simulated mouse and finger: which frame each state shows, when
 * clicks count, and how label, sounds, light and tip behave. The fixture puts a button of 100 by
 * 60 at the origin, so INSIDE hits it and OUTSIDE doesn't. Its helpers use the mouse pointer,
 * because a finger has no hover state.
 */
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "support/headless.h"
#include "ui/controls/vu_light_button.h"
#include "ui/hand_art.h"
#include "ui/hints/tip_center.h"
#include "ui/start_up.h"

namespace {
const Point INSIDE{50, 30}, OUTSIDE{300, 300};

struct ClickCounter : Object {
  int clicks = 0;
  void click() { ++clicks; }
};

struct VuButtonTest : Headless {
  template <class T = VuButton>
  Ref<T> button(int frames, std::initializer_list<Ref<Node>> more = {}) {
    // Extra children go into the art before the button is made, because it looks for its label and
    // its mark when it gets the art.
    auto art = hand::box("btn_ok", {0, 0, 100, 60}, frames);
    for (auto& child : more) art->addChild(child);
    auto made = make<T>(art);
    stage->addChild(made);
    return made;
  }
  void move(Point to) { Input::pointerMove(to, Input::MOUSE); }
  void press() { Input::pointerDown(INSIDE, Input::MOUSE); }
  void release() { Input::pointerUp(INSIDE, Input::MOUSE); }
};
}  // namespace

TEST_F(VuButtonTest, ShowsTheFrameForEachState) {
  // One frame serves all states, two have no hover frame, a fourth is for selected, and only six
  // include one for disabled, which otherwise looks like pressed.
  const struct {
    int frames, normal, hover, down, selected, disabled;
  } cases[] = {{1, 1, 1, 1, 1, 1}, {2, 1, 1, 2, 2, 2}, {3, 1, 2, 3, 3, 3}, {4, 1, 2, 3, 4, 3}, {6, 1, 2, 3, 4, 5}};
  for (auto& want : cases) {
    SCOPED_TRACE(want.frames);
    auto one = button(want.frames);
    auto frame = [&] { return one->mc_bg->currentFrame(); };
    EXPECT_EQ(frame(), want.normal);
    move(INSIDE);
    EXPECT_EQ(frame(), want.hover);
    press();
    EXPECT_EQ(frame(), want.down);
    release();
    EXPECT_EQ(frame(), want.hover);
    one->selected(true);
    EXPECT_EQ(frame(), want.selected);
    press();
    EXPECT_EQ(frame(), want.selected) << "the pointer doesn't change a selected button";
    release();
    one->enabled(false);
    // The button is still selected here, so disabled has priority: with 4 frames it shows 3, not
    // 4.
    EXPECT_EQ(frame(), want.disabled);
    one->selected(false);
    one->enabled(true);
    EXPECT_EQ(frame(), want.normal) << "an enabled button is normal, even below the pointer";
    one->dispose();
    // Moves the pointer away so that the next button starts without hover.
    move(OUTSIDE);
  }
}

TEST_F(VuButtonTest, TakesClicksOnlyWhileEnabled) {
  auto one = button(3);
  auto counter = make<ClickCounter>();
  one->onClick(on<&ClickCounter::click>(counter.get()));
  Tour::tap("btn_ok");
  EXPECT_EQ(counter->clicks, 1);
  one->enabled(false);
  Tour::tapAt(INSIDE);
  EXPECT_EQ(counter->clicks, 1);
  one->enabled(true);
  // With true as the second argument, the call takes the handler away, so the next tap counts
  // nothing.
  one->onClick(on<&ClickCounter::click>(counter.get()), true);
  Tour::tapAt(INSIDE);
  EXPECT_EQ(counter->clicks, 1);
}

TEST_F(VuButtonTest, MovesItsLabelWhilePressed) {
  auto label = hand::text("text_text", "drawn");
  label->x = 10.7;
  auto one = button(3, {label});
  EXPECT_EQ(label->text(), "") << "the label only shows the text from setText()";
  one->textFloat = 2;
  one->setText("OK");
  EXPECT_EQ(label->text(), "OK");
  press();
  // The start 10.7 is cut to 10 before textFloat adds 2, and releasing returns to 10, too.
  EXPECT_EQ(label->x, 12);
  release();
  EXPECT_EQ(label->x, 10);
  one->reset();
  EXPECT_EQ(label->text(), "");

  auto bare = button(3);
  bare->setText("lost");
  EXPECT_EQ(bare->inText(), "");
}

TEST_F(VuButtonTest, SelectedButtonsWithAMarkStillReactToPresses) {
  auto mark = hand::clip("img_selected");
  auto one = button(4, {mark});
  EXPECT_FALSE(mark->visible);
  one->selected(true);
  EXPECT_TRUE(mark->visible);
  // Without a mark, a press leaves the frame of a selected button as it is; with one, the mark
  // already shows the selection.
  press();
  EXPECT_EQ(one->status(), VuButton::DOWN);
}

TEST_F(VuButtonTest, UsesTheSharedDefaultSounds) {
  VuButton::all.sound_hover = "hover";
  VuLightButton::all.sound_click = "tick";
  auto plain = button(1), light = Ref<VuButton>(button<VuLightButton>(1));
  EXPECT_EQ(plain->sound_click, "");
  EXPECT_EQ(plain->sound_hover, "hover");
  EXPECT_EQ(light->sound_click, "tick");
  // The light button has its own default for clicks, but takes the hover sound from the general
  // one.
  EXPECT_EQ(light->sound_hover, "hover");
  // These defaults are static and would otherwise carry over to later tests.
  VuButton::all = VuLightButton::all = {};
}

TEST_F(VuButtonTest, BrightensOnHoverAndPress) {
  auto one = button<VuLightButton>(1);
  one->alpha = 0.3;
  auto light = [&] { return one->colour().rOff; };
  move(INSIDE);
  EXPECT_EQ(light(), 20);
  press();
  EXPECT_EQ(light(), 35);
  EXPECT_EQ(one->alpha, 0.3);
  release();
  EXPECT_EQ(light(), 20);
  move(OUTSIDE);
  EXPECT_EQ(light(), 0);
  EXPECT_EQ(one->alpha, 0.3);
  one->enabled(false);
  one->dispatchEvent(PointerEvent::MOUSE_OVER);
  EXPECT_EQ(light(), 0) << "a disabled button isn't lit";

  one->enabled(true);
  VuLightButton::btnTouchLight().removeDisplay(one);
  move(INSIDE);
  EXPECT_EQ(light(), 0);
}

TEST_F(VuButtonTest, BrightensUnderAFinger) {
  MobiTools::platformsString = Platform::ANDORID;
  auto one = button<VuLightButton>(1);
  Input::pointerDown(INSIDE);
  // A finger has no hover, so the light goes straight to 35 and back to 0, not to 20 as with the
  // mouse.
  EXPECT_EQ(one->colour().rOff, 35);
  Input::pointerUp(INSIDE);
  EXPECT_EQ(one->colour().rOff, 0);
}

TEST_F(VuButtonTest, ReplacesItsTipAndRemovesItOnReset) {
  startUserInterface({});
  auto one = button(1);
  one->setTip("first");
  one->setTip("second");
  move(INSIDE);
  Loop::stepFor(200);
  ASSERT_TRUE(TipDriver::getInstance()->isOnTip(one));
  EXPECT_EQ(TipCenter::textTip()->data().text(), "second");
  one->reset();
  EXPECT_FALSE(one->hasTip());
  EXPECT_FALSE(TipDriver::getInstance()->isOnTip(one));
}
