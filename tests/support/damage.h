#pragma once
// Puts a few small errors into bytes, to test that readers survive damaged input. Give `random` a fixed seed, so that
// failures can be repeated.
#include <random>
#include <string>

inline std::string damaged(std::string bytes, std::mt19937& random) {
  for (auto count = random() % 4 + 1; count; --count) {
    auto at = random() % (bytes.size() + 1);
    switch (random() % 4) {
      case 0:
        bytes.insert(at, 1, char(random()));
        break;
      case 1:
        bytes.erase(at, random() % 8);
        break;
      case 2:
        bytes.insert(at, bytes.substr(random() % bytes.size(), random() % 16));
        break;
      default:
        if (at < bytes.size()) bytes[at] = char(random());
    }
    if (bytes.empty()) bytes = "x";
  }
  return bytes;
}
