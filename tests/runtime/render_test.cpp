/*
 * Draws lists of pictures with the CPU and compares the results with a second way to get them: the
 * same list in small pieces, a floating-point calculation, areas known in advance, a fresh Canvas,
 * or the GPU. Scene supplies the pictures and random lists for the tests that need variety, and a
 * fixed seed makes a failure repeatable. Where both sides come from the CPU renderer, they must
 * agree to the last bit; the calculation and the GPU get a tolerance.
 */
#include "runtime/pixels/render.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <gtest/gtest.h>

#include <random>

#include "runtime/display/gpu_renderer.h"
#include "runtime/pixels/canvas.h"
#include "support/driver_leaks.h"

namespace {
constexpr int WIDTH = 150, HEIGHT = 190;

// Makes a picture with valid premultiplied colours. It is so smooth that a shift by part of a pixel changes little.
Pixels picture(int width, int height, bool opaque) {
  Pixels p(width, height);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      // Alpha stays between 7 and 247 in pictures that aren't opaque. It is never 0, so the
      // accuracy test can divide by it.
      uint32_t a = opaque ? 255 : uint32_t(127 + 120 * std::sin(x * 0.2 + y * 0.1));
      auto part = [&](double wave) { return uint32_t(double(a) * (0.5 + 0.5 * std::sin(wave))); };
      p.row(y)[x] = a << 24 | part(x * 0.1) << 16 | part(y * 0.15) << 8 | part((x + y) * 0.05);
    }
  p.changed();
  return p;
}

struct Scene {
  std::vector<Pixels> pictures;
  DrawList list;
  Scene() {
    for (auto [w, h] : {std::pair(1, 1), {2, 3}, {4, 4}, {33, 7}, {64, 64}, {90, 31}})
      for (bool opaque : {false, true}) pictures.push_back(picture(w, h, opaque));
  }
  // Adds items that cover the renderer's separate cases: unturned, mirrored, scaled and turned,
  // each with or without a clip, a colour change, a cut-out part and smoothing. Positions begin at
  // -40, so many items cross the border of the target.
  void random(uint32_t seed, int count) {
    std::minstd_rand next(seed);
    auto real = [&](double from, double to) { return from + (to - from) * double(next() % 10000) / 10000; };
    auto any = [&](int count) { return int(next() / 7 % uint32_t(count)); };
    for (int i = 0; i < count; ++i) {
      Pose pose{{1, 0, 0, 1, real(-40, WIDTH), real(-40, HEIGHT)}, {}, {0, 0, WIDTH, HEIGHT}};
      // Left and top are from 0 to 89, right and bottom from 60 to 149. The clip may thus be empty
      // or reversed, such as 80 to 60, and then nothing may be drawn.
      if (any(4) == 0) pose.clip = {any(90), any(90), 60 + any(90), 60 + any(90)};
      if (int how = any(4); how == 1) {
        pose.matrix.a = -1;
      } else if (how > 1) {
        // Both scales may be negative, so mirrored pictures also occur turned and enlarged.
        double turn = how == 2 ? 0 : real(-4, 4), sx = real(-2, 3), sy = real(-2, 3);
        pose.matrix.a = sx * std::cos(turn), pose.matrix.b = sx * std::sin(turn);
        pose.matrix.c = -sy * std::sin(turn), pose.matrix.d = sy * std::cos(turn);
      }
      // Some entries leave the valid range on purpose: alpha times 1.5 can exceed 255, and an
      // offset of -60 takes faint pixels below 0. The draw below must use the number of entries.
      ColourTransform colours[] = {{},
                                   {.a = 0.5f},
                                   {.r = 0.3f, .a = 0.8f},
                                   ColourTransform::tint(0x30C060, 0.7),
                                   ColourTransform::exposure(1.4),
                                   {.g = -1, .a = 1.5f, .gOff = 255},
                                   {.aOff = -60}};
      pose.colour = colours[any(7)];
      if (any(5) == 0) pose.blend = Blend::LIGHTEN;
      auto& pixels = pictures[size_t(any(int(pictures.size())))];
      if (any(4) == 0)
        list.addPart(pixels, {real(-5, 20), real(-5, 20), real(1, 60), real(1, 60)}, {}, pose, any(2));
      else
        list.add(pixels, {}, pose, any(2));
    }
  }
  Pixels drawn() const {
    Pixels target(WIDTH, HEIGHT);
    // The background is opaque and coloured, so errors in blending show in all channels.
    std::fill(target.data.begin(), target.data.end(), 0xFF204060);
    render(list, target);
    return target;
  }
};
}  // namespace

