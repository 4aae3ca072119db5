// Draws frames with many sprites.
#include <cstdlib>

#include "bench/bench.h"
#include "runtime/display/bitmap_view.h"

namespace {
// Returns a round sprite with soft edges. Like most art, it is opaque inside and transparent in the corners.
Ref<Bitmap> ball(int side) {
  auto pixels = std::make_shared<Pixels>(side, side);
  for (int y = 0; y < side; ++y)
    for (int x = 0; x < side; ++x) {
      // Measures from the centre of the pixel, hence the 0.5, so that the ball is symmetrical for
      // even sides too.
      double away = std::hypot(x + 0.5 - side / 2.0, y + 0.5 - side / 2.0);
      // The edge fades over one pixel. With side 100, alpha is 255 up to a distance of 48, 127 at
      // 48.5, and 0 from 49 on.
      auto a = uint32_t(255 * std::clamp(side / 2.0 - 1 - away, 0.0, 1.0));
      // The colours are multiplied by alpha, so none of them exceeds it. In an opaque pixel at x
      // 50 of 100, red is 127.
      pixels->row(y)[x] =
          a << 24 | a * uint32_t(x) / uint32_t(side) << 16 | a * uint32_t(y) / uint32_t(side) << 8 | a / 2;
    }
  pixels->changed();
  return make<Bitmap>(pixels);
}

// A crowd of sprites that share one bitmap, with the draw list they are recorded in. place() moves
// them and draw() records and shows them, so a scene can measure drawing with or without movement.
struct Sprites {
  Ref<Container> top = make<Container>();
  std::vector<Ref<BitmapView>> all;
  int width, height;
  DrawList list;
  double time = 0;

  Sprites(int count, int side, int width, int height) : width(width), height(height) {
    auto picture = ball(side);
    for (int i = 0; i < count; ++i) {
      all.push_back(make<BitmapView>(picture, "auto", true));
      top->addChild(all.back());
    }
  }
  void place() {
    ++time;
    for (size_t i = 0; i < all.size(); ++i) {
      // The factor 1.7 gives each sprite its own phase. On a width of 1136, x stays between about
      // 47 and 1069 and changes by at most about 5 per frame.
      all[i]->x = width * (0.5 + 0.45 * std::sin(double(i) * 1.7 + time * 0.01)) - 10;
      all[i]->y = height * (0.5 + 0.45 * std::cos(double(i) * 2.3 + time * 0.013)) - 10;
    }
  }
  void draw() {
    // The list is kept between frames, so it must be emptied or the sprites of the previous frame
    // would be drawn again.
    list.clear();
    top->draw(list, {{}, {}, {0, 0, width, height}});
    showList(list, width, height);
  }
};
}  // namespace

BENCH(sprites300) {
  auto s = std::make_shared<Sprites>(300, 100, 1136, 640);
  for (size_t i = 0; i < s->all.size(); ++i) {
    // Gives each sprite a different tint, from 0.2 for the first to 0.499 for the last.
    s->all[i]->colour(ColourTransform{.a = 0.9f} * ColourTransform::tint(0xFF8000, 0.2 + 0.001 * double(i)));
    // Sizes repeat every ten sprites, from 0.8 to 1.16.
    s->all[i]->scaleX = s->all[i]->scaleY = 0.8 + 0.4 * double(i % 10) / 10;
  }
  return [s] {
    s->place();
    for (auto& one : s->all) one->rotation += 1;
    s->draw();
  };
}

BENCH(nodes5000) {
  auto s = std::make_shared<Sprites>(5000, 32, 1280, 720);
  return [s] { s->place(), s->draw(); };
}

BENCH(nodes20000) {
  auto s = std::make_shared<Sprites>(20000, 4, 1280, 720);
  return [s] { s->place(), s->draw(); };
}

BENCH(unchanged5000) {
  auto s = std::make_shared<Sprites>(5000, 32, 1280, 720);
  // Places the sprites once. Without this they would all lie at the same point, as the frame
  // function doesn't move them.
  s->place();
  return [s] { s->draw(); };
}

BENCH(one_of5000) {  // only one sprite moves
  auto s = std::make_shared<Sprites>(5000, 32, 1280, 720);
  s->place();
  return [s] { s->all[2500]->x += 0.7, s->draw(); };
}
