#pragma once
// What the start knows of the game's content.
#include <string>

class QelUpdateCenter {
 public:
  static inline std::string version = "1.0.0";  // as screens show it
};
