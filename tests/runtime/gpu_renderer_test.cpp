// Tests a window whose GPU appears, fails and disappears. The driver is a real one that draws in software. Its
// functions are replaced here by ones that can be made to fail, and that record what the player sees.
#include "runtime/display/gpu_renderer.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <dlfcn.h>

#include <map>

#include "runtime/display/bitmap_view.h"
#include "runtime/display/gpu_textures.h"
#include "runtime/display/shape.h"
#include "runtime/pixels/spares.h"
#include "runtime/system/window.h"
#include "support/driver_leaks.h"
#include "support/headless.h"

namespace {
// The size of the window in these tests. The replaced functions read back and convert exactly this
// many pixels, so a window of another size wouldn't fit them.
constexpr int WIDE = 160, HIGH = 200;

// Shared by the replaced functions and the tests: a test sets which call fails and how often, and
// reads what was shown, counted and allocated.
struct Driver {
  std::string failing;  // name of the function that fails
  int times = 0;        // how often it will still fail
  // Handed out once by the replaced glGetError(), as a real driver reports a fault after the call
  // that caused it.
  GLenum error = GL_NO_ERROR;
  GLint largest = 0;            // maximum width and height of a texture; 0: the driver's own
  std::vector<uint32_t> shown;  // what the player sees, as 0xRRGGBB, row by row
  // Frames shown through OpenGL, frames shown through the window's surface, and calls of
  // glTexSubImage2D, including those that fail.
  int byGpu = 0, byCpu = 0, uploads = 0;
  std::map<GLuint, size_t> textures;  // size of each texture in bytes
  size_t bytes() const {
    size_t sum = 0;
    for (auto& [_, one] : textures) sum += one;
    return sum;
  }
  // The order of the conditions matters: the count goes down only for the named function and never
  // below zero. With times = 1 the first call fails and the second one works.
  bool fails(const std::string& call) { return call == failing && times > 0 && times--; }
  // The assignment is also the result. It is true because the faults passed here aren't zero.
  bool failsWith(GLenum fault, const std::string& call) { return fails(call) && (error = fault); }
};
Driver driver;

template <class Call>
Call* real(Call*, const char* name) {
  // RTLD_NEXT finds the definition that comes after this program's own, which is the library's. A
  // plain call by name would end in the replacement again and never return.
  return reinterpret_cast<Call*>(dlsym(RTLD_NEXT, name));
}
// Uses the name twice, for the function's type and for the text to look up, so the two can't
// differ.
#define REAL(call) real(&call, #call)
}  // namespace

