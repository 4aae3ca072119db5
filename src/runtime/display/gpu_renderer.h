#pragma once
// Draws a frame's DrawList with the GPU, if the device has one. This saves CPU time and battery. The result differs
// slightly from that of render(), which draws all pictures for files and tests, so that they are the same everywhere.
//
// At any moment the system may take the GPU away, or a driver may fail. Everything in GPU memory can be recreated from
// the list, so the next frame is complete. If the GPU no longer works, the CPU renderer takes over in the same window.
#include <memory>

#include "runtime/pixels/draw_list.h"

struct SDL_Window;

class GpuRenderer {
 public:
  // Opens a window and sets `gpu` to its GPU renderer, or to null if there is no GPU. Software OpenGL is rejected
  // unless `anyway` is true, because the CPU renderer is faster.
  static SDL_Window* openWindow(const std::function<SDL_Window*(uint32_t flags)>& open,
                                std::unique_ptr<GpuRenderer>& gpu, bool anyway = false);
  ~GpuRenderer();
  // Draws a frame and shows it, stretched if the window is larger. Returns false if the GPU has failed for good; then
  // the screen doesn't change.
  bool show(const DrawList& list, int width, int height);
  // True if show() hasn't drawn yet, because it is still creating the pictures that were lost with the GPU. This takes
  // several frames, so that the game isn't blocked.
  bool unfinished() const;
  // Frees all GPU resources until the next frame. Called when the game goes to the background, and when the system has
  // taken the GPU away.
  void release();

 private:
  struct State;
  GpuRenderer(SDL_Window* window, bool anyway);
  bool start();
  SDL_Window* window_;
  bool anyway_;
  std::unique_ptr<State> state_;
  int failures_ = 0;
  uint32_t failedAt_ = 0;
};
