/*
 * Turns the stage's keyboard events into events of one key. pressed() and released() filter them,
 * and down() and up() keep `isdown` and send.
 */
#include "framework/device/key.h"

#include "framework/display/stage_driver.h"

Key::Key(int code, bool ctrlKey, bool shiftKey, bool multiDown)
    : keycode(code), ctrlKey(ctrlKey), shiftKey(shiftKey), multiDown(multiDown) {}

void Key::created() {
  Dispatcher::created();
  auto stage = StageDriver::stage();
  if (!stage) throw std::logic_error("[Key]使用Key类需要先安装StageDriver");
  stage->addEventListener(KeyEvent::KEY_DOWN, on<&Key::pressed>(this));
  stage->addEventListener(KeyEvent::KEY_UP, on<&Key::released>(this));
}

void Key::dispose() {
  auto stage = StageDriver::stage();
  if (!stage) return;
  stage->removeEventListener(KeyEvent::KEY_DOWN, on<&Key::pressed>(this));
  stage->removeEventListener(KeyEvent::KEY_UP, on<&Key::released>(this));
}

void Key::pressed(KeyEvent& event) {
  // `isdown` blocks key repeat unless `multiDown` is set. A modifier that isn't required may still
  // be held.
  if (!lock && keycode && event.keyCode == keycode && (!isdown || multiDown) && (event.ctrlKey || !ctrlKey) &&
      (event.shiftKey || !shiftKey))
    down();
}

void Key::released(KeyEvent& event) {
  // Modifiers aren't checked, because they may be released before the key.
  if (!lock && event.keyCode == keycode) up();
}

void Key::send(const char* type) {
  KeyEvent event(type);
  event.ctrlKey = ctrlKey;
  event.shiftKey = shiftKey;
  dispatchEvent(event);
}

void Key::down() {
  isdown = true;
  send(KeyEvent::KEY_DOWN);
}

void Key::up() {
  // Clears the flag before sending, and sends nothing if the key wasn't down.
  if (std::exchange(isdown, false)) send(KeyEvent::KEY_UP);
}