extern "C" {
// The functions in this block carry the libraries' names with C linkage, so that the renderer's
// calls arrive here instead.
SDL_GLContext SDL_GL_CreateContext(SDL_Window* window) {
  return driver.fails("SDL_GL_CreateContext") ? nullptr : REAL(SDL_GL_CreateContext)(window);
}
void SDL_GL_DeleteContext(SDL_GLContext context) {
  // The textures disappear with their context, so none may be counted any longer. Deleting a null
  // context frees nothing.
  if (context) driver.textures.clear();
  REAL(SDL_GL_DeleteContext)(context);
}
void glGetProgramiv(GLuint program, GLenum what, GLint* value) {
  REAL(glGetProgramiv)(program, what, value);
  // The real call comes first, so the zero isn't overwritten. For a query such as the link status,
  // zero means failure.
  if (driver.fails("glGetProgramiv")) *value = 0;
}
void glGetIntegerv(GLenum what, GLint* value) {
  REAL(glGetIntegerv)(what, value);
  if (what == GL_MAX_TEXTURE_SIZE && driver.largest) *value = driver.largest;
}
void glTexImage2D(GLenum target, GLint level, GLint inside, GLsizei width, GLsizei height, GLint border, GLenum format,
                  GLenum type, const void* data) {
  // Returns before the real call, so no storage is created or counted. The caller learns of it
  // from glGetError().
  if (driver.failsWith(GL_OUT_OF_MEMORY, "glTexImage2D")) return;
  REAL(glTexImage2D)(target, level, inside, width, height, border, format, type, data);
  GLint texture = 0;
  // The size is noted for the texture bound at the moment, at four bytes a pixel. It is assigned,
  // not added, so giving a texture a new image replaces its old size.
  REAL(glGetIntegerv)(GL_TEXTURE_BINDING_2D, &texture);
  driver.textures[GLuint(texture)] = size_t(width) * size_t(height) * 4;
}
void glDeleteTextures(GLsizei count, const GLuint* textures) {
  for (int i = 0; i < count; ++i) driver.textures.erase(textures[i]);
  REAL(glDeleteTextures)(count, textures);
}
void glTexSubImage2D(GLenum target, GLint level, GLint x, GLint y, GLsizei width, GLsizei height, GLenum format,
                     GLenum type, const void* data) {
  // Counted before the failure is decided, so a failed upload counts too.
  ++driver.uploads;
  if (driver.failsWith(GL_OUT_OF_MEMORY, "glTexSubImage2D")) return;
  REAL(glTexSubImage2D)(target, level, x, y, width, height, format, type, data);
}
void glDrawArraysInstanced(GLenum kind, GLint first, GLsizei corners, GLsizei count) {
  constexpr GLenum CONTEXT_LOST = 0x0507;
  if (!driver.failsWith(CONTEXT_LOST, "glDrawArraysInstanced"))
    REAL(glDrawArraysInstanced)(kind, first, corners, count);
}
GLenum glGetError() {
  // The real error is fetched even if another one takes its place, since fetching is what clears
  // it in the driver.
  GLenum fault = REAL(glGetError)();
  return driver.error ? std::exchange(driver.error, GL_NO_ERROR) : fault;
}
void SDL_GL_SwapWindow(SDL_Window* window) {
  // The function returns nothing, so the caller can notice the failure only through SDL's error
  // text. The frame isn't counted, and `shown` keeps the previous one.
  if (driver.fails("SDL_GL_SwapWindow")) return (void)SDL_SetError("nothing to draw on");
  std::vector<uint32_t> rows(WIDE * HIGH);
  // Must come before the swap, after which the content of the back buffer is undefined.
  glReadPixels(0, 0, WIDE, HIGH, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
  driver.shown.resize(rows.size());
  for (size_t i = 0; i < rows.size(); ++i) {  // OpenGL begins with the bottom row, and red is its first byte
    // For i = 161, which is row 1 and column 1, this reads row 198 of OpenGL's rows, the second
    // from the top.
    uint32_t c = rows[(HIGH - 1 - i / WIDE) * WIDE + i % WIDE];
    // Exchanges red and blue: the bytes 11 22 33 FF are read as 0xFF332211 and become 0x112233.
    driver.shown[i] = (c & 255) << 16 | (c & 0xFF00) | (c >> 16 & 255);
  }
  ++driver.byGpu;
  REAL(SDL_GL_SwapWindow)(window);
}
int SDL_UpdateWindowSurface(SDL_Window* window) {
  auto surface = SDL_GetWindowSurface(window);
  driver.shown.resize(WIDE * HIGH);
  // Converts from whatever format the surface has, so that `shown` has the same layout as after a
  // frame from the GPU.
  SDL_ConvertPixels(WIDE, HIGH, surface->format->format, surface->pixels, surface->pitch, SDL_PIXELFORMAT_RGB888,
                    driver.shown.data(), WIDE * 4);
  ++driver.byCpu;
  return REAL(SDL_UpdateWindowSurface)(window);
}
}
#undef REAL

namespace {
class GpuRendererTest : public Headless {
  DriverLeaks ignored_;

 protected:
  GpuRendererTest() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("KEEPER_GRAPHICS", "chip", 1);
    stage->scaleMode(Stage::ScaleMode::NONE);
    // The driver is global and outlives each test, so a failure or count from the previous test
    // would otherwise carry over.
    driver = {};
  }
  ~GpuRendererTest() override {
    unsetenv("SDL_VIDEODRIVER");
    unsetenv("KEEPER_GRAPHICS");
    // One of the tests turns this on, and it is static, so it has to be reset for the tests that
    // follow.
    Spares::gpuHasCopies = false;
  }
  // Shows a frame with a new picture, a changed one and a moved one.
  void play() {
    // The colours come from next(), so a frame that was left over from an earlier call is very
    // unlikely to match. Each call leaves one more view on the stage.
    auto fresh = make<Bitmap>(20, 20, false, next());
    stage->addChild(make<BitmapView>(fresh))->x = int(next() % WIDE);
    // Created at the first call and kept, so later calls alter a bitmap that has been shown
    // before.
    if (!changing) stage->addChild(changing = make<BitmapView>(make<Bitmap>(50, 300)));
    changing->x += 3;
    changing->bitmap->fill({0, double(next() % HIGH), 50, 20}, next());
    Loop::step();
  }
  // Compares the last shown frame with the stage's own picture, channel by channel and without
  // alpha. A difference of up to 2 is accepted for rounding: 0x80 matches 0x82, but 0x83 is
  // counted as wrong.
  void expectWhole(const std::string& when) {
    auto wanted = stage->picture()->pixels();
    ASSERT_EQ(driver.shown.size(), wanted->data.size()) << when;
    int wrong = 0;
    for (size_t i = 0; i < wanted->data.size(); ++i)
      for (int shift : {0, 8, 16})
        wrong += std::abs(int(wanted->data[i] >> shift & 255) - int(driver.shown[i] >> shift & 255)) > 2;
    EXPECT_EQ(wrong, 0) << when;
  }
  // Only puts the event in SDL's queue, so a test has to run the loop before it has an effect.
  static void pushEvent(uint32_t type) {
    SDL_Event event{};
    event.type = type;
    SDL_PushEvent(&event);
  }
  // A linear congruential generator that wraps at 32 bits. It returns the upper 24 bits of the
  // seed as an opaque colour. The fixed start gives each run the same pictures.
  uint32_t next() { return seed = seed * 1103515245 + 12345, 0xFF000000 | seed >> 8; }
  uint32_t seed = 1;
  Ref<BitmapView> changing;
};
}  // namespace

