#include "runtime/display/gpu_renderer.h"

#include <GLES3/gl3.h>
#include <SDL.h>

#include <algorithm>
#include <array>
#include <numeric>

#include "runtime/core/log.h"
#include "runtime/display/gpu_textures.h"
#include "runtime/pixels/workers.h"
#include "runtime/time/loop.h"

namespace {
// The number of textures that one call can use. On some old GPUs, choosing the texture for each pixel may take longer
// than further calls. With 1, the shader doesn't choose.
constexpr size_t TEXTURES_PER_CALL = 8;

// The data that the GPU gets for each item. The vertex shader calculates the four corners.
struct Quad {
  using Four = std::array<float, 4>;
  Four turn;            // matrix: a b c d
  Four place;           // matrix: tx ty; then the picture's position in its texture
  Four part;            // the visible part, in the picture's pixels
  Four clip;            // the area to which drawing is limited, in device pixels; y is counted from the bottom
  Four colour, offset;  // multipliers and offsets of the colour transform
  Four size;  // width and height of the picture; 1 if its pixels are interpolated, 2 if its edges fade out, too;
              // then the index of its texture
};
constexpr GLuint FIELDS_OF_QUAD = sizeof(Quad) / sizeof(Quad::Four);

// Items that are drawn with a single call.
struct Run {
  Blend blend;
  std::array<GLuint, TEXTURES_PER_CALL> textures{};  // 0: not used yet
  size_t end = 0;                                    // the first quad after the run

  // Returns the index of a texture, or TEXTURES_PER_CALL if there is no room for it.
  size_t indexOf(GLuint texture) {
    auto at = std::ranges::find_if(textures, [&](GLuint one) { return one == texture || one == 0; });
    if (at != textures.end()) *at = texture;
    return size_t(at - textures.begin());
  }
};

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

// coloursShader() adds the beginning.
constexpr char COLOURS[] = R"(
in vec2 at;
flat in vec2 corner;
flat in vec4 inside, tint, added, picture;
out vec4 shown;
void main() {
  vec2 from = picture.z > 0.0 ? at : floor(at) + 0.5;
  from = clamp(from, vec2(0.5), picture.xy - 0.5) + corner;
  vec4 c = colourAt(from, picture.w).bgra;
  if (picture.z > 1.0) {
    vec2 near = clamp(min(at, picture.xy - at) + 0.5, 0.0, 1.0);
    c *= near.x * near.y;
  }
  float alpha = c.a > 0.0 ? clamp(c.a * tint.a + added.a, 0.0, 1.0) : 0.0;
  vec3 light = (c.rgb * tint.rgb + c.a * added.rgb) * (alpha / max(c.a, 0.001));
  vec2 seen = step(inside.xy, gl_FragCoord.xy) * step(gl_FragCoord.xy, inside.zw);
  shown = vec4(clamp(light, 0.0, alpha), alpha) * seen.x * seen.y;
})";

// Shaders may only use constants as the index of a texture, so the item's index is compared with each of them.
std::string coloursShader() {
  std::string choice;
  for (size_t i = 0; i < TEXTURES_PER_CALL; ++i) {
    auto number = std::to_string(i);
    if (i + 1 < TEXTURES_PER_CALL) choice += "  if (index == " + number + ".0)";
    choice += "  return colourIn(pixels[" + number + "], place);\n";
  }
  return R"(#version 300 es
precision highp float;
uniform sampler2D pixels[)" +
         std::to_string(TEXTURES_PER_CALL) + R"(];
vec4 colourIn(sampler2D from, vec2 place) { return textureLod(from, place / vec2(textureSize(from, 0)), 0.0); }
vec4 colourAt(vec2 place, float index) {
)" + choice +
         "}" + COLOURS;
}

GLuint compiled(GLenum kind, const std::string& source) {
  const char* text = source.c_str();
  GLuint shader = glCreateShader(kind);
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  char fault[400] = "";
  glGetShaderInfoLog(shader, sizeof fault, nullptr, fault);
  if (*fault) logLine("【GPU】", fault);
  return shader;
}

// Replaces a picture by one of half its size, for GPUs that don't support larger textures.
void halve(DrawItem& item) {
  item.pixels = &item.pixels->half();
  for (float* step : {&item.a, &item.b, &item.c, &item.d}) *step *= 2;
  for (float* side : {&item.left, &item.top, &item.right, &item.bottom}) *side /= 2;
}
}  // namespace

struct GpuRenderer::State {
  explicit State(SDL_Window* window) : window(window), context(SDL_GL_CreateContext(window)) {}
  ~State() { SDL_GL_DeleteContext(context); }
  State(const State&) = delete;
  bool start(bool anyway);
  bool show(const DrawList& list, int width, int height);
  void drawAside(int wide, int high);
  Quad quad(const DrawItem& item, const GpuTextures::Spot& spot, size_t texture, int height) const;

