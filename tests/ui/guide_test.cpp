// The tutorial's pointer and the picture shows, with taps through the real pointer code.
#include "framework/device/mobi_tools.h"
#include "framework/device/platform.h"
#include "framework/display/app_layer.h"
#include "framework/display/stage_driver.h"
#include "framework/frames/net_bit_img.h"
#include "runtime/display/art.h"
#include "runtime/display/art_class.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/system/file.h"
#include "support/headless.h"
#include "ui/controls/gesturer.h"
#include "ui/hints/guide_driver.h"
#include "ui/popups/cg_shower.h"
#include "ui/popups/logo_show.h"
#include "workshop/svg/svg_reader.h"

namespace {
// Two targets of 100 × 100 lie at (100, 100) and (300, 100), so taps at (150, 150) and (350, 150)
// hit their centres. Their clicks log "t", other callbacks log their own word, and `taken` empties
// the log: an empty result means that nothing was heard since the last call.
class Guides : public Headless {
 protected:
  struct Ear : Object {
    std::string log;
    Ref<Node> then;
    void say(const std::string& what) { log += what; }
    // The next step begins inside the click that ended the last one, so the guide must have
    // finished with the old step before the target hears the tap.
    void guideOn() {  // as the handler of a tutorial step does
      log += "t";
      if (then) GuideDriver::getIns()->guideDisplay(then);
    }
    std::string taken() { return std::exchange(log, {}); }
  };

  Guides() {
    StageDriver::startup(stage);
    stage->addChild(AppLayer::app());
    std::string box = "<rect width='100' height='100'/>";
    auto art = [&](const char* name, const std::string& attributes) {
      return std::pair{std::string(name), SvgReader().readText("<svg " + attributes + ">" + box + "</svg>", name)};
    };
    // Each piece of art is a square of 100 × 100 with `length` frames. Art keeps what is loaded
    // beyond the test, so the destructor unloads it under the same name.
    Art::load("guides", packArt({art("ui.GuideIcon", "length='4'"), art("ui.Hint", "length='4'"),
                                 art("ui.Logos", "length='2'"), art("ui.Lesson", "length='3' labels='2:click'")}));
    first = target(100, 100);
    second = target(300, 100);
  }
  ~Guides() override { Art::unload("guides"); }

  Ref<Container> target(double x, double y) {
    auto node = make<Container>();
    node->x = x;
    node->y = y;
    node->addChild(make<BitmapView>(make<Bitmap>(100, 100)));
    node->addEventListener(PointerEvent::CLICK, on<&Ear::guideOn>(ear.get()));
    AppLayer::app()->LAYER_MAIN->addChild(node);
    return node;
  }
  // Takes stage units, while Input expects device positions. Press and release happen without a
  // frame between them.
  void tap(double x, double y) {
    Point device = stage->deviceMatrix() * Point{x, y};
    Input::pointerDown(device);
    Input::pointerUp(device);
  }
  Callback<> say(const char* what) { return on<&Ear::say>(ear.get(), std::string(what)); }
  Ref<Ear> ear = make<Ear>();
  Ref<Container> first, second;
};
}  // namespace

