// Draws the measured frames, on the CPU or through the GPU renderer.
#include "bench/presenters.h"

#include <SDL.h>

#include <cstdlib>
#include <stdexcept>

#include "bench/bench.h"
#include "runtime/display/gpu_renderer.h"
#include "runtime/display/stage.h"
#include "runtime/pixels/canvas.h"

namespace {
std::unique_ptr<GpuRenderer> chip;
SDL_Window* window = nullptr;
Canvas canvas;
}  // namespace

void drawWithGpu() {
  setenv("GALLIUM_NOOP", "1", 1);  // the driver ignores all commands, so that only the CPU's work is measured
  if (SDL_VideoInit("offscreen") != 0) throw std::runtime_error(SDL_GetError());
  window =
      GpuRenderer::openWindow([](uint32_t flags) { return SDL_CreateWindow("", 0, 0, 1080, 2340, flags); }, chip, true);
  if (!chip) throw std::runtime_error("This machine has no OpenGL driver, not even one in software.");
}

void showList(const DrawList& list, int width, int height) {
  if (!chip)
    canvas.draw(list, width, height);
  else
    chip->show(list, width, height);
}

void showFrame() {
  auto stage = Stage::getIns();
  if (!chip)
    stage->picture();
  else
    showList(stage->list(), stage->frameWidth(), stage->frameHeight());
}
