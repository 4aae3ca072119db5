// Who draws the frames that are measured.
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

void drawByChip() {
  setenv("GALLIUM_NOOP", "1", 1);  // the driver drops what it is told: only the processors' own part is left
  if (SDL_VideoInit("offscreen") != 0) throw std::runtime_error(SDL_GetError());
  window =
      GpuRenderer::openWindow([](uint32_t flags) { return SDL_CreateWindow("", 0, 0, 1080, 2340, flags); }, chip, true);
  if (!chip) throw std::runtime_error("This machine can't even imitate a graphics chip.");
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
