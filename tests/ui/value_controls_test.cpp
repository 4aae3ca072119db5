/*
 * Runs a bar, a switch, a stepper and a slider in a headless program with simulated taps, keys and
 * pointer events, and compares their values, the positions of their parts and the events that they
 * send. Each test builds small art from named parts, which the controls find by these names. Heard
 * collects the events as text, which shows their order and also that none were sent. Animations
 * need steps of the loop, so a check right after an animated call still sees the old state.
 */
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "support/headless.h"
#include "ui/controls/ui_event.h"
#include "ui/controls/vu_bar.h"
#include "ui/controls/vu_num_stepper.h"
#include "ui/controls/vu_slider_rect.h"
#include "ui/controls/vu_switch.h"
#include "ui/hand_art.h"

namespace {
struct Heard : Object {  // records the control's own events, in order
  std::string events;
  explicit Heard(const Ref<Dispatcher>& from) : from_(from) {}
  void created() override {
    Object::created();
    for (auto type : {UIEvent::CHANGE, UIEvent::SELECT, UIEvent::SLIDE})
      from_->addEventListener(type, on<&Heard::hear>(this));
  }
  void hear(Event& event) { events += event.type.substr(2) + " "; }
  Ref<Dispatcher> from_;
};
using ValueControls = Headless;
}  // namespace

TEST_F(ValueControls, BarWidthShowsItsValue) {
  auto info = hand::text("text_info"), icon = hand::text("img_icon");
  auto bar = make<VuBar>(hand::clip("bar", {hand::box("img_bar", {10, 5, 200, 20}), info, icon}));
  // The icon sits at the right edge of the bar: 10 + 200 = 210, and later 10 + 60 = 70 at 30
  // percent.
  EXPECT_EQ(icon->x, 210);
  bar->setValue(30, 100);
  EXPECT_EQ(info->text(), "30/100");
  EXPECT_EQ(bar->img_bar->width(), 200) << "the bar moves gradually";
  Loop::stepFor(600);
  EXPECT_NEAR(bar->img_bar->width(), 60, 1e-6);
  EXPECT_NEAR(icon->x, 70, 1e-6);
  // A value below the minimum is raised in the text as well, while one above the maximum keeps its
  // text and only the bar stops at 200. With a minimum of 10, 15 of 20 is (15 - 10) / (20 - 10),
  // half the bar. Equal limits give an empty bar instead of a division by zero.
  const struct {
    double current, max, min;
    const char* text;
    double width;
  } cases[] = {{-5, 100, 0, "0/100", 0},
               {150, 100, 0, "150/100", 200},
               {0.5, 2, 0, "0.5/2", 50},
               {15, 20, 10, "15/20", 100},
               {3, 3, 3, "3/3", 0}};
  for (auto& c : cases) {
    bar->setValue(c.current, c.max, c.min, false);
    EXPECT_EQ(info->text(), c.text);
    EXPECT_NEAR(bar->img_bar->width(), c.width, 1e-6);
  }
  bar->setValue(100, 100);
  // The call without animation must also end the one started before it, or the older animation
  // would move the parts on while the loop runs.
  bar->setValue(50, 100, 0, false);
  Loop::stepFor(600);
  EXPECT_NEAR(icon->x, 110, 1e-6) << "the icon stops together with the bar";
  bar->reset();
  EXPECT_EQ(info->text(), "");
  EXPECT_EQ(bar->value(), 1);
}

TEST_F(ValueControls, TrailingBarAnimatesOnlyWhenTheValueDrops) {
  auto bar =
      make<VuBar>(hand::clip("bar", {hand::box("img_bufbar", {0, 0, 90, 20}), hand::box("img_bar", {0, 0, 200, 20})}));
  bar->toValue(0.4);
  // 40 percent of 200. The trailing bar later shrinks to the same 80, so it takes its length from
  // img_bar and not from its own drawn width of 90.
  EXPECT_NEAR(bar->img_bar->width(), 80, 1e-6);
  Loop::stepFor(250);
  EXPECT_GT(bar->img_bufbar->width(), 81);
  EXPECT_LT(bar->img_bufbar->width(), 199);
  Loop::stepFor(300);
  EXPECT_NEAR(bar->img_bufbar->width(), 80, 1e-6);
  bar->toValue(0.8);
  EXPECT_NEAR(bar->img_bufbar->width(), 160, 1e-6);
  bar->buffMode = 0;
  bar->toValue(0.55);
  EXPECT_NEAR(bar->preBuffTime, 0.125, 1e-6);
}

TEST_F(ValueControls, SwitchSelectsOneOfItsButtons) {
  for (bool light : {false, true}) {
    auto art = hand::clip("switch_tab", {hand::box("btn_1", {0, 0, 50, 50}), hand::box("btn_2", {50, 0, 50, 50}),
                                         hand::box("btn_3", {100, 0, 50, 50}), hand::box("btn_5", {0, 90, 9, 9})});
    auto tabs = light ? make<VuLightSwitch>(art) : make<VuSwitch>(art);
    stage->addChild(tabs);
    ASSERT_EQ(tabs->buttons.size(), 3u) << "buttons are numbered up to the first gap";
    auto heard = make<Heard>(tabs);
    EXPECT_TRUE(tabs->value().none());
    Tour::tap("switch_tab/btn_2");
    EXPECT_EQ(heard->events, "change select ");
    EXPECT_EQ(tabs->value(), Value(2));
    Tour::tapAt({75, 25});
    EXPECT_EQ(heard->events, "change select ") << "a selected button can't be pressed";

    tabs->setValues("level", "star");
    heard->events.clear();
    tabs->selectByValue("3");
    EXPECT_EQ(tabs->flag(), 3);
    // A selection by code sends change but not select, which a tap adds.
    EXPECT_EQ(heard->events, "change ");
    EXPECT_TRUE(tabs->buttons[1]->enabled());
    tabs->selectByValue("quality");
    tabs->selectFlag(4);
    EXPECT_EQ(tabs->flag(), 3) << "a button that doesn't exist can't be selected";
    tabs->releaseAll();
    EXPECT_EQ(tabs->flag(), 0);
    EXPECT_FALSE(tabs->buttons[2]->selected());
    tabs->dispose();
  }
}

