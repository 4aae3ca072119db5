#pragma once
// Base64 with line breaks and a tolerant reader. What must be right or refused goes through runtime/core/codec.h.
#include <string>

class Base64 {
 public:
  static std::string Encode(const std::string& bytes, bool linebreaks = false);  // after every 76 characters
  static std::string Decode(const std::string& text);  // skips what is no digit; reads on after a padded group
  static bool isWhitespace(char character);
};