TEST(Render, DrawsTheSamePixelsWholeOrInPieces) {
  for (uint32_t seed : {1u, 2u, 3u}) {
    Scene scene;
    scene.random(seed, 300);
    Pixels whole = scene.drawn(), again = scene.drawn();
    EXPECT_EQ(whole.data, again.data);

    Pixels pieces(WIDTH, HEIGHT);
    std::fill(pieces.data.begin(), pieces.data.end(), 0xFF204060);
    // 31 and 13 don't divide the target's size, so the last pieces reach beyond it. For equal
    // results, the colour of a pixel must not depend on where the clip begins.
    for (int top = 0; top < HEIGHT; top += 13)
      for (int left = 0; left < WIDTH; left += 31) {
        // Works on a copy, because cutting the clips of the scene's own list would leave less and
        // less for the following pieces.
        DrawList piece = scene.list;
        for (auto& item : piece.items) item.clip = item.clip.cut({left, top, left + 31, top + 13});
        render(piece, pieces);
      }
    EXPECT_EQ(whole.data, pieces.data);
  }
}

TEST(Render, BlendsAndTintsPixelsAccurately) {
  struct Case {
    const char* name;
    Matrix matrix;
    ColourTransform colour;
    bool opaque = false;
  } cases[] = {
      {"unturned", {1, 0, 0, 1, 20, 30}, {}},
      {"unturned and opaque", {1, 0, 0, 1, 20, 30}, {}, true},
      {"mirrored", {-1, 0, 0, 1, 90, 30}, {}},
      {"turned and scaled", {1.2, 0.5, -0.6, 1.4, 50.3, 20.8}, {}},
      {"smaller", {0.7, 0, 0, 0.6, 10.2, 10.4}, {}},
      {"fading", {1, 0, 0, 1, 20, 30}, {.a = 0.35f}},
      {"dark", {1, 0, 0, 1, 20, 30}, ColourTransform::brightness(0.4)},
      {"tinted", {1.2, 0.5, -0.6, 1.4, 50.3, 20.8}, ColourTransform::tint(0xFF8000, 0.6)},
      {"flashing beyond the tint", {1, 0, 0, 1, 20, 30}, ColourTransform::tint(0xFF8000, 1.4)},
      {"bright and fading", {1, 0, 0, 1, 20, 30}, ColourTransform{.a = 0.6f} * ColourTransform::exposure(1.5)},
      {"more alpha", {1, 0, 0, 1, 20, 30}, {.r = 0.5f, .a = 1.3f, .bOff = 40, .aOff = 20}},
  };
  // Each case is drawn once and then calculated pixel by pixel: the pixel's centre is taken back
  // into the source picture, four neighbours are mixed, the colour is changed, and the result is
  // laid over the background.
  for (auto& one : cases) {
    Pixels from = picture(64, 64, one.opaque), target(WIDTH, HEIGHT);
    constexpr uint32_t BELOW = 0xFF204060;
    std::fill(target.data.begin(), target.data.end(), BELOW);
    DrawList list;
    list.add(from, {}, {one.matrix, one.colour, {0, 0, WIDTH, HEIGHT}});
    render(list, target);

    Matrix back = one.matrix.inverse();
    double worst = 0;
    int seen = 0;
    for (int y = 0; y < HEIGHT; ++y)
      for (int x = 0; x < WIDTH; ++x) {
        Point at = back * Point{x + 0.5, y + 0.5};
        // Skips the border, because edges may be off by part of a pixel.
        if (at.x < 0.6 || at.y < 0.6 || at.x > 63.4 || at.y > 63.4) {
          // The edges of rotated pictures are smooth.
          bool outside = at.x < -0.6 || at.y < -0.6 || at.x > 64.6 || at.y > 64.6;
          ASSERT_TRUE(!outside || target.row(y)[x] == BELOW) << one.name << " at " << x << ", " << y;
          continue;
        }
        ++seen;
        // Pixel centres lie at .5, hence the subtraction. The border skipped above keeps all four
        // neighbours inside: 63.4 gives column 62, and 63 is the last one.
        int left = int(at.x - 0.5), top = int(at.y - 0.5);
        double fx = at.x - 0.5 - left, fy = at.y - 0.5 - top;
        auto mixed = [&](int shift) {
          auto part = [&](int dx, int dy) { return double(from.row(top + dy)[left + dx] >> shift & 255); };
          return (part(0, 0) * (1 - fx) + part(1, 0) * fx) * (1 - fy) + (part(0, 1) * (1 - fx) + part(1, 1) * fx) * fy;
        };
        double alpha = mixed(24);
        // Multiplies first, then adds the offset, then limits the result. With a multiplier of 1.3
        // and an offset of 20, an alpha of 100 becomes 150.
        double end = std::clamp(alpha * double(one.colour.a) + double(one.colour.aOff), 0.0, 255.0);
        auto check = [&](int shift, float multiplier, float offset) {
          // The stored colours are premultiplied, so they are divided by alpha before the change
          // is applied, and multiplied by the new alpha afterwards.
          double straight = mixed(shift) * 255 / alpha * double(multiplier) + double(offset);
          double want = std::clamp(straight, 0.0, 255.0) * end / 255 + (BELOW >> shift & 255) * (255 - end) / 255;
          worst = std::max(worst, std::abs(want - double(target.row(y)[x] >> shift & 255)));
        };
        check(16, one.colour.r, one.colour.rOff);
        check(8, one.colour.g, one.colour.gOff);
        check(0, one.colour.b, one.colour.bOff);
      }
    // Makes sure that the case really compared pixels; otherwise a worst error of 0 would prove
    // nothing.
    EXPECT_GT(seen, 1000) << one.name;
    EXPECT_LT(worst, 3) << one.name;
  }
}