TEST_F(Guides, OnlyTheTargetTakesTaps) {
  auto guide = GuideDriver::getIns();
  guide->guideDisplay(first, "ui.Hint");
  EXPECT_EQ(guide->guideIcon->x, 150);
  EXPECT_TRUE(guide->guideIcon->stage());
  tap(350, 150);
  tap(105, 150);  // on the target, but too near its edge
  EXPECT_EQ(ear->taken(), "");
  ear->then = second;
  tap(150, 150);
  EXPECT_EQ(ear->taken(), "t") << "the tap ends the step, and also reaches the target";
  EXPECT_EQ(guide->guideIcon->x, 350) << "the target's handler has begun the next step";
  ear->then = nullptr;
  tap(150, 150);
  EXPECT_EQ(ear->taken(), "");
  guide->guideDisplay(second);  // the game calls this again if the target has moved a little
  // The tap at (150, 150) was filtered out, but the guide still remembers its place as the start
  // of the movement.
  EXPECT_EQ(guide->guideIcon->x, 150) << "the pointer starts at the last tap";
  Loop::stepFor(500);
  EXPECT_EQ(guide->guideIcon->x, 350);
  tap(350, 150);
  EXPECT_EQ(ear->taken(), "t");
  EXPECT_FALSE(guide->guideIcon->parent());
  EXPECT_FALSE(guide->guideTipIcon);
  tap(150, 150);
  EXPECT_EQ(ear->taken(), "t") << "without a step, taps aren't filtered";
  EXPECT_THROW(guide->guideDisplay(nullptr), std::invalid_argument);

  guide->guideDisplay(first, "", true, -9, -9, 5);
  EXPECT_EQ(*guide->targetRect(), (Rect{123.1, 118.1, 72.8, 72.8}));
  EXPECT_EQ(guide->guideIcon->x, 350) << "the pointer moves there gradually";
  Loop::stepFor(1000);
  // The pointer comes to rest at the middle of the target rectangle: 123.1 + 72.8 / 2 = 159.5.
  EXPECT_EQ(guide->guideIcon->x, 159.5);

  // In this mode a tap far from the target ends the step too.
  guide->traceMode = true;
  tap(600, 600);
  EXPECT_FALSE(guide->targetRect());
}

TEST_F(Guides, StepsEndOnlyWhenTheTapReachesTheirNode) {
  MobiTools::platformsString = Platform::ANDORID;
  auto guide = GuideDriver::getIns();
  // It is added after `first` and so lies above it, covering the half from x = 150 to the right;
  // the tap at 170 would land on it.
  auto scenery = target(150, 100);  // covers half of the target
  // guideDisplay marks out the place, and `aim` adds the node that the tap has to reach.
  auto begin = [&] {
    guide->guideDisplay(first);
    guide->aim(first);
  };
  Point middle = stage->deviceMatrix() * Point{150, 150}, beside = stage->deviceMatrix() * Point{600, 600};
  begin();
  tap(170, 150);
  EXPECT_EQ(ear->taken(), "") << "the tap would hit the node that covers the target";

  // x = 150 is just on the left edge of the scenery, so the press hits the scenery and the release
  // finds the target.
  Input::pointerDown(middle);
  scenery->visible = false;
  Input::pointerUp(middle);
  EXPECT_TRUE(guide->targetRect()) << "the node that was pressed is gone before the release, so the step doesn't end";

  Input::pointerDown(beside, 1);
  Input::pointerDown(middle, 2);
  Input::pointerUp(middle, 2);
  EXPECT_TRUE(guide->targetRect())
      << "while another finger rests on the screen, this tap isn't a click and doesn't end the step";
  // With this finger lifted and the scenery invisible, the same tap is a click on `first` and ends
  // the step.
  Input::pointerUp(beside, 1);
  tap(150, 150);
  EXPECT_EQ(ear->taken(), "t");

  begin();
  // The node set by `aim` must be forgotten here. There is nothing at (350, 350), so a step that
  // still waited for `first` would go on.
  guide->guideRect({300, 300, 100, 100});
  tap(350, 350);
  EXPECT_FALSE(guide->targetRect()) << "the next step names no node, so any tap on it counts";
}

TEST_F(Guides, GesturesOutsideTheTargetReceiveDragsButNoTaps) {
  // Keeps the gestures alive until the end of the test.
  std::vector<Ref<Gesturer>> gestures;
  auto listen = [&](const Ref<Node>& node, bool speedMode, const char* name) {
    auto gesture = gestures.emplace_back(make<Gesturer>(node, speedMode));
    gesture->addEventListener(Gesturer::TAP_OVER, on<&Ear::say>(ear.get(), std::string(name)));
    gesture->start();
  };
  listen(first, true, "target ");
  listen(second, true, "dragged ");
  auto card = target(500, 100);
  listen(card, false, "card ");
  // The clicks would mix "t" into the log of the gestures. A callback made anew from the same
  // object and method equals the one added in `target`, so it removes that one.
  for (auto& node : {first, second, card}) node->removeEventListener(PointerEvent::CLICK, on<&Ear::guideOn>(ear.get()));
  GuideDriver::getIns()->guideDisplay(first);
  GuideDriver::getIns()->aim(first);
  for (double x : {350, 550}) Tour::tapAt({x, 150});
  // A move of 15 is too short for a drag, so it is held back like a tap.
  Tour::dragFrom({350, 150}, 15, 0);
  Tour::dragFrom({550, 150}, -400, 0);  // ends on the target
  EXPECT_EQ(ear->taken(), "");
  // This drag ends on the target at x = 150, as the one from the card did. It is heard because the
  // gesture on `second` was made with speedMode, and that on the card without.
  Tour::dragFrom({350, 150}, -200, 0);
  EXPECT_EQ(ear->taken(), "dragged ");
  Tour::tapAt({150, 150});
  EXPECT_EQ(ear->taken(), "target ");
  for (double x : {350, 550}) Tour::tapAt({x, 150});
  EXPECT_EQ(ear->taken(), "dragged card ") << "after the tutorial step, all gestures work again";
}

