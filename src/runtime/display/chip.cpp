/*
 * Draws a frame's list with OpenGL ES 3.0. For each visible item, draw() finds the picture's place
 * in a texture, uploading changed pixels, and turns the item into a Quad; neighbouring items with
 * the same texture and blend form a run that takes one instanced call. openWindow() has to succeed
 * first, because start() leaves the program and the buffer bound for draw(). A frame smaller than
 * the window is drawn into a texture and then stretched. The result appears with present().
 */
#include "runtime/display/chip.h"

#include <GLES3/gl3.h>
#include <SDL.h>

#include <array>
#include <map>
#include <unordered_map>

#include "runtime/core/log.h"
#include "runtime/pixels/workers.h"

namespace {
// What the chip gets of an item; it makes the four corners itself.
struct Quad {
  using Four = std::array<float, 4>;
  Four turn;            // a b c d
  Four place;           // tx ty, and where the picture lies in its texture
  Four part;            // what shows, in the picture's pixels
  Four clip;            // in device pixels, counted from below
  Four colour, offset;  // of the colour transform
  Four size;            // of the picture, or 0 if it repeats; 1 if its pixels are mixed; 1 if its edges fade out
};
// Seven fields of four floats, 112 bytes. Their order must match the locations 0 to 6 in CORNERS.
constexpr GLuint FIELDS_OF_QUAD = sizeof(Quad) / sizeof(Quad::Four);

// The corners need no vertex data: gl_VertexID 0 to 3 selects (0,0), (1,0), (0,1) and (1,1) of the
// part. Device y counts down and GL's counts up, hence the -2: on a display of 800 x 600,
// (400,300) becomes (0,0) and (0,0) becomes (-1,1).
constexpr char CORNERS[] = R"(#version 300 es
precision highp float;
layout(location = 0) in vec4 turn;
layout(location = 1) in vec4 place;
layout(location = 2) in vec4 part;
layout(location = 3) in vec4 clip;
layout(location = 4) in vec4 colour;
layout(location = 5) in vec4 offset;
layout(location = 6) in vec4 size;
uniform vec2 display;
out vec2 at;
flat out vec2 corner;
flat out vec4 inside, tint, added, picture;
void main() {
  at = mix(part.xy, part.zw, vec2(gl_VertexID & 1, gl_VertexID >> 1));
  vec2 device = turn.xy * at.x + turn.zw * at.y + place.xy;
  gl_Position = vec4(device / display * vec2(2, -2) + vec2(-1, 1), 0, 1);
  corner = place.zw, inside = clip, tint = colour, added = offset, picture = size;
})";

// Colours are premultiplied, so a change of alpha must scale the light too: light 0.25 at alpha
// 0.5 with tint.a 0.5 becomes 0.125 at 0.25. Fully transparent pixels stay so, whatever is added.
// The clamp to half a pixel inside the picture keeps the filter from mixing in neighbours on a
// shared page.
constexpr char COLOURS[] = R"(#version 300 es
precision highp float;
uniform sampler2D pixels;
in vec2 at;
flat in vec2 corner;
flat in vec4 inside, tint, added, picture;
out vec4 shown;
void main() {
  vec2 from = picture.z > 0.0 ? at : floor(at) + 0.5;
  if (picture.x > 0.0) from = clamp(from, vec2(0.5), picture.xy - 0.5) + corner;
  vec4 c = texture(pixels, from / vec2(textureSize(pixels, 0))).bgra;
  if (picture.w > 0.0) {
    vec2 near = clamp(min(at, picture.xy - at) + 0.5, 0.0, 1.0);
    c *= near.x * near.y;
  }
  float alpha = c.a > 0.0 ? clamp(c.a * tint.a + added.a, 0.0, 1.0) : 0.0;
  vec3 light = (c.rgb * tint.rgb + c.a * added.rgb) * (alpha / max(c.a, 0.001));
  vec2 seen = step(inside.xy, gl_FragCoord.xy) * step(gl_FragCoord.xy, inside.zw);
  shown = vec4(clamp(light, 0.0, alpha), alpha) * seen.x * seen.y;
})";

