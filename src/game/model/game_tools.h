#pragma once
// Names of keepers and monsters: checks names that players type, and makes random ones.
#include <optional>
#include <string>
#include <vector>

class GameTools {
 public:
  // Each returns the first forbidden character or word for the message, or nothing if the name is allowed. Call
  // checkChar() first.
  static std::optional<std::string> checkChar(const std::string& text);
  static std::optional<std::string> checkWord(const std::string& text);

  static std::string makeRandomName();

  static inline std::vector<std::string> words;
};
