/*
 * Drives the popup center on a headless stage and checks which panels are shown, in which order,
 * and where the shared mask lies among them. Panels enter with popIn() and leave with showOut(),
 * by the back key, by a tap or through closeAll(). TestPanel appends a word to the global `heard`
 * at each step, and layers() turns the children of the popup layer into text, so a test compares
 * plain strings. The fixture puts the layer on the stage before it starts the center with it, and
 * fades advance as a test steps the Loop.
 */
#include "ui/popups/pop_center.h"

#include "framework/device/mobi_tools.h"
#include "framework/display/stage_driver.h"
#include "framework/vu_event.h"
#include "support/headless.h"
#include "ui/hand_art.h"
#include "ui/popups/blacker.h"
#include "ui/popups/trel_pop_panel.h"

namespace {
constexpr Channel<> NEWS{"news"};
// Global, so its text outlives a test; the fixture and open() clear it.
std::string heard;  // records what the panels did, in order

class TestPanel : public TRELPopPanel {
 public:
  // One time serves for both showing and hiding. With 0 a panel opens and closes inside the calls;
  // with the default of -1 it is about half visible after 150 ms and complete by 350 ms.
  explicit TestPanel(std::string title = "panel", double time = -1) : TRELPopPanel(time, time) {
    name = std::move(title);
  }
  bool closesAtOnce = false, fails = false;
  double darkness = -1;
  // Runs inside popIn(), ahead of the showin event. Tests can therefore set `darkness`,
  // `closesAtOnce` and `fails` between construction and popIn().
  void init() override {
    heard += "init ";
    closeOnBack();
    closeOnTapOutside();
    dim(darkness);
    // Ties the subscription to the time the panel is shown, so hear() needs no matching
    // unsubscribe here.
    whileShown(NEWS, on<&TestPanel::hear>(this));
    // Closes the panel while popIn() is still running.
    if (closesAtOnce) showOut();
    if (fails) throw std::runtime_error("no such row");
  }
  void reset() override { heard += "reset "; }
  void hear() { heard += name + " "; }

 protected:
  void created() override {
    TRELPopPanel::created();
    // note() writes the event types as they are: showin, showinend, showout, showoutend.
    for (auto type : {PanelEvent::SHOW_IN, PanelEvent::SHOW_IN_END, PanelEvent::SHOW_OUT, PanelEvent::SHOW_OUT_END})
      addEventListener(type, on<&TestPanel::note>(this));
    // The face spans 200 to 400 both ways, so a tap at (300, 300) hits the panel and one at (20,
    // 20) lands beside it.
    addChild(hand::box("face", {200, 200, 200, 200}));
  }
  void note(Event& event) { heard += event.type + " "; }
};

struct PopCenterTest : Headless {
  Ref<Container> layer = make<Container>();
  Ref<PopCenter> center;
  PopCenterTest() {
    StageDriver::startup(stage);
    stage->addChild(layer);
    center = PopCenter::getIns();
    center->startup(layer);
    heard.clear();
  }
  // With time 0 the panel is fully shown on return. The words from its opening are dropped, so a
  // test sees what happens afterwards.
  Ref<TestPanel> open(const std::string& name, double time = 0) {
    auto panel = make<TestPanel>(name, time);
    panel->popIn();
    heard.clear();
    return panel;
  }
  // Lists the children from the back to the front. "low mask high " means that the mask covers low
  // and that high lies above the mask.
  std::string layers() {
    std::string all;
    for (auto& child : layer->children()) all += child == center->mask() ? "mask " : child->name + " ";
    return all;
  }
  void back() { MobiTools::getIns()->notify(VuEvent::ANDROID_BACK); }
};
}  // namespace

