#pragma once
// Base64 with line breaks and a tolerant decoder. To reject invalid data, use runtime/core/codec.h.
#include <string>

class Base64 {
 public:
  // `linebreaks`: inserts a line break after every 76 characters.
  static std::string Encode(const std::string& bytes, bool linebreaks = false);
  // Skips invalid characters; a "=" in the middle doesn't end the text.
  static std::string Decode(const std::string& text);
  static bool isWhitespace(char character);
};
