#pragma once
// Properties of a window that X desktops don't report by events. Without X, no window is iconic, and the scale is 1.
struct SDL_Window;

struct XDesktop {
  static bool iconic(SDL_Window* window);  // minimised or, on some desktops, on another workspace
  static double scale();                   // the user's scale for everything on the desktop; 1 is normal
};
