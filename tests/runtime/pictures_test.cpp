#include <gtest/gtest.h>

#include "runtime/bitmap.h"

TEST(Pictures, PngKeepsWhatItWasGiven) {
  Bitmap picture(3, 2, true, 0);
  picture.pixel(0, 0, 0xFF102030);
  picture.pixel(2, 1, 0x80FF0000);
  auto png = encodePng(picture);
  auto back = decodePicture(png, "test.png");
  ASSERT_TRUE(back);
  EXPECT_TRUE(back->equals(picture));
  auto fine = decodePicture(encodePng(Bitmap(std::make_shared<Pixels>(30, 20), 2)), "fine.png");
  ASSERT_TRUE(fine);
  EXPECT_EQ(fine->width(), 15);
  testing::internal::CaptureStderr();
  for (size_t i = 8; i < png.size(); ++i) {
    auto broken = png;
    broken[i] = char(broken[i] + 1);
    decodePicture(broken, "broken.png");
  }
  testing::internal::GetCapturedStderr();
  EXPECT_FALSE(decodePicture(png.substr(0, 40), "half.png"));
  EXPECT_FALSE(decodePicture("\xFF\xD8\xFF nonsense", "bad.jpg"));
  EXPECT_FALSE(decodePicture("", "empty"));
}
