#include "packer/picture.h"

#include "runtime/bitmap.h"

constexpr double FINE = 2;           // pixels a design pixel, for sharp pictures on fine screens;
constexpr double LARGE = 300 * 300;  // above that many design pixels, one is enough

std::string pictureOf(const Ref<Node>& node, const Rect& box) {
  double density = box.width * box.height > LARGE ? 1 : FINE;
  auto pixels = std::make_shared<Pixels>(int(std::ceil(box.width * density)), int(std::ceil(box.height * density)));
  Bitmap picture(pixels, density);
  picture.draw(node, {1, 0, 0, 1, -box.x, -box.y}, true);
  return encodePng(picture);
}