TEST_F(PopCenterTest, FadesPanelsInAndOut) {
  auto panel = make<TestPanel>();
  panel->popIn();
  EXPECT_EQ(heard, "init showin ");
  EXPECT_TRUE(panel->showing());
  Loop::stepFor(150);
  EXPECT_NEAR(panel->alpha, 0.5, 0.1);
  EXPECT_FALSE(panel->takesTaps) << "the panel takes input only when it is fully shown";
  Loop::stepFor(200);
  EXPECT_EQ(heard, "init showin showinend ");
  EXPECT_TRUE(panel->childrenTakeTaps);

  heard.clear();
  panel->showOut();
  EXPECT_EQ(heard, "showout ");
  // The panel stops being the top panel when its fade-out starts, though it stays in the layer
  // until the fade ends.
  EXPECT_EQ(center->topPanel(), nullptr);
  EXPECT_EQ(layers(), "panel ") << "the mask disappears at once";
  Loop::stepFor(350);
  // reset follows showoutend, so a panel isn't reset while it can still be seen.
  EXPECT_EQ(heard, "showout showoutend reset ");
  EXPECT_EQ(layers(), "");

  heard.clear();
  auto quick = make<TestPanel>("quick", 0);
  quick->popIn();
  quick->showOut();
  EXPECT_EQ(heard, "init showin showinend showout showoutend reset ");
}

TEST_F(PopCenterTest, KeepsTheMaskUnderTheTopPanel) {
  auto low = open("low"), high = open("high");
  EXPECT_EQ(layers(), "low mask high ");
  // Opening a panel that is already shown is an error, and the failed call must leave the layer as
  // it was.
  EXPECT_THROW(low->popIn(), std::logic_error);
  EXPECT_EQ(layers(), "low mask high ");
  // Only the closing gets a duration; opening still takes no time. The 400 ms further down outlast
  // the old fade, which must neither remove the reopened panel nor lower its alpha.
  high->panelHideTime = 0.3;
  high->showOut();
  EXPECT_EQ(layers(), "mask low high ") << "the mask moves down while the upper panel still fades";
  high->popIn();
  Loop::stepFor(400);
  EXPECT_EQ(layers(), "low mask high ") << "the panel was opened again while it faded";
  EXPECT_EQ(high->alpha, 1);
  low->showOut();
  EXPECT_EQ(layers(), "mask high ");

  center->mask()->name = "mask";
  // Lies behind everything and would be the target of the tap if the mask let it through.
  auto below = hand::box("below", {0, 0, 640, 1136});
  stage->addChildAt(below, 0);
  EXPECT_EQ(Input::targetAt({20, 20}), center->mask());
  center->setMaskAlpha(0);
  EXPECT_EQ(Input::targetAt({20, 20}), center->mask()) << "the mask also blocks taps if it is transparent";
}

TEST_F(PopCenterTest, ClosesTheTopPanelByTheBackKeyOrATapBesideIt) {
  auto low = open("low"), high = open("high");
  Blacker::getIns()->show();
  back();
  EXPECT_TRUE(high->showing()) << "the back key is ignored while the screen fades to black";
  Blacker::getIns()->hide();
  back();
  EXPECT_FALSE(high->showing());
  EXPECT_TRUE(low->showing());
  Tour::tapAt({300, 300});
  EXPECT_TRUE(low->showing()) << "a tap on the panel itself doesn't close it";
  Tour::tapAt({20, 20});
  EXPECT_FALSE(low->showing());

  low->panelShowTime = 0.3;
  low->popIn();
  // The panel takes no taps while it fades in, so this point doesn't hit it although its face lies
  // there. The tap must not count as one outside.
  Tour::tapAt({300, 300});
  EXPECT_TRUE(low->showing()) << "an accidental second tap doesn't close the panel";
}

TEST_F(PopCenterTest, PanelsReceiveAnnouncementsOnlyWhileShown) {
  auto panel = open("one"), other = open("two");
  announce(NEWS);
  EXPECT_EQ(heard, "one two ");
  other->showOut();
  heard.clear();
  announce(NEWS);
  EXPECT_EQ(heard, "one ");
  center->closeAll(true);
  heard.clear();
  announce(NEWS);
  EXPECT_EQ(heard, "");
}

