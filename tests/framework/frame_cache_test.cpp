// Art as cached bitmaps: reading frames, playing them, effects, and numbers made of digits.
#include "framework/drivers/enter_frame_driver.h"
#include "framework/frames/bit_factory.h"
#include "framework/frames/bit_mouse_sprite.h"
#include "framework/frames/bit_number.h"
#include "framework/frames/bmc_pool.h"
#include "framework/frames/director.h"
#include "framework/frames/ff.h"
#include "framework/frames/frame_catcher.h"
#include "framework/vu_event.h"
#include "runtime/display/art.h"
#include "runtime/display/clip.h"
#include "runtime/system/file.h"
#include "support/headless.h"
#include "workshop/svg/svg_reader.h"

namespace {
// The counter is not reset within a test, so later expectations include the events heard before.
struct Ears : Object {
  int heard = 0;
  void hear() { ++heard; }
};

// Each test starts with a folder of small SVG drawings, loaded as art. A drawing's file name
// without .svg is the name that the tests pass to FF.
class FrameCache : public Headless {
 protected:
  FrameCache() {
    // Frame 3 has two labels. The nested clip has two frames: its square is at y = 0 and then at y
    // = 6. The block at y = 20 to 30 belongs to frames 4 and 5, which makes those frames 30 high.
    draw("mov.walk", "length='5' labels='1:stand 3:run 3:event_step'",
         "<rect width='10' height='10' fill='red'/>"
         "<g id='mc_in' length='2'><rect x='20' width='4' height='4' frames='1'/>"
         "<rect x='20' y='6' width='4' height='4' frames='2'/></g>"
         "<rect y='20' width='10' height='10' frames='4-5'/>");
    draw("mov.hit", "length='3'", "<rect width='8' height='8' motion='1; 3 translate(20 0)'/>");
    // In the nested clip's second frame, the fully transparent 30 x 20 rectangle is all that is
    // left.
    draw("mov.inner", "length='2'",
         "<g length='2'><rect width='8' height='8' frames='1'/><rect width='30' height='20' fill-opacity='0'/></g>");
    draw("mov.round", "length='3'", "<g length='3'><circle cx='20' cy='20' r='9' motion='1; 3 translate(20 0)'/></g>");
    // The circle is 580 pixels wide. Forty frames of 580 x 580 pixels with 4 bytes each would take
    // about 54 MB.
    draw("mov.huge", "length='40'", "<circle cx='300' cy='300' r='290' motion='1; 40 translate(39 0)'/>");
    // The even-odd rule leaves a hole from 10 to 20 in both directions, within a ring of 30 x 30.
    draw("img.ring", "", "<path d='M0 0H30V30H0Z M10 10V20H20V10Z' fill-rule='evenodd'/>");
    std::string digits;
    // Digit i is in frame i + 1, is 10 + i wide and starts at y = i. Positions in a number
    // therefore tell which digits were used and whether the offset of their frames was kept.
    for (int i = 0; i < 10; ++i)
      digits += "<rect y='" + std::to_string(i) + "' width='" + std::to_string(10 + i) + "' height='9' frames='" +
                std::to_string(i + 1) + "'/>";
    draw("ui.digits", "length='10'", digits);
    // The drawings must be written before their folder is loaded.
    loadArtFolder("test", File::resolve("storage:/art/test").systemPath());
  }
  ~FrameCache() override { Art::unload("test"); }
  static void draw(const std::string& name, const std::string& root, const std::string& inside) {
    File::resolve("storage:/art/test/" + name + ".svg")
        .write("<svg xmlns='http://www.w3.org/2000/svg' " + root + ">" + inside + "</svg>");
  }
  // Each display frame takes 17 ms, which matters to clips with their own fps and to the time of a
  // picture's last use.
  static void frames(int count) {
    while (count-- > 0) Loop::step(17);
  }
  Ref<Ears> ears = make<Ears>();
};
}  // namespace