  SDL_Window* window;
  SDL_GLContext context;
  GLint display = 0, largest = 0;
  GLint screen = 0;  // framebuffer of the window; not 0 on phones
  GpuTextures textures;
  std::vector<Quad> quads;
  bool begun = false;             // true after the first complete frame
  GLuint aside = 0, smaller = 0;  // `aside`: framebuffer for frames that will be stretched; `smaller`: its texture
  int width = 0, height = 0;      // size of the texture `smaller`
};

bool GpuRenderer::State::start(bool anyway) {
  if (!context) return false;
  auto name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  auto has = [&](auto word) { return std::string_view(name).find(word) != std::string_view::npos; };
  if (!name || (!anyway && (has("llvmpipe") || has("softpipe") || has("SwiftShader")))) return false;
  GLuint program = glCreateProgram(), buffer = 0;
  glAttachShader(program, compiled(GL_VERTEX_SHADER, CORNERS));
  glAttachShader(program, compiled(GL_FRAGMENT_SHADER, coloursShader()));
  glLinkProgram(program);
  GLint linked = 0;
  glGetProgramiv(program, GL_LINK_STATUS, &linked);
  glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
  constexpr GLint PROMISED = 2048;
  if (!linked || largest < PROMISED) return false;
  glUseProgram(program);
  display = glGetUniformLocation(program, "display");
  std::array<GLint, TEXTURES_PER_CALL> units;
  std::iota(units.begin(), units.end(), 0);
  glUniform1iv(glGetUniformLocation(program, "pixels"), GLsizei(units.size()), units.data());
  glGetIntegerv(GL_FRAMEBUFFER_BINDING, &screen);
  glGenFramebuffers(1, &aside);
  glGenBuffers(1, &buffer);
  glBindBuffer(GL_ARRAY_BUFFER, buffer);
  for (GLuint i = 0; i < FIELDS_OF_QUAD; ++i) glEnableVertexAttribArray(i), glVertexAttribDivisor(i, 1);
  glEnable(GL_BLEND);
  SDL_GL_SetSwapInterval(1);
  return glGetError() == GL_NO_ERROR;
}

void GpuRenderer::State::drawAside(int wide, int high) {
  glBindFramebuffer(GL_FRAMEBUFFER, aside);
  if (width == wide && height == high) return;
  width = wide, height = high;
  glDeleteTextures(1, &smaller);
  smaller = GpuTextures::make(wide, high);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, smaller, 0);
}

// `texture` is the index of the picture's texture in the call.
Quad GpuRenderer::State::quad(const DrawItem& item, const GpuTextures::Spot& spot, size_t texture, int height) const {
  auto unscaled = [](float scale, int size) { return std::abs(std::abs(scale) - 1) * float(size) <= 0.25f; };
  bool upright = item.b == 0 && item.c == 0;
  bool copied = upright && unscaled(item.a, spot.width) && unscaled(item.d, spot.height);
  bool fades = item.smooth && !upright;
  auto whole = [&](float place) { return copied ? std::ceil(place - 0.5f) : place; };
  float beyond = fades ? 0.5f : 0;
  std::array part{std::max(item.left, 0.0f), std::max(item.top, 0.0f), std::min(item.right, float(spot.width)),
                  std::min(item.bottom, float(spot.height))};
  if (part[0] == 0) part[0] -= beyond;
  if (part[1] == 0) part[1] -= beyond;
  if (part[2] == float(spot.width)) part[2] += beyond;
  if (part[3] == float(spot.height)) part[3] += beyond;
  auto& c = item.colour;
  return {
      {item.a, item.b, item.c, item.d},
      {whole(item.tx), whole(item.ty), float(spot.x), float(spot.y)},
      part,
      {float(item.clip.left), float(height - item.clip.bottom), float(item.clip.right), float(height - item.clip.top)},
      {c.r, c.g, c.b, c.a},
      {c.rOff / 255, c.gOff / 255, c.bOff / 255, c.aOff / 255},
      {float(spot.width), float(spot.height), float(fades ? 2 : item.smooth && !copied), float(texture)}};
}

