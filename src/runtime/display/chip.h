#pragma once
// The other presenter of a frame's list: the graphics chip, where the machine has one. It spares the processors, and so
// the battery. What it shows differs from render() by a shade; pictures for files and tests come from there, so that
// they are the same everywhere.
#include <memory>

#include "runtime/display/draw_list.h"

struct SDL_Window;

class Chip {
 public:
  // A window for a chip, and the chip; none of either where there is none. One that is only imitated by the processors
  // doesn't count, unless `anyway`: they are quicker by themselves.
  static SDL_Window* openWindow(const std::function<SDL_Window*(uint32_t flags)>& open, std::unique_ptr<Chip>& chip,
                                bool anyway = false);
  ~Chip();
  void draw(const DrawList& list, int width, int height);  // stretched where the window is larger
  void present();                                          // brings to the screen what was drawn

 private:
  struct State;
  explicit Chip(SDL_Window* window);
  std::unique_ptr<State> state_;
};