TEST_F(FrameCache, CapturesFramesOnceAndSharesEqualOnes) {
  auto frames = FF::getFC("mov.walk");
  ASSERT_EQ(frames->length(), 5);
  EXPECT_NE(frames->get(0)->bitmapData, frames->get(1)->bitmapData) << "the nested clip has moved on";
  EXPECT_EQ(frames->get(1)->bitmapData, frames->get(2)->bitmapData) << "the nested clip stays on its last frame";
  EXPECT_NE(frames->get(2)->bitmapData, frames->get(3)->bitmapData);
  EXPECT_EQ(frames->get(3)->bitmapData, frames->get(4)->bitmapData);
  EXPECT_EQ(frames->get(0)->label, "stand");
  EXPECT_EQ(frames->get(2)->label, "event_step") << "if a frame has two labels, the later one counts";
  EXPECT_EQ(frames->get(1)->label, "");
  EXPECT_EQ(frames->get(3)->bitmapData->height(), 30) << "the frame is cropped to its content";

  EXPECT_EQ(FF::getFC("mov.walk"), frames);
  // A name can have a single bitmap and a frame collector at once. Mapping or removing the one
  // leaves the other as it was, hence the two calls to remove both.
  auto other = make<Bitmap>(3, 3);
  BitFactory::mappingBitmapData("mov.walk", other);
  EXPECT_EQ(FF::getBMD("mov.walk"), other);
  EXPECT_EQ(FF::getFC("mov.walk"), frames);
  auto shown = FF::getBM("mov.walk");
  BitFactory::removeBitmapDataMapping("mov.walk");
  EXPECT_EQ(shown->width(), 0) << "the pixels are freed even if a node still shows them";
  BitFactory::removeFrameCollector("mov.walk");
  EXPECT_NE(FF::getFC("mov.walk"), frames);

  // The getters treat an unknown name differently: getFC and getMC return null, getBM returns an
  // empty node, and getBMC throws.
  EXPECT_FALSE(FF::getFC("mov.nothing"));
  EXPECT_FALSE(FF::getMC("mov.nothing"));
  EXPECT_EQ(FF::getBM("mov.nothing")->width(), 0);
  EXPECT_THROW(FF::getBMC("mov.nothing"), std::runtime_error);
}

TEST_F(FrameCache, FramesKeepThePositionOfTheArt) {
  auto holder = make<Container>(), above = make<Container>();
  auto art = make<Container>();
  auto square = make<BitmapView>(make<Bitmap>(10, 10, true, 0xFF112233));
  // These fractions tell cutting from rounding: -10.6 becomes -10 and 20.7 becomes 20, while
  // rounding would give -11 and 21.
  square->x = -10.6;
  square->y = 20.7;
  art->addChild(square);
  holder->addChild(art);
  holder->addChild(above);
  auto frame = FrameCatcher::catchFrame(art);
  EXPECT_EQ(frame->floatX(), -10);
  EXPECT_EQ(frame->floatY(), 20);
  EXPECT_EQ(frame->bitmapData->width(), 10);

  // A turn by 90 degrees maps y = 20.7 to 30.7 onto x = -30.7 to -20.7, so the frame starts at
  // -30. The node's own x = 7 is not part of this; with it, the result would be -23.
  art->x = 7;
  art->rotation = 90;
  frame = FrameCatcher::catchFrame(art);
  EXPECT_EQ(frame->floatX(), -30);
  EXPECT_EQ(art->x, 7);
  EXPECT_EQ(holder->childAt(1), art) << "capturing a rotated node makes it the topmost child";

  // Even a container without content gives a bitmap, two pixels wide and fully transparent, so
  // callers get no null here.
  frame = FrameCatcher::catchFrame(make<Container>());
  EXPECT_EQ(frame->bitmapData->width(), 2);
  EXPECT_TRUE(frame->bitmapData->visibleRect().empty());
}

// Frame 1 is cropped to its visible square of 8 pixels. Frame 2 has no visible pixel to crop to
// and keeps the full width of 30.
TEST_F(FrameCache, TransparentFramesOfNestedClipsKeepTheirSize) {
  EXPECT_EQ(FF::getF("mov.inner", 0)->bitmapData->width(), 8);
  auto unseen = FF::getF("mov.inner", 1)->bitmapData;
  EXPECT_TRUE(unseen->visibleRect().empty());
  EXPECT_EQ(unseen->width(), 30);
}