TEST(Render, PutsPicturesSideBySideWithoutGapOrOverlap) {
  // Slices of a panel, and tiles of a ground. They are half transparent, so that pixels drawn twice are found as well
  // as missing ones.
  Pixels grey(8, 8);
  std::fill(grey.data.begin(), grey.data.end(), 0x80404040);
  grey.changed();
  for (double size : {8.0, 5.3, 21.7, 40.0})
    for (bool smooth : {false, true}) {
      DrawList list;
      for (int i = 0; i < 3; ++i)
        for (int k = 0; k < 3; ++k)
          list.add(grey, {size / 8, 0, 0, size / 8, i * size + 3.4, k * size + 3.4}, {{}, {}, {0, 0, WIDTH, HEIGHT}},
                   smooth);
      Pixels target(WIDTH, HEIGHT);
      render(list, target);
      // For a size of 5.3, 3.4 + 15.9 - 0.5 = 18.8 is rounded up to 19. Pixel 18 with its centre
      // at 18.5 still belongs to the last picture, which ends at 19.3. At the other end, the
      // centre 3.5 lies just after 3.4, so pixel 3 is the first.
      int end = int(std::ceil(3.4 + 3 * size - 0.5));  // a pixel belongs to the picture that covers its centre
      for (int y = 0; y < HEIGHT; ++y)
        for (int x = 0; x < WIDTH; ++x) {
          bool inside = x >= 3 && y >= 3 && x < end && y < end;
          ASSERT_EQ(target.row(y)[x], inside ? 0x80404040 : 0) << "size " << size << " at " << x << ", " << y;
        }
    }
}

TEST(Render, StretchedPicturesFillExactlyTheirArea) {
  for (int side : {1, 2, 3})
    for (double mirrored : {1.0, -1.0}) {
      Pixels dim(side, side), target(640, 1136);
      std::fill(dim.data.begin(), dim.data.end(), 0x80102030);
      dim.changed();
      DrawList list;
      // A mirrored picture extends to the left from its origin, so it starts at 639 to cover the
      // same columns from 1 to 638.
      double wide = 638 * mirrored, left = mirrored > 0 ? 1 : 639;
      // A source of 1 to 3 pixels is stretched to 638 × 1134. Even with smoothing, which is on for
      // side 2, the outermost pixels must keep their full colour.
      list.add(dim, {wide / side, 0, 0, 1134.0 / side, left, 1}, {{}, {}, {0, 0, 640, 1136}}, side == 2);
      render(list, target);
      for (int y = 0; y < 1136; ++y)
        for (int x = 0; x < 640; ++x) {
          bool inside = x > 0 && y > 0 && x < 639 && y < 1135;
          ASSERT_EQ(target.row(y)[x], inside ? 0x80102030 : 0) << side << " at " << x << ", " << y;
        }
    }
}

