#pragma once
// The window. It shows the stage's picture, and passes touches, clicks and keys on to Input. Tests run without it.
#include <string>

#include "runtime/core/object.h"

class Window : public Singleton {
 public:
  // The window gets this size (on X11 multiplied by the desktop's scale), or is smaller in the same proportions if the
  // screen has less room. Throws an exception if the machine can't show a window.
  Window(int width, int height);
  ~Window() override;
  // Shows a message box of the system, for a game that can't start, and waits until the player closes it. Without a
  // display it does nothing.
  static void showError(const std::string& title, std::string text);

 protected:
  void created() override;

 private:
  struct State;
  void readEvents();
  void draw();
  std::unique_ptr<State> state_;
};
