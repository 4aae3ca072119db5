/*
 * Loads pictures from files and checks their size, sharing, memory and replacement, as well as
 * stretching bitmaps and lines. A display requests a path, BitFactory keeps one bitmap for all
 * displays of that path, and COMPLETE tells when the request is done. Most loads finish in a later
 * display frame, so the tests step the loop before they look at the result. Freeing a shared
 * bitmap therefore affects each display that uses it.
 */
#include "framework/display/img_line.h"
#include "framework/display/scale9_grid.h"
#include "framework/frames/bit_factory.h"
#include "framework/frames/net_bit_img.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/system/file.h"
#include "runtime/system/loader.h"
#include "runtime/text/text_field.h"
#include "support/headless.h"

namespace {
struct LoadEars : Object {
  int heard = 0;
  void hear() { ++heard; }
};

class Pictures : public Headless {
 protected:
  Pictures() {
    // Relative paths such as data/red.png are looked up in the app root, which is moved to the
    // storage of the test.
    File::root("app", File::resolve("storage:/").systemPath());
    red = encodePng(Bitmap(20, 10, true, 0xFFFF0000));
    File::resolve("data/red.png").write(red);
    // This file is a PNG, too. Its name must not matter, because the format is read from the content.
    File::resolve("data/blue.jpg").write(encodePng(Bitmap(8, 8, true, 0xFF0000FF)));
  }
  // These hooks are static and would otherwise replace paths in the tests that follow.
  ~Pictures() override { NetImg::globalImgSrcHack = NetImg::translate = nullptr; }
  template <class T>
  Ref<T> heard(Ref<T> img) {
    // The listener has to be added before the loop steps, or the event of the first load would be
    // missed.
    img->addEventListener(Event::COMPLETE, on<&LoadEars::hear>(ears.get()));
    return img;
  }
  std::string red;
  Ref<LoadEars> ears = make<LoadEars>();
};
}  // namespace

TEST_F(Pictures, ShowFilesAtTheirOwnOrAForcedSize) {
  // A size of 0 means the picture's own size: the width becomes 20 after loading, while the height
  // is forced to 120.
  auto img = heard(make<NetImg>("data/red.png", 0, 120));
  EXPECT_FALSE(img->loaded());
  EXPECT_EQ(img->height(), 120) << "the forced size applies before the picture is loaded";
  Loop::step();
  EXPECT_TRUE(img->loaded());
  EXPECT_EQ(ears->heard, 1);
  EXPECT_EQ(img->width(), 20);
  stage->addChild(img);
  EXPECT_EQ(stage->picture()->pixel(10, 119), 0xFFFF0000);
  // Drops the forced size and reports COMPLETE once more.
  img->reset();
  EXPECT_EQ(img->height(), 10);
  EXPECT_EQ(ears->heard, 2);
  img->src("data/blue.jpg");
  EXPECT_FALSE(img->loaded());
  Loop::step();
  EXPECT_EQ(img->width(), 8);
}

TEST_F(Pictures, AreDecodedOnceForAllDisplays) {
  // Both displays request the path before it is loaded, and each still gets its own event.
  auto one = heard(make<NetBitImg>("data/red.png")), two = heard(make<NetBitImg>("data/red.png"));
  Loop::step();
  EXPECT_EQ(ears->heard, 2);
  auto shared = BitFactory::createBitmapData("data/red.png");
  ASSERT_TRUE(shared);
  auto bitmap = [](const Ref<NetBitImg>& img) {
    // The picture is the last child of its display.
    return std::static_pointer_cast<BitmapView>(img->childAt(img->childCount() - 1))->bitmap;
  };
  EXPECT_EQ(bitmap(one), shared);
  EXPECT_EQ(bitmap(two), shared);

  auto third = heard(make<NetBitImg>());
  third->load("data/red.png");
  EXPECT_EQ(ears->heard, 3) << "a cached picture is reported inside the call";
  // Even for a cached picture, loadDelay waits for the next display frame before it reports.
  third->loadDelay("data/red.png");
  EXPECT_EQ(ears->heard, 3);
  Loop::step();
  EXPECT_EQ(ears->heard, 4);
  third->load("data/blue.jpg");
  Loop::step();
  EXPECT_EQ(third->width(), 8) << "the new picture replaces the first";
  EXPECT_EQ(third->childCount(), 1);

  // The pixels are freed for all displays of the path, so the second one becomes empty as well.
  one->unloadMapping();
  EXPECT_EQ(two->width(), 0);

  ears->heard = 0;
  third->loadDelay("data/blue.jpg");
  third->unloadMapping();
  Loop::stepFor(100);
  EXPECT_EQ(ears->heard, 1) << "the load is reported, although its pixels were freed before";
}

