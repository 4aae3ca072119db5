#pragma once
// Counting and trimming, as the CSV reader needs them.
#include <string>
#include <vector>

class StringUtils {
 public:
  static const std::vector<std::string> NEWLINE_TOKENS, WHITESPACE_TOKENS;
  // Occurrences between two positions; 0: to the end, negative ones count from there.
  static int count(const std::string& haystack, const std::string& needle, int offset = 0, int length = 0);
  // Takes off blanks, line breaks and commas, or the characters given. Two or more of them bring the comma with them.
  static std::string trim(const std::string& str, const std::vector<std::string>& charList = {});
  static std::string trimLeft(const std::string& str, const std::vector<std::string>& charList = {});
  static std::string trimRight(const std::string& str, const std::vector<std::string>& charList = {});
};
