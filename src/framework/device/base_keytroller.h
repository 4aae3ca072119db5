#pragma once
// Eight keys for one player: four directions and four actions.
#include <array>

#include "framework/device/key.h"

class BaseKeytroller : public Object, public IDispose {
 public:
  Ref<Key> key_up, key_down, key_left, key_right, key_a, key_b, key_c, key_d;

  void setKeyCode(int up, int down, int left, int right, int a, int b, int c, int d);
  // Sets the keys by their names in KeyCode. The defaults are the arrows and A, S, D, F.
  void setCharCode(const std::string& up, const std::string& down, const std::string& left, const std::string& right,
                   const std::string& a, const std::string& b, const std::string& c, const std::string& d);
  void lock();
  void unlock();
  void dispose() override;

 protected:
  void created() override;

 private:
  std::array<Ref<Key>, 8> all() const;
};