// Changes one scene step by step and shows each state to a Canvas that has drawn the earlier ones
// and to a new one that has to draw everything. A difference means that the first failed to redraw
// some changed area.
TEST(Canvas, PartialRedrawsMatchCompleteOnes) {
  Scene scene;
  scene.random(5, 60);
  Canvas kept;
  // Stays referenced until the end of the test, so later draws have to leave these pixels alone.
  auto held = kept.draw(scene.list, WIDTH, HEIGHT);
  auto before = held->data;
  uint64_t stamp = held->stamp;
  EXPECT_EQ(kept.draw(scene.list, WIDTH, HEIGHT)->stamp, stamp) << "an unchanged scene isn't drawn again";
  std::minstd_rand next(3);
  for (int turn = 0; turn < 40; ++turn) {
    auto& items = scene.list.items;
    size_t at = next() % items.size();
    // Takes turns moving an item, fading it, removing it and swapping the order of two. Ten of the
    // 60 items are removed in 40 turns, so the list never runs empty.
    switch (turn % 4) {
      case 0:
        items[at].tx += 3;
        break;
      case 1:
        items[at].colour.a *= 0.5f;
        break;
      case 2:
        items.erase(items.begin() + long(at));
        break;
      default:
        std::swap(items[at], items[next() % items.size()]);
    }
    auto shown = kept.draw(scene.list, WIDTH, HEIGHT);
    Canvas fresh;
    ASSERT_EQ(shown->data, fresh.draw(scene.list, WIDTH, HEIGHT)->data) << "after change " << turn;
    ASSERT_EQ(kept.stretched(WIDTH * 3 / 2, HEIGHT * 2)->data, fresh.stretched(WIDTH * 3 / 2, HEIGHT * 2)->data);
  }
  EXPECT_EQ(held->data, before) << "a picture that is still in use doesn't change";
}

TEST(Render, CpuAndGpuDrawTheSamePicture) {
  DriverLeaks ignored;
  // Has to be set before the window and its OpenGL context are created, since the driver is chosen
  // then.
  setenv("GALLIUM_DRIVER", "softpipe", 1);  // the faster llvmpipe loses parts of the first stretched frame
  ASSERT_EQ(SDL_VideoInit("offscreen"), 0) << SDL_GetError();
  std::unique_ptr<GpuRenderer> chip;
  auto window = GpuRenderer::openWindow([](uint32_t flags) { return SDL_CreateWindow("", 0, 0, WIDTH, HEIGHT, flags); },
                                        chip, true);
  ASSERT_TRUE(chip) << SDL_GetError();
  for (uint32_t seed = 1; seed <= 20; ++seed) {
    Scene scene;
    scene.random(seed, 12);
    for (auto& item : scene.list.items) item.blend = Blend::NORMAL;  // the GPU only approximates Blend::LIGHTEN
    Pixels drawn(WIDTH, HEIGHT), shown(WIDTH, HEIGHT);
    std::fill(drawn.data.begin(), drawn.data.end(), 0xFF000000);
    render(scene.list, drawn);
    int width = WIDTH, height = HEIGHT;
    // Applies to seeds 16 to 20. The frame is 100 × 126, and the CPU's version is stretched to the
    // window as well, so that both sides include the enlargement.
    if (seed > 15) {  // a smaller frame, stretched to the window
      width = WIDTH * 2 / 3, height = HEIGHT * 2 / 3;
      Canvas canvas;
      canvas.draw(scene.list, width, height);
      drawn.data = canvas.stretched(WIDTH, HEIGHT)->data;
    }
    ASSERT_TRUE(chip->show(scene.list, width, height));
    // Reads the frame that show has just drawn. Four bytes per pixel fit OpenGL's default row
    // alignment, so the rows arrive without padding, as Pixels needs them.
    glReadPixels(0, 0, WIDTH, HEIGHT, GL_RGBA, GL_UNSIGNED_BYTE, shown.data.data());
    int others = 0;
    for (int y = 0; y < HEIGHT; ++y)
      for (int x = 0; x < WIDTH; ++x) {
        // OpenGL begins with the bottom row, and red is its first byte.
        uint32_t a = drawn.row(y)[x], b = shown.row(HEIGHT - 1 - y)[x];
        int apart = 0;
        for (int i = 0; i < 3; ++i)
          apart = std::max(apart, std::abs(int(a >> (16 - i * 8) & 255) - int(b >> (i * 8) & 255)));
        // A pixel counts as different if one of its channels is off by more than 8. Fewer than 285
        // of the 28,500 pixels may be, which leaves room for edges that the two renderers round
        // differently.
        others += apart > 8;
      }
    EXPECT_LT(others, WIDTH * HEIGHT / 100) << "scene " << seed;
  }
  // The renderer goes first, because it draws into the window, and the window goes before the
  // video system that made it.
  chip = nullptr;
  SDL_DestroyWindow(window);
  SDL_VideoQuit();
  unsetenv("GALLIUM_DRIVER");
}
