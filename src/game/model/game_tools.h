#pragma once
// Names of keepers and monsters: what typed ones must not hold, and made-up ones.
#include <optional>
#include <string>
#include <vector>

class GameTools {
 public:
  // The first that occurs, for the message; none when the name is fine. Ask for characters first.
  static std::optional<std::string> checkChar(const std::string& text);
  static std::optional<std::string> checkWord(const std::string& text);

  static std::string makeRandomName();

  static inline std::vector<std::string> words;
};