TEST_F(FrameCache, EnlargedAndLargeMoviesAreAsSharpAsTheirDrawings) {
  // Draws the node alone on the stage. The picture is cloned because it is compared with one that
  // is drawn later.
  auto shown = [&](const Ref<Node>& node, double scale) {
    node->scaleX = node->scaleY = scale;
    stage->removeChildren();
    stage->addChild(node);
    return stage->picture()->clone();
  };
  for (auto [name, scale] : {std::pair{"mov.round", 5}, {"mov.huge", 1}}) {
    auto cached = FF::getBMC(name);
    // Going from frame 3 to frame 2 makes the cached clip jump backwards. The live clip is created
    // anew for each frame because the loop below can only step it forward.
    for (int frame : {3, 2}) {
      auto live = FF::getMC(name);
      while (live->currentFrame() < frame) FrameCatcher::step(*live);
      cached->gotoAndStop(frame);
      EXPECT_TRUE(shown(cached, scale)->equals(*shown(live, scale))) << name << " " << frame;
    }
  }
  // pixels() gives the stored size, which may differ from the size on the stage. Below 250 pixels
  // in width and height, 40 frames take at most 10 MB, yet the loop above still expects the same
  // picture as that of the live clip.
  EXPECT_LT(FF::getF("mov.huge")->bitmapData->pixels()->width, 250)
      << "at full resolution, the frames would take 54 MB";
}

TEST_F(FrameCache, EvictsOldPicturesThatArentShown) {
  // Each of these pictures needs 14 MB.
  auto add = [](const std::string& name) { BitFactory::mappingBitmapData(name, make<Bitmap>(2000, 1800)); };
  std::vector<Ref<BitmapView>> shown;  // pictures on display don't count towards the limit
  for (auto name : {"img/a", "img/b", "img/c", "img/d"}) {
    add(name);
    // These views are not added to the stage. Keeping them in the vector is enough for their
    // pictures to count as shown.
    shown.push_back(FF::getBM(name));
  }
  for (auto name : {"own", "img/old", "img/asked", "img/again", "img/new"}) add(name);
  // Each picture gets its own time of last use, 20 frames of 17 ms apart. The order differs from
  // that in which they were added: img/asked came before img/new, but is used after it.
  for (auto name : {"img/old", "img/new", "img/again", "img/asked"}) {
    frames(20);
    FF::getBMD(name);
  }
  frames(20);
  // One more picture exceeds the limit, and the one whose last use is longest ago has to go. The
  // picture named own stays, although nothing has asked for it since it was added.
  add("img/newest");
  for (auto name : {"own", "img/a", "img/new", "img/asked", "img/newest"}) EXPECT_TRUE(FF::hasBitmapData(name)) << name;
  EXPECT_FALSE(FF::hasBitmapData("img/old"));
}

TEST_F(FrameCache, CapturesFramesAtTheScreensResolution) {
  stage->windowSize(960, 1704);  // 1.5 device pixels for each pixel of the stage
  // getF counts frames from 0, but gotoAndStop counts from 1, so index 3 here and frame 4 below
  // are the same picture. Its height of 30 is stored as 30 * 1.5 = 45 pixels, while height() still
  // reports the size on the stage.
  auto frame = FF::getF("mov.walk", 3);
  EXPECT_EQ(frame->bitmapData->pixels()->height, 45);
  EXPECT_EQ(frame->bitmapData->height(), 30);
  auto live = FF::getMC("mov.walk");
  live->gotoAndStop(4);
  stage->addChild(live);
  // This copy keeps the live clip's picture for the comparison below, after the cached clip has
  // taken its place on the stage.
  auto drawn = stage->picture()->clone();
  stage->removeChild(live);
  auto cached = FF::getBMC("mov.walk");
  cached->gotoAndStop(4);
  stage->addChild(cached);
  int differ = 0;
  // The area is measured in device pixels. The drawing is 24 x 30 on the stage, so it covers 36 x
  // 45 of them and fits into the 60 x 60 that are compared.
  for (int y = 0; y < 60; ++y)
    for (int x = 0; x < 60; ++x) differ += drawn->pixel(x, y) != stage->picture()->pixel(x, y);
  EXPECT_LT(differ, 60) << "only the nested clip may differ from the live clip";
}

