#pragma once
// The other presenter of a frame's list: the graphics chip, where the machine has one. It spares the processors, and so
// the battery. What it shows differs from render() by a shade; pictures for files and tests come from there, so that
// they are the same everywhere.
// Systems take a chip away and drivers fail, at any moment. All that lies on the chip can be made anew from the list,
// so the next frame is whole; and when the chip is of no use any more, the processors go on in the same window.
#include <memory>

#include "runtime/pixels/draw_list.h"

struct SDL_Window;

class Chip {
 public:
  // A window, and the chip that draws in it; none where there is none. One that is only imitated by the processors
  // doesn't count, unless `anyway`: they are quicker by themselves.
  static SDL_Window* openWindow(const std::function<SDL_Window*(uint32_t flags)>& open, std::unique_ptr<Chip>& chip,
                                bool anyway = false);
  ~Chip();
  // Brings a frame to the screen, stretched where the window is larger. False: the chip fails for good, and the screen
  // stays as it was.
  bool show(const DrawList& list, int width, int height);
  // Gives back all that it has taken, until the next frame: for the background, or when the system has taken it.
  void rest();

 private:
  struct State;
  Chip(SDL_Window* window, bool anyway);
  bool start();
  SDL_Window* window_;
  bool anyway_;
  std::unique_ptr<State> state_;
  int failures_ = 0;
  uint32_t failedAt_ = 0;
};
