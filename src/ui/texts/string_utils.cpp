/*
 * Counts substrings and trims texts, in bytes rather than characters; both one-sided trims take
 * their set from trimSet(), and trim() runs one after the other.
 */
#include "ui/texts/string_utils.h"

#include <algorithm>

#include "ui/texts/paster.h"

const std::vector<std::string> StringUtils::NEWLINE_TOKENS{"\n", "\r"}, StringUtils::WHITESPACE_TOKENS{" ", "\t"};

static std::string trimSet(const std::vector<std::string>& charList) {
  return charList.empty() ? " \t\n\r," : Paster::join(listOf(charList));
}

int StringUtils::count(const std::string& haystack, const std::string& needle, int offset, int length) {
  auto place = [&](int at) { return std::clamp(at < 0 ? at + int(haystack.size()) : at, 0, int(haystack.size())); };
  auto from = size_t(place(offset)), to = length ? size_t(place(length)) : haystack.size();
  int found = 0;
  // A match must end at or before `to`, and matches don't overlap: "aa" is found once in "aaa".
  while (!needle.empty() && (from = haystack.find(needle, from)) != std::string::npos && from + needle.size() <= to) {
    ++found;
    from += needle.size();
  }
  return found;
}
std::string StringUtils::trimLeft(const std::string& str, const std::vector<std::string>& charList) {
  // If nothing is left to keep, the position is npos, which min() turns into the end.
  return str.substr(std::min(str.find_first_not_of(trimSet(charList)), str.size()));
}
std::string StringUtils::trimRight(const std::string& str, const std::vector<std::string>& charList) {
  // Here npos + 1 wraps around to 0, which gives an empty text.
  return str.substr(0, str.find_last_not_of(trimSet(charList)) + 1);
}
std::string StringUtils::trim(const std::string& str, const std::vector<std::string>& charList) {
  return trimRight(trimLeft(str, charList), charList);
}
