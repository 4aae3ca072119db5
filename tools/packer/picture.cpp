#include "packer/picture.h"

#include "runtime/pixels/bitmap.h"

// Pixels a design pixel. Small pictures are often shown enlarged; large ones suit a phone of 1080 × 2340.
constexpr double FINE = 2, FINE_LARGE = 1.75;
constexpr double LARGE = 300 * 300;  // design pixels
constexpr double SMALL = 200'000;    // pixels; larger ones are pictures, and trying both ways would take long

std::string pictureOf(const Ref<Node>& node, const Rect& box) {
  double density = box.width * box.height > LARGE ? FINE_LARGE : FINE;
  auto pixels = std::make_shared<Pixels>(int(std::ceil(box.width * density)), int(std::ceil(box.height * density)));
  Bitmap picture(pixels, density);
  picture.draw(node, {1, 0, 0, 1, -box.x, -box.y}, true);
  auto file = encodeWebp(picture);
  if (double(pixels->width) * pixels->height > SMALL) return file;
  // Lettering and signs are to be sharp, and are hardly larger then.
  auto flat = encodeWebp(picture, true);
  return double(flat.size()) <= double(file.size()) * 1.25 ? flat : file;
}