TEST_F(FrameCache, ClipsPlayAtTheirOwnSpeed) {
  auto clip = FF::getBMC("mov.walk");
  stage->addChild(clip);
  EXPECT_TRUE(clip->isPlaying());
  frames(3);
  EXPECT_EQ(clip->currentFrame(), 4);
  frames(2);
  EXPECT_EQ(clip->currentFrame(), 1) << "after its last frame, the clip continues with the first";

  clip->fps = 24;  // 41 ms a frame: the picture changes every second or third frame of 17 ms
  std::string seen;
  // Time left over from one frame counts towards the next. The steps end at 17, 34, 51, 68, 85 ms
  // and so on, so the limits of 41, 82 and 123 ms are passed at 51, 85 and 136 ms. If the rest
  // were dropped, each later frame would last three steps and the result would be 112223334.
  for (int i = 0; i < 9; ++i) {
    Loop::step(17);
    seen += std::to_string(clip->currentFrame());
  }
  EXPECT_EQ(seen, "112233344");

  // Frame numbers outside 1 to 5 are moved to the nearest end.
  clip->gotoAndStop(99);
  EXPECT_EQ(clip->currentFrame(), 5);
  clip->gotoAndStop(0);
  EXPECT_EQ(clip->currentFrame(), 1);
  // Half of five frames is 2.5, which gives frame 3. Reading the value back returns 3 / 5 = 0.6,
  // so it is not the number that was set.
  clip->process(0.5);
  EXPECT_EQ(clip->currentFrame(), 3);
  EXPECT_EQ(clip->process(), 0.6);

  clip->addEventListener(VuEvent::STOP, on<&Ears::hear>(ears.get()));
  clip->fps = 0;
  clip->stopFrame = 5;
  clip->gotoAndPlay(1);
  // Four changes lead from frame 1 to stopFrame 5. The steps beyond that would reveal a clip that
  // runs past its stop frame or reports STOP more than once.
  frames(12);
  EXPECT_EQ(clip->currentFrame(), 5);
  EXPECT_FALSE(clip->isPlaying());
  EXPECT_EQ(ears->heard, 1);

  clip->gotoAndPlay(1);
  stage->removeChild(clip);
  stage->addChild(clip);
  frames(3);
  EXPECT_EQ(clip->currentFrame(), 1) << "the clip has stopped since it was removed from the stage";
  // The flag does not tell whether frames advance: it is still true here, although the clip stays
  // on frame 1.
  EXPECT_TRUE(clip->isPlaying());

  // A picture with a single frame does not start playing, but reaching its stopFrame through
  // gotoFrameFlag still sends STOP.
  auto still = FF::getBMC("img.ring");
  still->play();
  EXPECT_FALSE(still->isPlaying());
  still->addEventListener(VuEvent::STOP, on<&Ears::hear>(ears.get()));
  still->stopFrame = 1;
  still->gotoFrameFlag(1);
  EXPECT_EQ(ears->heard, 2);
}

TEST_F(FrameCache, DirectorRemovesClipsAfterPlayingThem) {
  auto gone = FF::getBMC("mov.hit"), twice = FF::getBMC("mov.hit"), spared = FF::getBMC("mov.hit");
  for (auto& clip : {gone, twice, spared}) stage->addChild(clip);
  Director::playOnce(gone);
  Director::playOnce(twice, on<&Ears::hear>(ears.get()), 2);
  Director::playOnce(spared, on<&Ears::hear>(ears.get()));
  // removeOnce drops the callback along with the order to play. If it were still called, the count
  // below would be 1 after four frames, because spared needs as long as gone.
  Director::removeOnce(spared);
  frames(4);
  EXPECT_FALSE(gone->parent());
  // One pass of the three frames is over by now, but twice has to play a second one before its
  // callback runs.
  EXPECT_EQ(ears->heard, 0);
  frames(4);
  EXPECT_EQ(ears->heard, 1);
  // The clip that was given a callback is not stopped when its two passes are over.
  EXPECT_TRUE(twice->isPlaying());

  auto live = FF::getMC("mov.hit");
  stage->addChild(live);
  Director::playOnceMC(live);
  frames(5);
  EXPECT_FALSE(live->parent());

  auto pool = make<BMCPool>();
  auto effect = pool->get("mov.hit");
  stage->addChild(effect);
  Director::playOnceBMCO(effect);
  frames(5);
  EXPECT_FALSE(effect->parent());
  EXPECT_FALSE(effect->isPlaying());
  effect->reset();  // a second reset changes nothing
  // After playing, the effect is back in its pool. If the second reset had stored it twice, both
  // of these calls would return it.
  EXPECT_EQ(pool->get("mov.hit"), effect);
  EXPECT_NE(pool->get("mov.hit"), effect);
}

