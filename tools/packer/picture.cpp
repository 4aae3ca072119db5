#include "packer/picture.h"

#include "runtime/pixels/bitmap.h"

// Pixels per design pixel. Small pictures have more, because they are often enlarged. The value for large ones suits a
// phone with 1080 × 2340 pixels.
constexpr double FINE = 2, FINE_LARGE = 1.75;
constexpr double LARGE = 300 * 300;  // design pixels
// Pictures with more pixels than this only get the normal encoding. Trying the flat encoding, too, would take too long.
constexpr double SMALL = 200'000;

std::string pictureOf(const Ref<Node>& node, const Rect& box) {
  double density = box.width * box.height > LARGE ? FINE_LARGE : FINE;
  auto pixels = std::make_shared<Pixels>(int(std::ceil(box.width * density)), int(std::ceil(box.height * density)));
  Bitmap picture(pixels, density);
  picture.draw(node, {1, 0, 0, 1, -box.x, -box.y}, true);
  auto file = encodeWebp(picture);
  if (double(pixels->width) * pixels->height > SMALL) return file;
  // The flat encoding doesn't blur outlines. It is used if the file isn't much larger, as for most texts and icons.
  auto flat = encodeWebp(picture, true);
  return double(flat.size()) <= double(file.size()) * 1.25 ? flat : file;
}