TEST_F(Pictures, FreeOldPixelsWhileTheyArentShown) {
  Loop::stepFor(300);
  std::vector<Ref<NetBitImg>> all;  // keeps the pictures alive, as closed screens do
  // A size of 0 means that the bitmap is still known under its path, but its pixels are freed.
  auto memory = [&](size_t which) { return BitFactory::createBitmapData(all[which]->src())->memory(); };
  for (auto path :
       {"data/seen.png", "data/old.png", "data/a.png", "data/b.png", "data/c.png", "data/d.png", "data/new.png"}) {
    File::resolve(path).write(encodePng(Bitmap(2000, 1800, true, 0xFF00FF00)));  // 14 MB each
    all.push_back(make<NetBitImg>(path));
    stage->addChild(all[0]);
    // The first picture is drawn in each of these frames and so stays in use, while the second is
    // not drawn and becomes the oldest. Seven pictures would need about 100 MB together.
    for (int frame = 0; frame < 20; ++frame) {
      Loop::step();
      stage->picture();
    }
  }
  EXPECT_GT(memory(0), 0u);
  EXPECT_EQ(memory(1), 0u);
  EXPECT_GT(memory(6), 0u);
  // The size is still known without the pixels, so layouts don't change. Drawing the picture below
  // brings its pixels back.
  EXPECT_EQ(all[1]->width(), 2000);
  stage->removeChild(all[0]);
  stage->addChild(all[1]);
  EXPECT_EQ(stage->picture()->pixel(10, 10), 0xFF00FF00);
}

TEST_F(Pictures, ShowACrossForMissingOrDamagedFiles) {
  for (bool tip : {true, false}) {
    auto img = heard(make<NetBitImg>("data/none.png", 0, 30, tip));
    Loop::step();
    EXPECT_FALSE(img->loaded());
    // The last constructor argument decides whether a failed load shows a cross or leaves the
    // display empty.
    ASSERT_EQ(img->childCount(), tip ? 1 : 0);
    if (!tip) continue;
    auto cross = std::static_pointer_cast<TextField>(img->childAt(0));
    EXPECT_EQ(cross->text(), "×");
    // The cross is 50 wide by default, and the forced height of 30 applies to it, too.
    EXPECT_EQ(cross->width(), 50);
    EXPECT_EQ(cross->height(), 30);
    img->load("data/red.png");
    Loop::step();
    EXPECT_EQ(img->childCount(), 1) << "the cross for the missing picture was removed";
    BitFactory::removeBitmapDataMapping("data/red.png");
  }
  // Failed loads also report COMPLETE: one for each of the two missing pictures, and one for the
  // red picture.
  EXPECT_EQ(ears->heard, 3);

  auto whole = encodeWebp(Bitmap(64, 32, true, 0xFFFF0000));
  File::resolve("data/cut.webp").write(whole.substr(0, whole.size() / 2));
  auto cut = make<NetBitImg>();
  cut->loadNow("data/cut.webp");
  Loop::step();
  EXPECT_EQ(cut->width(), 50) << "the size of the cross, not that of the damaged picture";
}

