#include "game/model/game_tools.h"

#include <algorithm>

#include "framework/maths/random.h"
#include "game/tables/table.h"
#include "runtime/core/utf8.h"

// Characters that are invisible or that change the direction of the text.
static bool invisible(char32_t c) {
  constexpr std::pair<char32_t, char32_t> RANGES[] = {
      {0, 0x1F},        {0x7F, 0xA0},     {0xAD, 0xAD},     {0x115F, 0x1160}, {0x2000, 0x200F}, {0x2028, 0x202F},
      {0x205F, 0x206F}, {0x2800, 0x2800}, {0x3164, 0x3164}, {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0}};
  return std::ranges::any_of(RANGES, [c](auto& range) { return c >= range.first && c <= range.second; });
}

std::optional<std::string> GameTools::checkChar(const std::string& text) {
  constexpr std::u32string_view refused = U"\u3000 ,<>.{}[]-_=+`~/?!@#$%^&*|\\\"';:";
  for (char32_t c : fromUtf8(text))
    if (refused.find(c) != refused.npos || invisible(c)) return toUtf8(c);
  return {};
}

std::optional<std::string> GameTools::checkWord(const std::string& text) {
  for (auto& word : words)
    if (text.find(word) != std::string::npos) return word;
  return {};
}

std::string GameTools::makeRandomName() {
  std::string first, last;
  size_t length = 6;
  // If the first name has more than five characters, chooses a second one, which is used whatever its length is.
  for (int tries = 0; tries < 2 && length > 5; ++tries) {
    first = Random::element(Table::setting.firstName.list()).text();
    last = Random::element(Table::setting.lastName.list()).text();
    length = fromUtf8(first + last).size();
  }
  return length > 5 ? first + last : first + "·" + char('A' + Random::integer(0, 25)) + "·" + last;
}