TEST_F(Guides, TapsAdvanceTutorialMovies) {
  GuideDriver::getIns()->addGuideMovie("ui.Lesson", say("end"));
  auto movie = std::dynamic_pointer_cast<Clip>(
      std::dynamic_pointer_cast<Container>(AppLayer::app()->LAYER_AD->childAt(0))->childAt(0));
  // Neither the passing of time nor a tap beside the picture of 100 × 100 moves the movie on.
  Loop::stepFor(130);
  tap(300, 300);
  EXPECT_EQ(movie->currentFrame(), 1);
  // Two taps lead through the three frames; one more on the last frame reports the end and removes
  // the movie.
  for (int frame : {2, 3}) {
    tap(50, 50);
    EXPECT_EQ(movie->currentFrame(), frame);
  }
  EXPECT_EQ(ear->taken(), "");
  tap(50, 50);
  EXPECT_EQ(ear->taken(), "end");
  EXPECT_EQ(AppLayer::app()->LAYER_AD->childCount(), 0);
}

TEST_F(Guides, LogosFadeOneAfterTheOther) {
  auto show = make<LogoShow>(say("end"));
  stage->addChild(show);
  auto logos = show->logos;
  show->start();
  Loop::stepFor(1000);
  EXPECT_EQ(logos->alpha, 1);
  // After 3550 ms in all, the second of the two logos is shown, and a tap anywhere then ends the
  // show.
  Loop::stepFor(2550);
  EXPECT_EQ(logos->currentFrame(), 2);
  tap(600, 600);
  EXPECT_EQ(ear->taken(), "end") << "the end is reported after the last logo";
  EXPECT_FALSE(show->parent());

  // With `true` a tap ends the show right after its start. The 9000 ms that follow leave time for
  // a second report, which must not come.
  auto quick = make<LogoShow>(say("end"), "ui.Logos", true);
  stage->addChild(quick);
  quick->start();
  tap(600, 600);
  EXPECT_EQ(ear->taken(), "end");
  Loop::stepFor(9000);
  EXPECT_EQ(ear->taken(), "");
}

TEST_F(Guides, EachTapShowsTheNextPicture) {
  auto show = make<CGShower>();
  stage->addChild(show);
  // An empty list has nothing to show, so the end is reported at once.
  show->init({}, say("none"));
  EXPECT_EQ(ear->taken(), "none");
  std::vector<std::string> paths;
  // Each picture has another size, so the loader's width tells which one is shown.
  for (int side : {10, 20, 30}) {
    paths.push_back("storage:/" + std::to_string(side) + ".png");
    File::resolve(paths.back()).write(encodePng(*make<Bitmap>(side, side)));
  }
  // disposeHandler is the end callback here, so the show takes itself off the stage after the last
  // picture.
  show->init(paths, on<&CGShower::disposeHandler>(show.get()));
  for (int side : {10, 20, 30}) {
    tap(600, 600);  // has no effect, because no picture is shown yet
    // Pictures load in the background, so the test waits for the right width, but at most 500
    // rounds.
    for (int i = 0; i < 500 && !(show->loader && show->loader->width() == side); ++i) Tour::wait();
    ASSERT_TRUE(show->loader);
    EXPECT_EQ(show->loader->width(), side);
    // The picture before must be gone, not just covered by the new one.
    EXPECT_EQ(show->childCount(), 1);
    EXPECT_TRUE(show->parent());
    tap(600, 600);
  }
  EXPECT_FALSE(show->parent());
}
