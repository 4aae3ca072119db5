#pragma once
// Watches one key of the keyboard on the stage. Sends "keyDown" and "keyUp".
#include "runtime/display/input.h"

class Key : public Dispatcher, public IDispose {
 public:
  explicit Key(int code = 0, bool ctrlKey = false, bool shiftKey = false, bool multiDown = false);

  int keycode;  // code of the watched key; 0: no key
  bool isdown = false;
  bool ctrlKey, shiftKey;  // if true, a press counts only while that key is held
  bool lock = false;       // true: ignores presses and releases
  bool multiDown;          // key repeat counts as further presses

  void down();  // can also be called by code, without a keyboard
  void up();
  void dispose() override;

 protected:
  void created() override;

 private:
  void pressed(KeyEvent& event);
  void released(KeyEvent& event);
  void send(const char* type);
};
