#include "packer/picture.h"

#include "runtime/bitmap.h"

// Pixels a design pixel. Small pictures are often shown enlarged; large ones suit a phone of 1080 × 2340.
constexpr double FINE = 2, FINE_LARGE = 1.75;
constexpr double LARGE = 300 * 300;  // design pixels

std::string pictureOf(const Ref<Node>& node, const Rect& box) {
  double density = box.width * box.height > LARGE ? FINE_LARGE : FINE;
  auto pixels = std::make_shared<Pixels>(int(std::ceil(box.width * density)), int(std::ceil(box.height * density)));
  Bitmap picture(pixels, density);
  picture.draw(node, {1, 0, 0, 1, -box.x, -box.y}, true);
  return encodePng(picture);
}