TEST_F(PopCenterTest, UsesTheMaskAlphaOfTheTopPanel) {
  // 0.4 applies while no panel is open. A panel with darkness -1 gets 0.6, and a darkness of 0 is
  // used as it is.
  EXPECT_EQ(center->_maskbmAlpha(), 0.4);
  auto low = open("low");
  EXPECT_EQ(center->_maskbmAlpha(), 0.6);
  auto clear = make<TestPanel>("clear", 0);
  clear->darkness = 0;
  clear->popIn();
  EXPECT_EQ(center->_maskbmAlpha(), 0);
  low->showOut();
  EXPECT_EQ(center->_maskbmAlpha(), 0);
  // Reopening puts low above clear, so its value applies until it closes again.
  low->popIn();
  EXPECT_EQ(center->_maskbmAlpha(), 0.6);
  low->showOut();
  EXPECT_EQ(center->_maskbmAlpha(), 0);
  clear->showOut();
  EXPECT_EQ(center->_maskbmAlpha(), 0.4);
}

TEST_F(PopCenterTest, ClosingOrFailingWhileOpeningLeavesNoMask) {
  // Covers a close during an immediate opening and during a fade. 700 ms leave room for 300 ms in
  // and 300 ms out.
  for (double time : {0.0, 0.3}) {
    auto panel = make<TestPanel>("shy", time);
    panel->closesAtOnce = true;
    panel->popIn();
    Loop::stepFor(700);
    EXPECT_FALSE(panel->showing());
    EXPECT_EQ(layers(), "");
  }
  auto broken = make<TestPanel>("broken", 0);
  broken->fails = true;
  EXPECT_THROW(broken->popIn(), std::runtime_error);
  EXPECT_EQ(layers(), "") << "a mask without a panel would lock the game";
}

TEST_F(PopCenterTest, ClosesAllPanels) {
  auto low = open("low"), high = open("high");
  // Without an argument the top panel is gone at once, but the panels themselves close in a later
  // Loop step. With true they close inside the call.
  center->closeAll();
  EXPECT_EQ(center->topPanel(), nullptr);
  EXPECT_TRUE(low->showing());
  high->popIn();
  Loop::step();
  EXPECT_FALSE(low->showing());
  EXPECT_TRUE(high->showing()) << "the panel was opened again before closeAll() reached it";
  low->popIn();
  center->closeAll(true);
  EXPECT_EQ(layers(), "");
  EXPECT_FALSE(low->showing()) << "the panel is closed, so it can be opened again";

  low->panelShowTime = 0.3;
  low->popIn();
  EXPECT_FALSE(low->takesTaps) << "the panel doesn't take taps before it is fully shown";
  center->closeAll(true);
  // Cleared after closeAll(true), so a showinend from a surviving fade would be the first word.
  heard.clear();
  Loop::stepFor(400);
  EXPECT_EQ(heard, "") << "the fade was cancelled together with the panel";
}

TEST_F(PopCenterTest, KeepsPanelInstancesUntilTheyAreRemoved) {
  // A weak reference, so the test itself doesn't keep the panel alive and can see when it is
  // destroyed.
  Weak<TestPanel> first = Singleton::getInstanceOrCreate<TestPanel>();
  first.lock()->popIn();
  first.lock()->showOut();
  Loop::stepFor(400);
  EXPECT_EQ(Singleton::getInstanceOrCreate<TestPanel>(), first.lock());

  auto opener = open("opener");
  first.lock()->popInWith(opener);
  EXPECT_EQ(first.lock()->openPanel(), opener);
  heard.clear();
  // The singleton entry disappears at once, while the panel lives on until its fade ends. It then
  // goes without a reset.
  first.lock()->showOutAndRemove();
  EXPECT_FALSE(Singleton::hasIns<TestPanel>());
  Loop::stepFor(400);
  EXPECT_EQ(heard, "showout showoutend ");
  EXPECT_TRUE(first.expired()) << "the panel was destroyed";
}