TEST_F(GpuRendererTest, ShowsCorrectFramesWhenTheGpuFails) {
  // A count far too large to be used up by three frames.
  constexpr int ALWAYS = 1 << 30;
  auto expectFrames = [&](const std::string& when, int byGpu, int byCpu) {
    // After the reset, the two counters must match the expected frames exactly. A frame that is
    // lost, shown twice or drawn the other way is noticed, even if its pixels are right.
    driver.byGpu = driver.byCpu = 0;
    for (int i = 0; i < byGpu + byCpu; ++i) {
      play();
      expectWhole(when);
    }
    EXPECT_EQ(driver.byGpu, byGpu) << when;
    EXPECT_EQ(driver.byCpu, byCpu) << when;
  };
  for (std::string call : {"SDL_GL_CreateContext", "glGetProgramiv", "glTexImage2D", "glTexSubImage2D",
                           "glDrawArraysInstanced", "SDL_GL_SwapWindow"}) {
    // Also removes the lasting failure set in the previous round, which would hit the new window
    // at once.
    driver = {};
    make<Window>(WIDE, HIGH);
    expectFrames("before " + call + " fails", 2, 0);
    for (int times : {1, ALWAYS}) {
      driver.failing = call, driver.times = times;
      pushEvent(SDL_RENDER_DEVICE_RESET);  // makes the renderer call all functions again
      // A single failure must not cost a frame or switch to the CPU: all three frames still come
      // from the GPU. A lasting one must move all three to the CPU.
      expectFrames(call + (times == 1 ? " fails once" : " fails always"), times == 1 ? 3 : 0, times == 1 ? 0 : 3);
    }
    Singleton::removeIns<Window>();
  }
  driver = {};
  driver.failing = "SDL_GL_CreateContext", driver.times = ALWAYS;
  make<Window>(WIDE, HIGH);
  expectFrames("without a chip", 0, 2);
}

