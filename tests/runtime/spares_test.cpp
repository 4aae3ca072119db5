// The memory limit for pixels: which pixels are freed when the limit is exceeded, and which are never freed.
#include "runtime/pixels/spares.h"

#include <gtest/gtest.h>

#include "runtime/core/memory.h"
#include "runtime/pixels/rasters.h"
#include "runtime/pixels/workers.h"
#include "runtime/time/loop.h"

namespace {
constexpr size_t MB = 1 << 20, ONE = 4 * MB;  // MB: bytes; ONE: size of each disc

class SparesTest : public testing::Test {
 protected:
  // The order matters: time passes first so that pictures of earlier tests count as unused, then
  // they are freed, and only then is the remaining memory measured. The budget is raised by this
  // remainder, so held() can be compared with Spares::BUDGET directly. The discs differ in colour
  // and take about 4 MB each, 160 MB together.
  SparesTest() {
    Loop::stepFor(300);
    Spares::freeAll();
    before = pixelMemory;
    Spares::setBudget(before + Spares::BUDGET);
    for (int i = 0; i < 40; ++i) {
      auto drawing = std::make_shared<Drawing>();
      Outline disc;
      disc.path.ellipse(500, 500, 511, 511);
      disc.fill = Paint::solid(uint32_t(i));
      drawing->outlines = {disc};
      all.push_back(drawing);
    }
  }
  // The budget applies to the whole process, so later tests need the usual value back.
  ~SparesTest() override { Spares::setBudget(Spares::BUDGET); }

  void draw(size_t i) {
    Rasters::picture(all[i], 1, 1, true);
    finishBackgroundJobs();
  }
  // Asks by drawing: the memory stays the same if the picture was kept. A missing picture is drawn
  // by this and then takes up memory itself, so the first test asks for the freed disc last.
  bool isThere(size_t i) {
    size_t kept = Rasters::bytes();
    draw(i);
    return Rasters::bytes() == kept;
  }
  size_t held() const { return pixelMemory - before; }
  size_t before;
  std::vector<Ref<const Drawing>> all;
};
}  // namespace

TEST_F(SparesTest, FreesTheLeastRecentlyUsedPixelsFirst) {
  for (size_t i = 0; i < all.size(); ++i) {
    draw(i);
    // Disc 0 is the oldest but is used in every round, so disc 1 is the first to go.
    if (i > 0) draw(0);
    Loop::stepFor(300);
    ASSERT_LE(held(), Spares::BUDGET) << i;
  }
  EXPECT_GE(held(), 80 * MB) << "no more pixels are freed than necessary";
  EXPECT_TRUE(isThere(0)) << "the pixels were used all the time";
  EXPECT_TRUE(isThere(39));
  EXPECT_FALSE(isThere(1));
}

TEST_F(SparesTest, KeepsPixelsThatAreInUse) {
  for (int frame = 0; frame < 3; ++frame) {
    size_t kept = Rasters::bytes();
    for (size_t i = 0; i < all.size(); ++i) draw(i);
    // The first frame creates the pictures, so its value is taken after drawing. The later frames
    // compare with the value from before they drew.
    if (frame == 0) kept = Rasters::bytes();
    EXPECT_EQ(Rasters::bytes(), kept)
        << "nothing is drawn again in the same frame, although the memory is over its budget";
    Loop::step();
  }
  EXPECT_GE(held(), all.size() * ONE);
  Loop::stepFor(300);
  // The request for new pixels comes after the discs have become unused. Its own 4 MB are included
  // in held().
  Pixels needed(1000, 1000);
  EXPECT_LE(held(), Spares::BUDGET) << "the unused pixels are freed now";
}

TEST_F(SparesTest, Keeps32MegabytesWhenOtherPixelsFillTheBudget) {
  Pixels large(8000, 3200);  // 98 MB that can't be freed
  for (size_t i = 0; i < all.size(); ++i) {
    draw(i);
    Loop::stepFor(300);
  }
  // These are the last seven discs, 28 MB in total. Asking for them changes nothing as long as
  // each is there.
  for (size_t i = 33; i < 40; ++i) EXPECT_TRUE(isThere(i)) << i;
  EXPECT_LE(held(), large.memory() + Spares::ALWAYS + 2 * ONE);

  Loop::stepFor(300);
  Spares::freeAll();
  EXPECT_EQ(held(), large.memory()) << "all unused pixels are freed if the device is short of memory";
}
