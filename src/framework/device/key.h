#pragma once
// One key of the keyboard, watched on the stage. Sends "keyDown" and "keyUp".
#include "runtime/display/input.h"

class Key : public Dispatcher, public IDispose {
 public:
  explicit Key(int code = 0, bool ctrlKey = false, bool shiftKey = false, bool multiDown = false);

  int keycode;  // 0: none
  bool isdown = false;
  bool ctrlKey, shiftKey;  // a press counts only while these are held
  bool lock = false;       // presses and releases pass by
  bool multiDown;          // key repeat counts as further presses

  void down();  // also from code, without a keyboard
  void up();
  void dispose() override;

 protected:
  void created() override;

 private:
  void pressed(KeyEvent& event);
  void released(KeyEvent& event);
  void tell(const char* type);
};
