/*
 * Encodes small pictures, decodes them again and compares colours: exactly for the lossless forms,
 * within a tolerance for the others. Opening a picture without decoding it is tested as well. The
 * remaining tests cut, falsify or randomly change encoded files, and expect either no picture or a
 * usable one, with a single log line for a refused file.
 */
#include <gtest/gtest.h>
// clang-format off
#include <cstdio>  // jpeglib.h needs it
#include <jpeglib.h>
// clang-format on

#include <chrono>
#include <random>

#include "runtime/pixels/bitmap.h"
#include "support/log_lines.h"

namespace {
// Writes a picture with constant red 200, green that rises by 4 per row and no blue. The constant
// red gives the tests a value to look for after lossy compression.
std::string jpeg(int width, int height, bool progressive) {
  jpeg_compress_struct out{};
  jpeg_error_mgr errors{};
  out.err = jpeg_std_error(&errors);
  jpeg_create_compress(&out);
  unsigned char* bytes = nullptr;
  unsigned long size = 0;
  // The library allocates the memory and doesn't release it when the compressor is destroyed. That
  // is why the bytes are copied into the string before free.
  jpeg_mem_dest(&out, &bytes, &size);
  out.image_width = JDIMENSION(width), out.image_height = JDIMENSION(height);
  out.input_components = 3, out.in_color_space = JCS_RGB;
  // Chooses its settings by the input colour space, so that has to be set before.
  jpeg_set_defaults(&out);
  if (progressive) jpeg_simple_progression(&out);
  jpeg_start_compress(&out, TRUE);
  std::vector<unsigned char> row(size_t(width) * 3);
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) row[size_t(x) * 3] = 200, row[size_t(x) * 3 + 1] = (unsigned char)(y * 4);
    JSAMPROW at = row.data();
    jpeg_write_scanlines(&out, &at, 1);
  }
  jpeg_finish_compress(&out);
  jpeg_destroy_compress(&out);
  std::string all(reinterpret_cast<char*>(bytes), size);
  free(bytes);
  return all;
}

// Records the log and keeps it off the screen.
struct Reader : LogLines {
  // Googletest allows one capture of stderr at a time, so a Reader must be gone before the next
  // one is made.
  Reader() { testing::internal::CaptureStderr(); }
  ~Reader() { testing::internal::GetCapturedStderr(); }
};
}  // namespace

TEST(Pictures, EncodedFilesKeepSizeAndColours) {
  Bitmap picture(3, 2, true, 0);
  picture.pixel(0, 0, 0xFF102030);
  picture.pixel(2, 1, 0x80FF0000);
  for (auto& file : {encodePng(picture), encodeWebp(picture, true)}) {
    auto back = decodePicture(file, "test.png");
    ASSERT_TRUE(back);
    EXPECT_TRUE(back->equals(picture));
  }
  // 35 × 21 stored pixels at a scale of 1.75 give a picture of 20 × 12. The fill covers its left
  // half: 5, 5 is coloured and 15, 5 stays transparent.
  Bitmap half(std::make_shared<Pixels>(35, 21), 1.75);
  half.fill({0, 0, 10, 12}, 0xFFE03020);
  for (auto& file : {encodePng(half), encodeWebp(half), encodeWebp(half, true)}) {
    auto fine = decodePicture(file, "fine.png");
    ASSERT_TRUE(fine);
    EXPECT_EQ(fine->width(), 20);
    EXPECT_NEAR(fine->pixel(5, 5) >> 16 & 255, 0xE0, 3);
    EXPECT_EQ(fine->pixel(15, 5), 0u) << "scaling must not colour transparent pixels";
  }
}

TEST(Pictures, DecodesAnOpenedPictureOnlyWhenPixelsAreNeeded) {
  Bitmap half(std::make_shared<Pixels>(35, 21), 1.75);
  half.fill({0, 0, 20, 12}, 0xFFE03020);
  for (auto& file : {encodePng(half), encodeWebp(half, true)}) {
    int reads = 0;
    // The callback counts how often the picture is really decoded. Width and height must be known
    // without it, and the first pixel may call it at most once.
    auto opened = openPicture(file, "half.png", [&] { return ++reads, decodePicture(file, "half.png"); });
    ASSERT_TRUE(opened);
    EXPECT_EQ(opened->width(), 20);
    EXPECT_EQ(opened->height(), 12);
    EXPECT_EQ(reads, 0);
    EXPECT_EQ(opened->pixel(5, 5), 0xFFE03020);
    EXPECT_LE(reads, 1);
  }
  EXPECT_FALSE(openPicture("no picture", "text", {}));
}

