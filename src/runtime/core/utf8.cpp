#include "runtime/core/utf8.h"

#include <cstdint>

std::u32string fromUtf8(const std::string& text) {
  // The smallest code point for each number of bytes. A character that takes more bytes than necessary is invalid.
  static constexpr char32_t least[] = {0, 0, 0x80, 0x800, 0x10000};
  std::u32string all;
  all.reserve(text.size());
  for (size_t i = 0; i < text.size();) {
    uint8_t first = uint8_t(text[i]);
    size_t length = first < 0x80 ? 1 : first < 0xC2 ? 0 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : first < 0xF5 ? 4 : 0;
    size_t read = 1;
    char32_t c = length < 2 ? first : first & (0x7F >> length);
    for (; read < length && i + read < text.size() && (text[i + read] & 0xC0) == 0x80; ++read)
      c = c << 6 | (text[i + read] & 0x3F);
    bool whole = read == length && c >= least[length] && c <= 0x10FFFF && (c < 0xD800 || c > 0xDFFF);
    all.push_back(whole ? c : U'\uFFFD');
    i += whole ? length : 1;
  }
  return all;
}

std::string toUtf8(char32_t c) {
  if (c < 0x80) return {char(c)};
  if (c < 0x800) return {char(0xC0 | c >> 6), char(0x80 | (c & 63))};
  if (c < 0x10000) return {char(0xE0 | c >> 12), char(0x80 | (c >> 6 & 63)), char(0x80 | (c & 63))};
  return {char(0xF0 | c >> 18), char(0x80 | (c >> 12 & 63)), char(0x80 | (c >> 6 & 63)), char(0x80 | (c & 63))};
}

std::string toUtf8(const std::u32string& text) {
  std::string all;
  all.reserve(text.size());
  for (char32_t c : text) all += toUtf8(c);
  return all;
}