// Logs whatever the compiler reports, warnings too. A shader that failed is still returned;
// start() notices it when linking fails.
GLuint compiled(GLenum kind, const char* text) {
  GLuint shader = glCreateShader(kind);
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  char fault[400] = "";
  glGetShaderInfoLog(shader, sizeof fault, nullptr, fault);
  if (*fault) logLine("【chip】", fault);
  return shader;
}

// The pictures that lie on the chip. Small ones share textures, so that many are drawn in one go.
class Textures {
 public:
  struct Spot {
    GLuint texture;
    int x = 0, y = 0;  // in it
    int width, height;
    bool shared;
    uint64_t stamp = 0;  // of the pixels that it got
    uint32_t used = 0;   // the frame
  };

  // Pictures are known by address, which is compared but not followed for old entries. A new
  // picture of equal size at an old address keeps the spot, and its different stamp causes the
  // upload.
  const Spot& of(const Pixels& pixels, bool repeats) {
    auto [at, fresh] = spots_.try_emplace(&pixels);
    auto& spot = at->second;
    // A picture on a page can't repeat, since GL_REPEAT wraps the whole texture; it moves to one
    // of its own.
    if (!fresh && (spot.width != pixels.width || spot.height != pixels.height || (repeats && spot.shared))) {
      end(spot);  // another picture has taken the address of one that is gone
      fresh = true;
    }
    if (fresh) spot = place(pixels.width, pixels.height, repeats);
    if (spot.stamp != pixels.stamp) {
      glBindTexture(GL_TEXTURE_2D, spot.texture);
      glTexSubImage2D(GL_TEXTURE_2D, 0, spot.x, spot.y, pixels.width, pixels.height, GL_RGBA, GL_UNSIGNED_BYTE,
                      pixels.data.data());
      spot.stamp = pixels.stamp;
    }
    spot.used = frame_;
    return spot;
  }