TEST(Pictures, CompressedGradientsHaveNoVisibleSteps) {
  constexpr int SIDE = 480, ROOF = 340;
  auto sky = [](int x, int y, int shift) {
    double glow = 40 * std::exp(-(x * x + y * y) / 90000.0);
    return shift == 16 ? 120 + y * 0.08 + glow : shift == 8 ? 190 + y * 0.05 + glow : 238 + glow / 4;
  };
  Bitmap picture(SIDE, SIDE);
  for (int y = 0; y < SIDE; ++y)
    for (int x = 0; x < SIDE; ++x) {
      uint32_t colour = 0xFF000000;
      for (int shift : {0, 8, 16}) colour |= uint32_t(std::lround(sky(x, y, shift))) << shift;
      // Draws a dark diagonal line where x + y is from 680 to 687. The squares compared below
      // reach x + y = 566 at most, so the line doesn't disturb them; the last check looks at 340,
      // 344, in the middle of it.
      picture.pixel(x, y, x + y >= 2 * ROOF && x + y < 2 * ROOF + 8 ? 0xFF4A2E1A : colour);
    }
  auto back = decodePicture(encodeWebp(picture), "sky.jpg");
  ASSERT_TRUE(back);
  // Size of the squares whose average colour is compared: the eye doesn't resolve single pixels.
  constexpr int SEEN = 5;
  double worst = 0;
  for (int y = 24; y < 280; y += SEEN)
    for (int x = 24; x < 280; x += SEEN)
      for (int shift : {0, 8, 16}) {
        // Sums the differences with their sign, so fine noise cancels out within a square of 25
        // pixels, while a visible step shifts the whole average.
        double off = 0;
        for (int i = 0; i < SEEN * SEEN; ++i)
          off += int(back->pixel(x + i % SEEN, y + i / SEEN) >> shift & 255) - sky(x + i % SEEN, y + i / SEEN, shift);
        worst = std::max(worst, std::abs(off) / SEEN / SEEN);
      }
  EXPECT_LT(worst, 2);
  EXPECT_NEAR(back->pixel(ROOF, ROOF + 4) >> 8 & 255, 0x2E, 12) << "outlines stay sharp";
}

TEST(Pictures, DamagedFilesGiveNoPictureAndOneLogLine) {
  // The format is read from the content, not from the name.
  auto photo = decodePicture(jpeg(40, 30, false), "photo named.png");
  ASSERT_TRUE(photo);
  EXPECT_EQ(photo->width(), 40);
  EXPECT_NEAR(photo->pixel(20, 20) >> 16 & 255, 200, 6);

  auto png = encodePng(Bitmap(30, 20)), jpg = jpeg(40, 30, false), webp = encodeWebp(*photo);
  auto huge = png;
  // The width begins at byte 16, after the signature, length and type. Its second byte counts
  // 65,536 each: 0x30 gives 48 × 65,536 = 3,145,728.
  huge[17] = char(0x30);  // in the header: a width of 3 million pixels
  auto deep = jpg;
  // Skips the two marker bytes, two bytes of length and one of precision. Height and width follow
  // with two bytes each.
  size_t size = jpg.find("\xFF\xC0") + 5;
  for (size_t i = 0; i < 4; ++i) deep[size + i] = char(0x3E);  // 15,934 × 15,934 pixels
  for (auto& [name, data] :
       std::initializer_list<std::pair<const char*, std::string>>{{"empty", ""},
                                                                  {"text", "<html>404</html>"},
                                                                  {"half a PNG", png.substr(0, png.size() / 2)},
                                                                  {"half a JPEG", jpg.substr(0, jpg.size() * 2 / 3)},
                                                                  {"half a WebP", webp.substr(0, webp.size() / 2)},
                                                                  {"a JPEG's first bytes", "\xFF\xD8\xFF nonsense"},
                                                                  {"a huge PNG", huge},
                                                                  {"a huge JPEG", deep}}) {
    Reader reader;
    EXPECT_FALSE(decodePicture(data, name)) << name;
    EXPECT_EQ(reader.lines.size(), 1u) << name;
  }
}

TEST(Pictures, DamagedFilesDontCrashTheDecoders) {
  Bitmap drawing(24, 24, true, 0x80406080);
  std::string files[] = {encodePng(drawing), jpeg(32, 24, false), jpeg(32, 24, true), encodeWebp(drawing),
                         encodeWebp(drawing, true)};
  std::minstd_rand next(7);
  Reader reader;
  // Ends after two seconds at the latest, so slow machines make fewer turns. The fixed seed keeps
  // the sequence of changes the same.
  auto end = std::chrono::steady_clock::now() + std::chrono::seconds(2);
  for (int turn = 0; turn < 20000 && std::chrono::steady_clock::now() < end; ++turn) {
    auto data = files[turn % 5];
    for (int changes = 1 + int(next() % 5); changes > 0; --changes) {
      size_t at = next() % data.size();
      switch (next() / 16 % 4) {
        case 0:
          data[at] = char(next());
          break;
        case 1:
          // The shift binds more tightly than the exclusive or, so this flips a single bit.
          data[at] = char(data[at] ^ 1 << next() % 8);
          break;
        case 2:
          data.erase(at, next() % 9);
          break;
        default:
          data.insert(at, data.substr(next() % data.size(), next() % 30));
      }
    }
    auto picture = decodePicture(data, "damaged");
    // Some changes leave a file readable, so a picture is allowed, but not an empty one.
    EXPECT_TRUE(!picture || picture->width() * picture->height() > 0);
  }
}
