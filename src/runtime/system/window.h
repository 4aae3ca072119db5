#pragma once
// The window that shows the stage's picture, and what the player does in it, handed to Input. Tests run without one.
#include <string>

#include "runtime/core/object.h"

class Window : public Singleton {
 public:
  // As large as asked for, or smaller in the same proportions where the screen has less room. Throws when the machine
  // can't show one.
  Window(std::string title, int width, int height);
  ~Window() override;
  // A box of the system, for a game that can't start. It waits for the player; without a display it does nothing.
  static void tellFailure(const std::string& title, std::string text);

 protected:
  void created() override;

 private:
  struct State;
  void readEvents();
  void draw();
  std::unique_ptr<State> state_;
};
