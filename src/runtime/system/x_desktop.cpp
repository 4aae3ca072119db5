// Compiled separately, because X's headers define names such as Window and None.
#include "runtime/system/x_desktop.h"

#include <SDL.h>
#include <SDL_syswm.h>

#include <algorithm>
#include <cstdlib>

#ifdef SDL_VIDEO_DRIVER_X11
bool XDesktop::iconic(SDL_Window* window) {
  SDL_SysWMinfo info;
  // SDL reads this version to learn which layout of the struct the caller uses, so it must be set
  // before the query.
  SDL_VERSION(&info.version);
  if (!SDL_GetWindowWMInfo(window, &info) || info.subsystem != SDL_SYSWM_X11) return false;
  auto display = info.info.x11.display;
  // With True, X only looks the atom up. None means that no client has created it yet, and the
  // window counts as not iconic.
  Atom note = XInternAtom(display, "WM_STATE", True), kind = None;
  int format = 0;
  unsigned long count = 0, left = 0;
  unsigned char* state = nullptr;
  if (note == None || XGetWindowProperty(display, info.info.x11.window, note, 0, 1, False, note, &kind, &format, &count,
                                         &left, &state) != Success)
    return false;
  // 3 means IconicState: the window is minimised.
  bool iconic = state && count > 0 && *reinterpret_cast<long*>(state) == 3;
  if (state) XFree(state);
  return iconic;
}

double XDesktop::scale() {
  auto display = XOpenDisplay(nullptr);
  if (!display) return 1;
  const char* dots = XGetDefault(display, "Xft", "dpi");
  double scale = dots ? std::atof(dots) / 96 : 1;
  XCloseDisplay(display);
  // 96 dpi is normal, so 144 gives 1.5. A setting of 72 would give 0.75 and an unreadable one 0;
  // both become 1.
  return std::clamp(scale, 1.0, 4.0);
}
#else
bool XDesktop::iconic(SDL_Window*) { return false; }
double XDesktop::scale() { return 1; }
#endif
