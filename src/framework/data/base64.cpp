/*
 * Adds optional line breaks to the runtime's Base64 encoder, and decodes in groups of four
 * characters.
 */
#include "framework/data/base64.h"

#include "runtime/core/codec.h"

std::string Base64::Encode(const std::string& bytes, bool linebreaks) {
  auto text = base64(bytes);
  // Each step covers 76 characters and the break just inserted: 152 characters get breaks at 76
  // and 153, the second at the very end.
  if (linebreaks)
    for (size_t end = 76; end <= text.size(); end += 77) text.insert(end, 1, '\n');
  return text;
}

std::string Base64::Decode(const std::string& text) {
  std::string bytes, group;
  for (char c : text) {
    if (base64Digit(c) < 0 && c != '=') continue;
    group += c;
    // An incomplete last group yields no bytes.
    if (group.size() < 4) continue;
    int read = 0;
    for (char digit : group) read = read << 6 | (digit == '=' ? 0 : base64Digit(digit));
    bytes += char(read >> 16);
    if (group[2] != '=') bytes += char(read >> 8);
    if (group[3] != '=') bytes += char(read);
    group.clear();
  }
  return bytes;
}

bool Base64::isWhitespace(char character) {
  return character && std::string(" \t\r\n\f").find(character) != std::string::npos;
}