TEST_F(Pictures, ReadDisguisedFilesAndReplacedPaths) {
  // A disguised PNG lacks its signature of 8 bytes and its closing chunk of 12, hence the 20 bytes
  // less. Before the image data are 24 bytes of filler, the marker and 6 more bytes. The decoder
  // must put both missing parts back to give exactly the original.
  std::string hidden = std::string(24, 'x') + std::string(NetImg::HIDDEN_PNG) + "??????" +
                       red.substr(8, red.size() - 20) + std::string(12, 'y');
  EXPECT_EQ(NetImg::defaultDecodeBytes(hidden), red);
  // An empty result means that the bytes are not disguised, which holds for an ordinary PNG and
  // for input that is too short.
  EXPECT_EQ(NetImg::defaultDecodeBytes(red), "");
  EXPECT_EQ(NetImg::defaultDecodeBytes("short"), "");
  std::string photo = "\xFF\xD8" + std::string(40, 'p') + "\xFF\xD9";
  std::string hiddenPhoto =
      std::string(24, 'x') + std::string(NetImg::HIDDEN_JPEG) + "......" + std::string(40, 'p') + "..";
  EXPECT_EQ(NetImg::defaultDecodeBytes(hiddenPhoto + std::string(10, 'z')), photo + std::string(10, 'z'));

  File::resolve("secret/7.dat").write(hidden);
  NetImg::globalImgSrcHack = [](auto& path) { return path == "card.png" ? "/secret/7.dat" : path; };
  auto img = make<NetImg>("card.png", 0, 0, true, 1);
  Loop::step();
  EXPECT_EQ(img->width(), 20);
  // The display keeps the path it was given, not the one that the hook returned.
  EXPECT_EQ(img->src(), "card.png");
  EXPECT_EQ(NetImg::defaultGetBytes("../../etc/passwd"), "");

  NetImg::translate = [](auto& path) { return path == "sign.png" ? "data/red.png" : path; };
  auto sign = make<NetBitImg>();
  // loadNow finishes within the call, so the width is known without stepping the loop.
  sign->loadNow("sign.png");
  EXPECT_EQ(sign->width(), 20);
}

TEST_F(Pictures, StretchAsNineSlicesAndLines) {
  auto source = make<Bitmap>(30, 30, true, 0xFF00FF00);
  source->fill({10, 10, 10, 10}, 0xFFFF0000);
  source->fill({0, 0, 10, 10}, 0xFF0000FF);
  // The rectangle is the part that stretches. At 100 x 40, the edges stay 10 wide, and the red
  // middle grows to x = 10 to 89 and y = 10 to 29. The pixels below are taken on both sides of
  // these borders.
  auto grid = make<Scale9Grid>(source, Rect{10, 10, 10, 10});
  grid->setSize(100, 40);
  auto drawn = make<Bitmap>(100, 40, true, 0);
  drawn->draw(grid);
  EXPECT_EQ(drawn->pixel(9, 9), 0xFF0000FF);
  EXPECT_EQ(drawn->pixel(10, 9), 0xFF00FF00);
  EXPECT_EQ(drawn->pixel(10, 10), 0xFFFF0000);
  EXPECT_EQ(drawn->pixel(89, 29), 0xFFFF0000);
  EXPECT_EQ(drawn->pixel(90, 30), 0xFF00FF00);
  EXPECT_EQ(drawn->pixel(99, 39), 0xFF00FF00);
  grid->width(10);  // narrower than its two edges
  EXPECT_EQ(grid->bounds(grid.get()), (Rect{0, 0, 10, 40}));

  auto line = make<ImgLine>(make<BitmapView>(make<Bitmap>(10, 2)));
  // The line runs from its origin to 30, 40. Its length is 50 by Pythagoras, so the picture of
  // width 10 is stretched five times, and its angle is atan(40 / 30) = 53.13 degrees.
  line->setByPoint(30, 40);
  EXPECT_NEAR(line->rotation, 53.13, 0.01);
  EXPECT_NEAR(line->img->width(), 50, 1e-6);
  EXPECT_NEAR(line->img->scaleY, 0.6, 1e-6);
}