  static GLuint make(int width, int height, bool repeats) {
    GLuint texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    // The default minifying filter expects mipmaps, and without them the texture would be
    // incomplete.
    for (auto filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
      glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    for (auto side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
      glTexParameteri(GL_TEXTURE_2D, side, repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    return texture;
  }

  void nextFrame() {
    constexpr uint32_t KEPT = 120;  // frames after a picture's last use
    // Pictures go at the first sweep more than 120 frames after their last use: one used in frame
    // 10 survives the sweep at 120 and goes at 240.
    if (++frame_ % KEPT == 0)
      std::erase_if(spots_,
                    [&](auto& entry) { return frame_ - entry.second.used > KEPT && (end(entry.second), true); });
  }

 private:
  static constexpr int PAGE = 2048, SMALL = 512, GRID = 32;
  // Rounds up to the grid, so that freed places fit other pictures of similar size: 33 x 20 takes
  // 64 x 32.
  static std::pair<int, int> cells(int width, int height) {
    return {(width + GRID - 1) / GRID * GRID, (height + GRID - 1) / GRID * GRID};
  }

  // Tries a freed place of the same cell size first, then the current row, a new row and at last a
  // new page.
  Spot place(int width, int height, bool repeats) {
    if (repeats || width > SMALL || height > SMALL) return {make(width, height, repeats), 0, 0, width, height, false};
    auto [wide, high] = cells(width, height);
    if (auto& left = free_[{wide, high}]; !left.empty()) {
      auto [texture, x, y] = left.back();
      left.pop_back();
      return {texture, x, y, width, height, true};
    }
    // With x_ at 1920, a picture 256 wide would end at 2176, beyond 2048, so it begins the next
    // row, below the highest picture of this one.
    if (x_ + wide > PAGE) x_ = 0, y_ += std::exchange(row_, 0);
    // The full page isn't deleted: its pictures still use it, and their places come back through
    // free_.
    if (!page_ || y_ + high > PAGE) page_ = make(PAGE, PAGE, false), x_ = y_ = row_ = 0;
    row_ = std::max(row_, high);
    return {page_, std::exchange(x_, x_ + wide), y_, width, height, true};
  }

  // A shared texture must stay, because other pictures lie on it; only the place is given back.
  void end(const Spot& spot) {
    if (spot.shared)
      free_[cells(spot.width, spot.height)].push_back({spot.texture, spot.x, spot.y});
    else
      glDeleteTextures(1, &spot.texture);
  }

  struct Place {
    GLuint texture;
    int x, y;
  };
  std::unordered_map<const Pixels*, Spot> spots_;
  std::map<std::pair<int, int>, std::vector<Place>> free_;  // on pages, by size
  GLuint page_ = 0;                                         // the one that is being filled, row by row
  int x_ = 0, y_ = 0, row_ = 0;
  uint32_t frame_ = 0;
};
}  // namespace

struct Chip::State {
  SDL_Window* window;
  SDL_GLContext context = nullptr;
  GLint display = 0, largest = 0;
  Textures textures;
  std::vector<Quad> quads;
  GLuint aside = 0, smaller = 0;  // where frames are drawn that will be stretched, and their texture
  int width = 0, height = 0;      // of that

  bool start();
  void drawAside(int wide, int high);
  Quad quad(const DrawItem& item, const Textures::Spot& spot, int height) const;
};

bool Chip::State::start() {
  context = SDL_GL_CreateContext(window);
  if (!context) return false;
  GLuint program = glCreateProgram(), buffer = 0;
  glAttachShader(program, compiled(GL_VERTEX_SHADER, CORNERS));
  glAttachShader(program, compiled(GL_FRAGMENT_SHADER, COLOURS));
  glLinkProgram(program);
  GLint linked = 0;
  glGetProgramiv(program, GL_LINK_STATUS, &linked);
  if (!linked) return false;
  glUseProgram(program);
  display = glGetUniformLocation(program, "display");
  glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
  glGenFramebuffers(1, &aside);
  glGenBuffers(1, &buffer);
  glBindBuffer(GL_ARRAY_BUFFER, buffer);
  // Divisor 1 advances the fields once per instance, so all four corners read the same Quad.
  for (GLuint i = 0; i < FIELDS_OF_QUAD; ++i) glEnableVertexAttribArray(i), glVertexAttribDivisor(i, 1);
  glEnable(GL_BLEND);
  SDL_GL_SetSwapInterval(1);
  return true;
}

// Leaves the framebuffer bound, so that what follows is drawn into it. The texture is made anew
// only when the size changes.
void Chip::State::drawAside(int wide, int high) {
  glBindFramebuffer(GL_FRAMEBUFFER, aside);
  if (width == wide && height == high) return;
  width = wide, height = high;
  glDeleteTextures(1, &smaller);
  smaller = Textures::make(wide, high, false);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, smaller, 0);
}

Quad Chip::State::quad(const DrawItem& item, const Textures::Spot& spot, int height) const {
  // True if scaling changes the size by at most a quarter pixel, mirrored or not: at 100 pixels,
  // 1.002 passes and 1.003 doesn't.
  auto unscaled = [](float scale, int size) { return std::abs(std::abs(scale) - 1) * float(size) <= 0.25f; };
  bool upright = item.b == 0 && item.c == 0;
  bool copied = upright && unscaled(item.a, spot.width) && unscaled(item.d, spot.height);
  bool fades = item.smooth && !upright && !item.repeat;
  // Pictures shown at their own size go to whole pixels and aren't mixed, which keeps them sharp.
  // Halves round down: 10.5 becomes 10, 10.6 becomes 11.
  auto whole = [&](float place) { return copied ? std::ceil(place - 0.5f) : place; };
  auto part = std::array{item.left, item.top, item.right, item.bottom};
  if (!item.repeat) {
    float beyond = fades ? 0.5f : 0;
    part = {std::max(part[0], 0.0f), std::max(part[1], 0.0f), std::min(part[2], float(spot.width)),
            std::min(part[3], float(spot.height))};
    // Only true edges of the picture grow, not those where a part was cut out. The shader then
    // fades from 0 at -0.5 to 1 at 0.5, which smooths slanted edges.
    if (part[0] == 0) part[0] -= beyond;
    if (part[1] == 0) part[1] -= beyond;
    if (part[2] == float(spot.width)) part[2] += beyond;
    if (part[3] == float(spot.height)) part[3] += beyond;
  }
  auto& c = item.colour;
  // The clip is turned over because gl_FragCoord counts from below: at height 600, top 100 and
  // bottom 150 become 450 to 500.
  return {
      {item.a, item.b, item.c, item.d},
      {whole(item.tx), whole(item.ty), float(spot.x), float(spot.y)},
      part,
      {float(item.clip.left), float(height - item.clip.bottom), float(item.clip.right), float(height - item.clip.top)},
      {c.r, c.g, c.b, c.a},
      {c.rOff / 255, c.gOff / 255, c.bOff / 255, c.aOff / 255},
      {item.repeat ? 0.0f : float(spot.width), float(spot.height), float(item.smooth && !copied), float(fades)}};
}

Chip::Chip(SDL_Window* window) : state_(std::make_unique<State>()) { state_->window = window; }
Chip::~Chip() {
  if (state_->context) SDL_GL_DeleteContext(state_->context);
}

SDL_Window* Chip::openWindow(const std::function<SDL_Window*(uint32_t)>& open, std::unique_ptr<Chip>& chip,
                             bool anyway) {
  // SDL reads these attributes when it creates the window, so they must be set before open().
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  SDL_Window* window = open(SDL_WINDOW_OPENGL);
  if (!window) return nullptr;
  chip.reset(new Chip(window));
  if (chip->state_->start()) {
    std::string_view name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    auto has = [&](auto word) { return name.find(word) != name.npos; };
    if (anyway || !(has("llvmpipe") || has("softpipe") || has("SwiftShader"))) return window;
  }
  // The context has to go before its window.
  chip = nullptr;
  SDL_DestroyWindow(window);
  return nullptr;
}

void Chip::draw(const DrawList& list, int width, int height) {
  finishMeanwhile();
  auto& s = *state_;
  s.textures.nextFrame();
  s.quads.clear();
  // A run begins where the previous one ends, so only its end is stored.
  struct Run {
    size_t end;
    GLuint texture;
    Blend blend;
  };
  std::vector<Run> runs;  // of items that are drawn in one go
  for (auto& item : list.items) {
    auto& from = *item.pixels;
    bool shows = item.repeat ||
                 (item.right > 0 && item.bottom > 0 && item.left < float(from.width) && item.top < float(from.height));
    // Larger pictures than the chip's limit are left out, since no texture could hold them.
    if (!shows || from.width > s.largest || from.height > s.largest) continue;
    auto& spot = s.textures.of(from, item.repeat);
    // Only neighbours are joined, because later items cover earlier ones: textures A A B A give
    // three runs, ending at 2, 3 and 4.
    if (runs.empty() || runs.back().texture != spot.texture || runs.back().blend != item.blend)
      runs.push_back({0, spot.texture, item.blend});
    s.quads.push_back(s.quad(item, spot, height));
    runs.back().end = s.quads.size();
  }

  int wide = 0, high = 0;
  SDL_GL_GetDrawableSize(s.window, &wide, &high);
  bool smaller = width < wide || height < high;
  if (smaller) s.drawAside(width, height);
  glViewport(0, 0, width, height);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
  glUniform2f(s.display, float(width), float(height));
  glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(s.quads.size() * sizeof(Quad)), s.quads.data(), GL_STREAM_DRAW);
  size_t from = 0;
  for (auto& run : runs) {
    // ES 3.0 can't start at a later instance, so the pointers move to the run's first quad: for
    // quad 2, field 3 lies at 2 * 112 + 3 * 16 = 272.
    for (GLuint i = 0; i < FIELDS_OF_QUAD; ++i)
      glVertexAttribPointer(i, 4, GL_FLOAT, GL_FALSE, sizeof(Quad),
                            reinterpret_cast<const void*>(from * sizeof(Quad) + i * sizeof(Quad::Four)));
    glBindTexture(GL_TEXTURE_2D, run.texture);
    // LIGHTEN gives source + target * (1 - source), so 0.5 on 0.5 becomes 0.75 and never exceeds
    // 1.
    glBlendFunc(GL_ONE, run.blend == Blend::LIGHTEN ? GL_ONE_MINUS_SRC_COLOR : GL_ONE_MINUS_SRC_ALPHA);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, GLsizei(run.end - from));
    from = run.end;
  }
  if (!smaller) return;
  // Only the drawing side switches to the window; the blit still reads from the texture's
  // framebuffer.
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  glBlitFramebuffer(0, 0, width, height, 0, 0, wide, high, GL_COLOR_BUFFER_BIT, GL_LINEAR);
  // Without this, a next frame of full size would be drawn into the texture instead of the window.
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
}

void Chip::present() { SDL_GL_SwapWindow(state_->window); }
