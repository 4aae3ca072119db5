#pragma once
// What X desktops tell of a window only when they are asked. Elsewhere nothing is iconic, and the scale is 1.
struct SDL_Window;

struct XDesktop {
  static bool iconic(SDL_Window* window);  // minimised, or with some desktops on another workspace
  static double scale();                   // how much larger than usual the user wants everything
};
