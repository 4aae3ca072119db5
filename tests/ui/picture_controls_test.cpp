/*
 * Checks controls that show pictures and clips on a screen built from a small SVG. The fixture
 * writes pictures and art to storage, loads the art and creates a BoxUI from it, and the tests
 * then change its controls. Loads, visibility and playback take effect from frame to frame, so the
 * calls to Loop::step() are part of what is checked.
 */
#include "framework/frames/bit_factory.h"
#include "runtime/display/art.h"
#include "runtime/display/bitmap_view.h"
#include "runtime/system/file.h"
#include "support/headless.h"
#include "ui/controls/vu_9_grid.h"
#include "ui/controls/vu_img_container.h"
#include "ui/controls/vu_loop_mc.h"
#include "ui/controls/vu_movie.h"
#include "workshop/svg/svg_reader.h"

namespace {
struct BoxUI : UIComponent {  // a screen with one control of each kind
  using UIComponent::UIComponent;
  // The fields have the names of the ids in the SVG below, so both must be changed together.
  Ref<VuImgContainer> container_face;
  Ref<VuMovie> mc_spark;
  Ref<VuLoopMC> mc_glow;
  Ref<Vu9Grid> img_back;
  FIELDS(UIComponent, container_face, mc_spark, mc_glow, img_back)
};

class PictureControls : public Headless {
 protected:
  PictureControls() {
    // Makes the app folder the same as the storage folder. This comes first because the files
    // written below must end up where the loaders look for them.
    File::root("app", File::resolve("storage:/").systemPath());
    File::resolve("wide.png").write(encodePng(Bitmap(200, 100, true, 0xFFFF0000)));
    File::resolve("small.png").write(encodePng(Bitmap(20, 10, true, 0xFF0000FF)));
    File::resolve("art/test/ui.Box.svg").write(R"(<svg xmlns='http://www.w3.org/2000/svg'>
      <rect id='img_back' x='5' y='6' width='60' height='40' rx='10' slice='10' transform='translate(1 1)'/>
      <g id='container_face' transform='translate(100 50)'><rect width='80' height='80' fill-opacity='0'/>
        <g id='mc_waiting' length='8'><rect width='9' height='9' motion='1; 8 translate(30 0)'/></g></g>
      <g id='mc_spark' length='6' transform='translate(20 30) scale(2)'><rect width='5' height='5' motion='1; 6 translate(9 0)'/></g>
      <g id='mc_glow' length='6' transform='translate(7 8)'><rect width='5' height='5' motion='1; 6 translate(9 0)'/></g>
    </svg>)");
    // The art must be loaded before BoxUI asks for ui.Box.
    loadArtFolder("test", File::resolve("art/test").systemPath());
    ui = make<BoxUI>("ui.Box");
    stage->addChild(ui);
    Loop::step();
  }
  ~PictureControls() override { Art::unload("test"); }
  // Returns the top child, which is the picture once one has been loaded.
  Ref<Node> shown() const { return ui->container_face->childAt(ui->container_face->childCount() - 1); }
  Ref<BoxUI> ui;
};
}  // namespace

TEST_F(PictureControls, BoxesFitTheLatestPictureToTheirSize) {
  auto box = ui->container_face;
  box->setSize(80, 60);
  EXPECT_FALSE(box->mc_waiting->visible);
  box->loadNetImg("small.png");
  // Replaces the first request before a frame has passed. imgSrc() names the picture that is still
  // awaited and is empty once it is there.
  box->loadNetImg("wide.png", true, true, 5);
  EXPECT_EQ(box->imgSrc(), "wide.png");
  EXPECT_TRUE(box->mc_waiting->isPlaying());
  Loop::step();
  EXPECT_EQ(box->imgSrc(), "");
  EXPECT_FALSE(box->mc_waiting->visible);
  // The border of 5 leaves 70 x 50. The picture of 200 x 100 shrinks to 70 x 35 and is centred, at
  // y 5 + (50 - 35) / 2 = 12.5.
  EXPECT_EQ(shown()->bounds(box.get()), (Rect{5, 12.5, 70, 35}));
  Loop::step();
  EXPECT_EQ(std::static_pointer_cast<NetImg>(shown())->src(), "wide.png") << "the first load was cancelled";

  int children = box->childCount();
  box->sideModeH = 2;
  box->sideModeV = 1;
  box->loadNetBitImg("small.png");
  Loop::step();
  // Aligned to the right and the top: x is 80 - 20 = 60.
  EXPECT_EQ(shown()->bounds(box.get()), (Rect{60, 0, 20, 10})) << "small pictures aren't enlarged";
  EXPECT_EQ(box->childCount(), children);

  box->sideModeH = box->sideModeV = 0;
  box->alphaMode = true;
  box->fillNetBitImg("small.png", 4);  // already in the cache, so it is shown inside the call
  // Filling ignores the picture's proportions: 20 x 10 is stretched to the 72 x 52 inside a border
  // of 4. With alphaMode it starts invisible and fades in.
  EXPECT_EQ(shown()->bounds(box.get()), (Rect{4, 4, 72, 52}));
  EXPECT_EQ(shown()->alpha, 0);
  Tour::wait(600);
  EXPECT_EQ(shown()->alpha, 1);
  box->reset();
  EXPECT_EQ(box->childCount(), children - 1);
}

TEST_F(PictureControls, BackgroundsAddTheirBordersToTheContentSize) {
  auto back = ui->img_back;
  Rect was = back->bounds(ui.get());
  // The position adds the translation to x and y: 5 + 1 and 6 + 1.
  EXPECT_EQ(was, (Rect{6, 7, 60, 40}));
  // width() is the content without the two borders of 10, so 60 gives 40. Setting 100 therefore
  // makes the whole background 120 wide.
  EXPECT_EQ(back->width(), 40);
  back->width(100);
  back->height(10);
  EXPECT_EQ(back->width(), 100);
  EXPECT_EQ(back->bounds(ui.get()).width, 120);
  EXPECT_EQ(back->bounds(ui.get()).height, 30);
}

TEST_F(PictureControls, LoopingClipsPlayOnlyWhileVisible) {
  auto spark = ui->mc_spark;
  EXPECT_EQ(spark->totalFrames(), 6);
  spark->gotoAndStop(1);
  // The scale of 2 doubles the 5 x 5 square.
  EXPECT_EQ(spark->bounds(ui.get()), (Rect{20, 30, 10, 10}));
  Loop::step();
  EXPECT_EQ(spark->currentFrame(), 1);

  auto glow = ui->mc_glow;
  EXPECT_EQ(glow->x, 7);
  EXPECT_TRUE(glow->mc->isPlaying());
  glow->visible = false;
  Loop::step();
  EXPECT_FALSE(glow->mc->isPlaying());
  // A later frame, so that a restart can be told from simply playing on.
  glow->mc->gotoAndStop(4);
  glow->visible = true;
  Loop::step();
  EXPECT_TRUE(glow->mc->isPlaying());
  EXPECT_LT(glow->mc->currentFrame(), 3) << "the clip starts again from its first frame";
  stage->removeChild(ui);
  // Leaving the stage stops the clip at once, without waiting for a frame as hiding does.
  EXPECT_FALSE(glow->mc->isPlaying());
}
