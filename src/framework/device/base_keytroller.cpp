/*
 * Manages eight Key objects as a group: codes, locking and disposal are applied to all of them
 * through all().
 */
#include "framework/device/base_keytroller.h"

#include "framework/device/key_code.h"

void BaseKeytroller::created() {
  Object::created();
  // The keys must exist before setCharCode(), which writes their codes.
  for (auto key : {&key_up, &key_down, &key_left, &key_right, &key_a, &key_b, &key_c, &key_d}) *key = make<Key>(0);
  setCharCode("UP", "DOWN", "LEFT", "RIGHT", "A", "S", "D", "F");
}

// The order must match `codes` in setKeyCode(), which assigns by position.
std::array<Ref<Key>, 8> BaseKeytroller::all() const {
  return {key_up, key_down, key_left, key_right, key_a, key_b, key_c, key_d};
}

void BaseKeytroller::setKeyCode(int up, int down, int left, int right, int a, int b, int c, int d) {
  int codes[] = {up, down, left, right, a, b, c, d}, *code = codes;
  for (auto& key : all()) key->keycode = *code++;
}

void BaseKeytroller::setCharCode(const std::string& up, const std::string& down, const std::string& left,
                                 const std::string& right, const std::string& a, const std::string& b,
                                 const std::string& c, const std::string& d) {
  // An unknown name gives the code 0, which switches that key off.
  auto code = KeyCode::fromName;
  setKeyCode(code(up), code(down), code(left), code(right), code(a), code(b), code(c), code(d));
}

void BaseKeytroller::lock() {
  for (auto& key : all()) key->lock = true;
}
void BaseKeytroller::unlock() {
  for (auto& key : all()) key->lock = false;
}
// Takes the keys' listeners off the stage.
void BaseKeytroller::dispose() {
  for (auto& key : all()) key->dispose();
}