TEST_F(GpuRendererTest, RestoresThePictureAfterReturningFromTheBackground) {
  make<Window>(WIDE, HIGH);
  play();
  EXPECT_GT(driver.bytes(), 0u);
  pushEvent(SDL_APP_WILLENTERBACKGROUND);
  play();
  EXPECT_EQ(driver.byGpu, 1) << "nothing is drawn in the background";
  EXPECT_EQ(driver.bytes(), 0u) << "GPU memory is freed in the background";
  auto still = stage->picture();
  // Without a newly drawn frame the size comparison in expectWhole() now fails, so the old picture
  // can't pass for a restored one.
  driver.shown.clear();
  pushEvent(SDL_APP_DIDENTERFOREGROUND);
  // Steps the loop directly because play() would change the stage, and a redraw could then be due
  // to that change.
  Loop::step();
  expectWhole("though nothing has changed");
  EXPECT_EQ(driver.byGpu, 2);

  // The system may replace the context, with or without an event.
  for (bool tells : {true, false}) {
    auto window = SDL_GL_GetCurrentWindow();
    // Replaces the context behind the renderer's back, and every texture is lost with it. In the
    // second round no event tells of it, so the renderer has to find out by itself.
    SDL_GL_DeleteContext(SDL_GL_GetCurrentContext());
    SDL_GL_CreateContext(window);
    if (tells) pushEvent(SDL_RENDER_DEVICE_RESET);
    play();
    expectWhole("after another context");
  }
  EXPECT_EQ(driver.byCpu, 0);
}

TEST_F(GpuRendererTest, FreesInvisiblePicturesWhenMemoryIsLow) {
  make<Window>(WIDE, HIGH);
  auto add = [&](double radius) {
    auto disc = make<Shape>();
    disc->fillPath(Path().ellipse(0, 0, radius, radius), Paint::solid(0x3FA7E0));
    stage->addChild(disc);
    return disc;
  };
  add(50);
  auto gone = add(500);
  play();
  stage->removeChild(gone);
  Loop::stepFor(300);
  // Measured after the large disc has left the stage, so the drop below is due to the low-memory
  // event and not to the removal.
  size_t pixels = pixelMemory, textures = driver.bytes();
  pushEvent(SDL_APP_LOWMEMORY);
  play();
  expectWhole("with what was let go");
  // A square of 1000 by 1000 pixels around the disc takes 4,000,000 bytes, and this limit is
  // 3,145,728.
  constexpr size_t FREED = 3 << 20;  // the large disc, minus what play() adds
  EXPECT_LT(pixelMemory + FREED, pixels);
  EXPECT_LT(driver.bytes() + FREED, textures);
}

TEST_F(GpuRendererTest, CreatesFreedPicturesAgainWhenTheyAreNeeded) {
  Spares::gpuHasCopies = true;
  make<Window>(WIDE, HIGH);
  constexpr int SIDE = 1300;
  bool fileExists = true;
  auto read = [&]() -> Ref<Bitmap> {
    if (!fileExists) return nullptr;
    auto picture = make<Bitmap>(SIDE, SIDE, false, 0xFF208040);
    // The band covers the top 65 rows, so the pixel at (5, 5) read further down lies inside it.
    picture->fill({0, 0, SIDE, SIDE / 20}, 0xFFF0C000);
    return picture;
  };
  auto fromFile = make<Bitmap>(SIDE, SIDE, 1, read), small = make<Bitmap>(SIDE, SIDE, 1, read);
  stage->addChild(make<BitmapView>(fromFile));
  auto disc = make<Shape>();
  disc->fillPath(Path().ellipse(0, 0, 700, 150), Paint::solid(0x3FA7E0));
  stage->addChild(disc);
  auto view = make<BitmapView>(small, "auto", true);
  view->scaleX = view->scaleY = 0.3;
  view->y = 100;
  stage->addChild(view);

  // Runs the loop until the GPU has shown one more frame, for ten steps at most. The frame must
  // not come in the first step, since the pictures are created while the loop goes on.
  auto showNext = [] {
    int shown = driver.byGpu, frames = 0;
    for (; frames < 10 && driver.byGpu == shown; ++frames) Loop::step();
    EXPECT_GT(frames, 1) << "the game continues while the pictures are created";
  };
  size_t before = pixelMemory;
  showNext();
  // One picture takes 6,760,000 bytes, and the limit below allows 8,450,000. One picture fits
  // under it, but two would need 13,520,000.
  constexpr size_t ONE = size_t(SIDE) * SIDE * 4;
  EXPECT_LT(pixelMemory, before + ONE * 5 / 4) << "of the pictures, only the one that is drawn small stays in memory";
  EXPECT_EQ(fromFile->memory(), 0u);
  EXPECT_EQ(fromFile->pixel(5, 5), 0xFFF0C000) << "code can still read the pixels";
  expectWhole("with freed pictures");

  auto loseGpu = [&] {
    // With the pixels freed and the GPU's copies lost, the pictures can be had only by calling
    // read() again.
    fromFile->freePixels(), small->freePixels();
    pushEvent(SDL_RENDER_DEVICE_RESET);
    showNext();
  };
  for (auto call : {"glDrawArraysInstanced", "glTexSubImage2D"}) {
    // The failure strikes while the renderer is recovering from the reset, so the recovery itself
    // has to be repeatable.
    driver.failing = call, driver.times = 1;
    loseGpu();
    expectWhole(std::string("after a second failure, in ") + call);
  }
  fileExists = false;
  loseGpu();
  expectWhole("without the pictures whose file no longer exists");
  EXPECT_EQ(driver.byCpu, 0);
}