TEST_F(FrameCache, BuildsNumbersFromDigitPictures) {
  auto number = make<BitNumber>(FF::getFC("ui.digits"), 2);
  // The digits are in a container inside the number, which is fetched anew for each check.
  auto digits = [&] { return std::static_pointer_cast<Container>(number->childAt(0)); };
  number->value(1203);
  ASSERT_EQ(digits()->childCount(), 4);
  // The digits 1, 2 and 0 are 11, 12 and 10 wide, and the gap is 2. The second digit thus starts
  // at 13, and the fourth at 33 + 6 = 39.
  EXPECT_EQ(digits()->childAt(1)->x, 11 + 2);
  EXPECT_EQ(digits()->childAt(3)->x, 11 + 12 + 10 + 3 * 2);
  EXPECT_EQ(digits()->childAt(3)->y, 3);
  number->align = "left";
  // Two digits of width 11 with a gap of 2 make 24, so their container moves to -24.
  number->value(11);
  EXPECT_EQ(digits()->x, -24) << "with this alignment, the number ends at x = 0";
  // A negative value is stored as 0 and shown as a single digit.
  number->value(-7);
  EXPECT_EQ(number->value(), 0);
  EXPECT_EQ(digits()->childCount(), 1);
  number->clean();
  number->clean();
  EXPECT_EQ(digits()->childCount(), 0);
}

TEST_F(FrameCache, SpritesRotateWithCachedPictures) {
  auto sprite = FF::getBS("mov.hit");
  sprite->rotation = 45;
  sprite->openRotationCacheMode("arrow");
  auto turned = FF::getFC("arrow_rtc");
  // Eighteen pictures for a full turn are 20 degrees apart. The index is rounded down: 45 / 20
  // gives picture 2, and -30, which is 330, gives 16 from 16.5.
  ASSERT_EQ(turned->length(), 18);
  // The cached picture is already turned, so the sprite's own rotation must be 0 or the angle
  // would apply twice.
  EXPECT_EQ(sprite->rotation, 0);
  EXPECT_EQ(sprite->bitmap->bitmap, turned->get(2)->bitmapData);
  sprite->rotationCache(-30);
  EXPECT_EQ(sprite->bitmap->bitmap, turned->get(16)->bitmapData);
  EXPECT_EQ(sprite->rotationCache(), -30);
  // The angle is brought back into one turn, 400 - 360 = 40, while -30 above was kept as it was.
  sprite->rotationCache(400);
  EXPECT_EQ(sprite->rotationCache(), 40);
  sprite->closeRotationCacheMode();
  EXPECT_FALSE(BitFactory::hasBitFrameCollector("arrow_rtc"));
}

TEST_F(FrameCache, TapsPassThroughTransparentPixels) {
  // The sprite below covers the same 30 x 30 area as the ring, so a tap through the hole still has
  // something to hit.
  auto below = make<VuSprite>();
  below->addChild(make<BitmapView>(make<Bitmap>(30, 30)));
  auto ring = FF::getBMS("img.ring");
  for (auto& node : {Ref<VuSprite>(below), Ref<VuSprite>(ring)}) {
    node->moveTo(100, 100);
    stage->addChild(node);
  }
  ring->addEventListener(PointerEvent::CLICK, on<&Ears::hear>(ears.get()));
  // At 100, the hole of the ring lies between 110 and 120. The point 115, 115 is inside it, and
  // 104, 115 is on the ring's left side.
  Tour::tapAt({115, 115});
  EXPECT_EQ(ears->heard, 0);
  Tour::tapAt({104, 115});
  EXPECT_EQ(ears->heard, 1);
  // Without the last argument, a point within the outline's rectangle counts as a hit. With true,
  // the pixel there must not be transparent.
  EXPECT_TRUE(ring->hitTestPoint(115, 115));
  EXPECT_FALSE(ring->hitTestPoint(115, 115, true));
}

TEST(BasePool, ReusesTheOldestObjectAfterResettingIt) {
  struct Cell : Object, IReset, IDispose {
    int resets = 0, disposed = 0;
    void reset() override { ++resets; }
    void dispose() override { ++disposed; }
  };
  auto pool = make<BasePool<Cell>>();
  auto one = pool->get(), two = pool->get();
  // The second drop of the same object is ignored: the pool's length stays 2, and the object is
  // reset once.
  for (auto& cell : {one, two, one}) pool->drop(cell);
  EXPECT_EQ(pool->length(), 2);
  EXPECT_EQ(one->resets, 1);
  EXPECT_EQ(pool->get(), one);
  // Only the object that is still in the pool is left to dispose of, as the other was handed out
  // just before.
  pool->dispose();
  EXPECT_EQ(two->disposed, 1);
  EXPECT_EQ(pool->length(), 0);
}
