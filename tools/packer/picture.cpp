#include "packer/picture.h"

#include "runtime/pixels/bitmap.h"

// Pixels per design pixel. Small pictures have more, because they are often enlarged. The value for large ones suits a
// phone with 1080 × 2340 pixels.
constexpr double FINE = 2, FINE_LARGE = 1.75;
constexpr double LARGE = 300 * 300;  // design pixels
constexpr double SMALL = 200'000;    // pixels; for larger pictures, trying both encodings would take too long

std::string pictureOf(const Ref<Node>& node, const Rect& box) {
  double density = box.width * box.height > LARGE ? FINE_LARGE : FINE;
  auto pixels = std::make_shared<Pixels>(int(std::ceil(box.width * density)), int(std::ceil(box.height * density)));
  Bitmap picture(pixels, density);
  picture.draw(node, {1, 0, 0, 1, -box.x, -box.y}, true);
  auto file = encodeWebp(picture);
  if (double(pixels->width) * pixels->height > SMALL) return file;
  // Texts and icons should be sharp. For them, the flat encoding isn't much larger.
  auto flat = encodeWebp(picture, true);
  return double(flat.size()) <= double(file.size()) * 1.25 ? flat : file;
}