// Draws and shows the frame. Returns false if the GPU has failed; then the screen doesn't change.
bool GpuRenderer::State::show(const DrawList& list, int width, int height) {
  if (SDL_GL_GetCurrentContext() != context) return false;
  textures.nextFrame();
  quads.clear();
  std::vector<Run> runs;
  for (auto item : list.items) {
    constexpr size_t AT_ONCE = 1'500'000;  // pixels; creating them takes a slow phone about 100 ms
    if (!begun && textures.created() > AT_ONCE) return true;
    bool shows = item.right > 0 && item.bottom > 0 && item.left < float(item.pixels->width) &&
                 item.top < float(item.pixels->height);
    if (!shows) continue;
    while (item.pixels->width > largest || item.pixels->height > largest) halve(item);
    auto& spot = textures.of(*item.pixels);
    size_t texture = runs.empty() ? TEXTURES_PER_CALL : runs.back().indexOf(spot.texture);
    if (texture == TEXTURES_PER_CALL) {
      runs.push_back({item.blend});
      texture = runs.back().indexOf(spot.texture);
    } else if (runs.back().blend != item.blend) {
      runs.push_back(runs.back());
      runs.back().blend = item.blend;
    }
    quads.push_back(quad(item, spot, texture, height));
    runs.back().end = quads.size();
  }

  int wide = 0, high = 0;
  SDL_GL_GetDrawableSize(window, &wide, &high);
  bool stretched = width < wide || height < high;
  if (stretched) drawAside(width, height);
  glViewport(0, 0, width, height);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
  glUniform2f(display, float(width), float(height));
  glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(quads.size() * sizeof(Quad)), quads.data(), GL_STREAM_DRAW);
  size_t from = 0;
  std::array<GLuint, TEXTURES_PER_CALL> bound{};
  for (auto& run : runs) {
    for (size_t i = 0; i < TEXTURES_PER_CALL; ++i) {
      // Units that the run doesn't use get its first texture, because some drivers report an error if a unit has none,
      // or the one that is being drawn on.
      GLuint texture = run.textures[i] ? run.textures[i] : run.textures[0];
      if (std::exchange(bound[i], texture) == texture) continue;
      glActiveTexture(GLenum(GL_TEXTURE0 + i));
      glBindTexture(GL_TEXTURE_2D, texture);
    }
    for (GLuint i = 0; i < FIELDS_OF_QUAD; ++i)
      glVertexAttribPointer(i, 4, GL_FLOAT, GL_FALSE, sizeof(Quad),
                            reinterpret_cast<const void*>(from * sizeof(Quad) + i * sizeof(Quad::Four)));
    glBlendFunc(GL_ONE, run.blend == Blend::LIGHTEN ? GL_ONE_MINUS_SRC_COLOR : GL_ONE_MINUS_SRC_ALPHA);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, GLsizei(run.end - from));
    from = run.end;
  }
  if (stretched) {
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, GLuint(screen));
    glBlitFramebuffer(0, 0, width, height, 0, 0, wide, high, GL_COLOR_BUFFER_BIT, GL_LINEAR);
    glBindFramebuffer(GL_FRAMEBUFFER, GLuint(screen));
  }
  if (glGetError() != GL_NO_ERROR) return false;
  begun = true;
  SDL_ClearError();
  SDL_GL_SwapWindow(window);
  return !*SDL_GetError();  // SDL_GL_SwapWindow() returns nothing, but sets an error if the frame wasn't shown
}

GpuRenderer::GpuRenderer(SDL_Window* window, bool anyway) : window_(window), anyway_(anyway) {}
GpuRenderer::~GpuRenderer() = default;

SDL_Window* GpuRenderer::openWindow(const std::function<SDL_Window*(uint32_t)>& open, std::unique_ptr<GpuRenderer>& gpu,
                                    bool anyway) {
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  // Without this, some drivers end the program when the GPU hangs.
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_RESET_NOTIFICATION, SDL_GL_CONTEXT_RESET_LOSE_CONTEXT);
  SDL_Window* window = open(SDL_WINDOW_OPENGL);
  if (!window) return open(0);
  gpu.reset(new GpuRenderer(window, anyway));
  if (!gpu->start()) gpu = nullptr;
  return window;
}

bool GpuRenderer::start() {
  state_ = std::make_unique<State>(window_);
  if (!state_->start(anyway_)) release();
  return state_ != nullptr;
}

bool GpuRenderer::unfinished() const { return state_ && !state_->begun; }

void GpuRenderer::release() {
  state_ = nullptr;
  // Deletes the current context instead of a stored one, because the system may have replaced the context.
  SDL_GL_DeleteContext(SDL_GL_GetCurrentContext());
}

bool GpuRenderer::show(const DrawList& list, int width, int height) {
  finishBackgroundJobs();
  constexpr int PATIENCE = 3;       // number of failures after which the GPU is no longer used
  constexpr uint32_t LONG = 60000;  // ms; after that time, earlier failures no longer count
  for (;;) {
    if ((state_ || start()) && state_->show(list, width, height)) return true;
    release();
    if (clockMs() - failedAt_ > LONG) failures_ = 0;
    failedAt_ = clockMs();
    if (++failures_ == PATIENCE) return false;
  }
}