TEST_F(ValueControls, StepperStaysWithinItsLimits) {
  auto field = hand::text("text_num");
  field->x = 50;
  field->width(50);
  auto stepper = make<VuLightNumStepper>(
      hand::clip("num", {hand::box("btn_sub", {0, 0, 50, 50}), hand::box("btn_add", {100, 0, 50, 50}), field}));
  stage->addChild(stepper);
  EXPECT_TRUE(std::dynamic_pointer_cast<VuLightButton>(stepper->btn_add));
  stepper->set(1, 10, 3);
  EXPECT_EQ(stepper->value(), 1);
  EXPECT_FALSE(stepper->btn_sub->enabled());
  auto heard = make<Heard>(stepper);
  stepper->setValue(50);
  EXPECT_EQ(field->text(), "10");
  EXPECT_FALSE(stepper->btn_add->enabled());
  stepper->setValue(10);
  EXPECT_EQ(heard->events, "change ");
  Tour::tap("num/btn_sub");
  Tour::tap("num/btn_sub");
  EXPECT_EQ(stepper->value(), 4);

  Tour::tap("num/text_num");
  Input::text("3");
  EXPECT_EQ(stepper->value(), 3) << "a tap selects the number, so typing replaces it";
  Tour::key(Keys::BACKSPACE);
  Input::text("7");
  // If the minimum 1 were filled in as soon as the field is empty, the digit could end up behind
  // it as 17.
  EXPECT_EQ(stepper->value(), 7) << "after deleting the digit, typing sets a new number";

  field->text("");
  field->dispatchEvent(Event::CHANGE);
  EXPECT_EQ(field->text(), "1") << "an empty field counts as 0";

  stepper->enabled(false);
  stepper->setValue(5);
  stepper->value(5);
  EXPECT_EQ(stepper->value(), 1);
  EXPECT_FALSE(stepper->btn_add->enabled());
  EXPECT_FALSE(field->input);
  stepper->enabled(true);
  // Limits in the wrong order are swapped: 3 becomes the minimum and the value starts there.
  stepper->set(5, 3);
  EXPECT_EQ(stepper->minNum(), 3);
  EXPECT_EQ(stepper->value(), 3);
}

TEST_F(ValueControls, SliderFollowsTheFinger) {
  auto slider = make<VuSliderRect>(
      hand::clip("slider", {hand::box("btn_rect", {100, 0, 200, 40}), hand::box("img_rect", {100, 0, 200, 40}),
                            hand::box("img_icon", {0, 0, 10, 60}), hand::box("btn_max", {400, 0, 50, 40})}));
  stage->addChild(slider);
  auto heard = make<Heard>(slider);
  slider->setValue(0.5);
  EXPECT_EQ(heard->events, "");
  // The track starts at 100 and is 200 wide, so x = 100 + 0.5 * 200. The same scale turns pointer
  // positions into values: 150 gives 0.25, 250 gives 0.75, and 900 is limited to 1.
  EXPECT_EQ(slider->img_icon->x, 200);
  EXPECT_EQ(slider->getInt(0, 1), 1);

  Input::pointerDown({150, 20});
  EXPECT_EQ(slider->value(), 0.25) << "a touch on the filled part counts, too";
  slider->setValue(0.1);
  EXPECT_EQ(slider->img_rect->scaleX, 0.25) << "setValue() has no effect during a drag";
  Input::pointerMove({900, 500});
  EXPECT_EQ(slider->value(), 1);
  Input::pointerMove({250, 500});
  slider->setValue(0.1);
  Input::pointerUp({250, 500});
  // One slide for the press and one for each of the two moves; change follows once, on release.
  // The setValue() calls during the drag add nothing.
  EXPECT_EQ(heard->events, "slide slide slide change ");
  EXPECT_EQ(slider->getInt(1, 9), 7);

  heard->events.clear();
  Input::pointerMove({150, 20});
  EXPECT_EQ(slider->value(), 0.75) << "after the release, the slider ignores the pointer";
  Tour::tap("slider/btn_max");
  EXPECT_EQ(slider->value(), 1);
  EXPECT_EQ(heard->events, "change ");

  MobiTools::platformsString = Platform::ANDORID;
  Application::getIns()->multiTouch = true;
  auto touched = make<VuSliderRect>(hand::clip("touched", {hand::box("btn_rect", {0, 300, 200, 40})}));
  stage->addChild(touched);
  Input::pointerDown({10, 900}, 1);  // a thumb that rests on the screen
  Input::pointerDown({50, 320}, 2);
  Input::pointerMove({100, 320}, 2);
  Input::pointerMove({20, 900}, 1);
  Input::pointerUp({20, 900}, 1);
  // Finger 2 ends at 100 of 200, thus 0.5. Following finger 1 to x = 20 would give 0.1, and its
  // release would end the drag too early.
  EXPECT_EQ(touched->value(), 0.5) << "the slider only follows the finger that holds it";
  EXPECT_TRUE(touched->dragging());
  Input::pointerUp({100, 320}, 2);
  EXPECT_FALSE(touched->dragging());

  Input::pointerDown({250, 20});
  slider->removeFromStage();
  EXPECT_FALSE(slider->dragging()) << "a drag ends when the slider leaves the stage";
  Input::pointerUp({250, 20});
}
