/*
 * Rates how likely one name is a typo of another, by comparing what remains of both without their
 * common beginning and end.
 */
#include "workshop/similar_names.h"

#include <algorithm>
#include <cctype>

int likeness(const std::string& written, std::string_view name) {
  constexpr size_t SHORT = 3;  // names up to this length are too similar to guess which was meant
  if (written.size() <= SHORT || name.size() < SHORT || written == name) return 0;
  auto lower = [](uint8_t c) { return std::tolower(c); };
  if (std::ranges::equal(written, name, {}, lower, lower)) return 3;
  std::string_view one = written, other = name;
  while (!one.empty() && !other.empty() && one.front() == other.front()) one.remove_prefix(1), other.remove_prefix(1);
  while (!one.empty() && !other.empty() && one.back() == other.back()) one.remove_suffix(1), other.remove_suffix(1);
  auto letters = [](std::string_view rest) {
    return std::ranges::all_of(rest, [](uint8_t c) { return std::isalpha(c); });
  };
  // For "row12" and "row13", "2" and "3" remain, so the names count as different rows.
  if (!letters(one) || !letters(other)) return 0;
  // "monNaem" and "monName" leave "em" and "me", two swapped letters.
  if (one.size() == 2 && other.size() == 2 && one[0] == other[1] && one[1] == other[0]) return 3;
  if (one.size() + other.size() == 1) return 2;  // one letter is missing or added
  // One wrong letter is the weakest hint.
  return one.size() == 1 && other.size() == 1;
}