TEST_F(GpuRendererTest, EvictsTheLeastRecentlyUsedTextures) {
  for (int side : {1000, 250}) {  // large bitmaps have a texture each, and small ones share textures
    make<Window>(WIDE, HIGH);
    stage->removeChildren();
    auto view = make<BitmapView>();
    // Stays on the stage throughout, so it is in use in each frame. If it were evicted, the upload
    // count below would be 2.
    stage->addChild(make<BitmapView>(make<Bitmap>(side, side)));
    stage->addChild(view);
    std::vector<Ref<Bitmap>> all;
    // Together the bitmaps need at least one and a half times the budget, so they can't all stay
    // on the GPU.
    for (size_t bytes = 0; bytes < GpuTextures::BUDGET * 3 / 2; bytes += all.back()->memory())
      all.push_back(make<Bitmap>(side, side, false, next()));
    auto uploads = [&](const Ref<Bitmap>& shown) {
      driver.uploads = 0;
      view->bitmap = shown;
      Loop::step();
      return driver.uploads;
    };
    // Uploads the permanent bitmap first, so it isn't counted with the first of the others.
    Loop::step();
    for (auto& one : all) {
      ASSERT_EQ(uploads(one), 1) << "only the new picture is uploaded, because pictures in use stay on the GPU";
      ASSERT_LE(driver.bytes(), GpuTextures::BUDGET + (4 << 20))
          << "the memory stays within the budget plus the textures of this frame";
    }
    expectWhole("at the end");
    // The budget holds about the last two thirds of the bitmaps. The one at three quarters is
    // therefore still there, while the one at a quarter was evicted and has to be uploaded again.
    EXPECT_EQ(uploads(all[all.size() * 3 / 4]), 0);
    EXPECT_EQ(uploads(all[all.size() / 4]), 1);
    Singleton::removeIns<Window>();
  }
}

TEST_F(GpuRendererTest, ShowsPicturesLargerThanTheMaximumTextureSize) {
  // Set before the window exists, so the renderer finds this limit from its first query on.
  driver.largest = 2048;
  make<Window>(WIDE, HIGH);
  auto wide = make<Bitmap>(5000, 30, false);
  // Red rises by one every 20 columns and reaches 249, which fits its byte. Neighbouring colours
  // differ so little that a picture with fewer pixels stays within the tolerance of expectWhole().
  for (int x = 0; x < 5000; ++x) wide->fill({double(x), 0, 1, 30}, 0xFF000040 | uint32_t(x / 20) << 16);
  auto view = make<BitmapView>(wide, "auto", true);
  // Brings the columns 4000 to 4159 into the window, which lie beyond the maximum texture size.
  view->x = -4000;
  stage->addChild(view);
  Loop::step();
  expectWhole("with half of its pixels, twice as large");
}
